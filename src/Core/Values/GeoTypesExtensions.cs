namespace LibCore;

/// <summary>
/// Places on the globe as points of the game's flat plane, in metres, and back. The plane keeps the projection's scale:
/// at 60 degrees north, two places 100 metres apart are 200 metres apart on it.
/// </summary>
public static class GeoTypesExtensions
{
    public const double EarthRadius = 6_371_000;

    [ThreadStatic] private static Position2 localSpaceOffset;

    public static SphericalMercatorProjection Projection { get; } = new(EarthRadius);

    /// <summary>
    /// The plane's origin. It follows the player through the world, so plane points from before a change are stale.
    /// Every running game has its own.
    /// </summary>
    public static Position2 LocalSpaceOffset
    {
        get => localSpaceOffset;
        set => localSpaceOffset = value;
    }

    public static Position2 ToVector2(this GlobalCoordinates c) => Projection.ToPlane(c) - LocalSpaceOffset;

    public static Position2f ToVector2f(this GlobalCoordinates c) => c.ToVector2().ToVector2f();

    public static Position2f ToVector2f(this Position2 p) => new(p);

    public static GlobalCoordinates ToGlobal(this Position2 p) => Projection.ToGlobal(p + LocalSpaceOffset);

    public static double DistanceTo(this GlobalCoordinates c1, GlobalCoordinates c2) => Difference(c1, c2).Length;

    public static double DistanceToSq(this GlobalCoordinates c1, GlobalCoordinates c2) => Difference(c1, c2).LengthSq;

    public static double Distance(double latitude1, double longitude1, double latitude2, double longitude2) =>
        new GlobalCoordinates(latitude1, longitude1).DistanceTo(new GlobalCoordinates(latitude2, longitude2));

    public static double DistanceSq(double latitude1, double longitude1, double latitude2, double longitude2) =>
        new GlobalCoordinates(latitude1, longitude1).DistanceToSq(new GlobalCoordinates(latitude2, longitude2));

    private static Position2 Difference(GlobalCoordinates c1, GlobalCoordinates c2) =>
        Projection.ToPlane(c2) - Projection.ToPlane(c1);
}
