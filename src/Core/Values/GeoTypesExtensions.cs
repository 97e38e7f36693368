namespace LibCore;

/// <summary>
/// Places on the globe as points of the game's flat plane, in metres, and back. The plane keeps the projection's scale:
/// at 60 degrees north, two places 100 metres apart are 200 metres apart on it. It goes on across the date line: every way is the short one.
/// </summary>
public static class GeoTypesExtensions
{
    public const double EarthRadius = 6_371_000;

    /// <summary>Metres of the plane once round the Earth.</summary>
    private const double Round = 2 * Math.PI * EarthRadius;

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

    public static Position2 ToVector2(this GlobalCoordinates c) => Projection.ToPlane(c).FromWholePlane();

    public static Position2f ToVector2f(this GlobalCoordinates c) => c.ToVector2().ToVector2f();

    public static Position2f ToVector2f(this Position2 p) => new(p);

    public static GlobalCoordinates ToGlobal(this Position2 p) => Projection.ToGlobal(p.ToWholePlane());

    /// <summary>A point counted from the movable origin as one of the whole plane, which stays the same when the origin moves.</summary>
    public static Position2 ToWholePlane(this Position2 p) => Shorten(p + LocalSpaceOffset);

    public static Position2 FromWholePlane(this Position2 p) => Shorten(p - LocalSpaceOffset);

    public static double DistanceTo(this GlobalCoordinates c1, GlobalCoordinates c2) => Difference(c1, c2).Length;

    public static double DistanceToSq(this GlobalCoordinates c1, GlobalCoordinates c2) => Difference(c1, c2).LengthSq;

    public static double Distance(double latitude1, double longitude1, double latitude2, double longitude2) =>
        new GlobalCoordinates(latitude1, longitude1).DistanceTo(new GlobalCoordinates(latitude2, longitude2));

    public static double DistanceSq(double latitude1, double longitude1, double latitude2, double longitude2) =>
        new GlobalCoordinates(latitude1, longitude1).DistanceToSq(new GlobalCoordinates(latitude2, longitude2));

    private static Position2 Difference(GlobalCoordinates c1, GlobalCoordinates c2) =>
        Shorten(Projection.ToPlane(c2) - Projection.ToPlane(c1));

    private static Position2 Shorten(Position2 way) => way with { x = way.x > Round / 2 ? way.x - Round : way.x < -Round / 2 ? way.x + Round : way.x };
}
