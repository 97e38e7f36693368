namespace RuvAzor.Host;

/// <summary>A square piece of the map.</summary>
public class MapQuad
{
    private Position2? onPlane;

    public required MapQuadStaticInfo Static { get; init; }

    public required MapQuadDynamicInfo Dynamic { get; init; }

    public int Id => Static.Id;

    public float HalfSize => Static.HalfSize;

    public GeoCoordinates Position => Static.Position;

    /// <summary>
    /// The centre of the quad that covers this ground. Quads lie side by side over the whole globe, wherever the game's plane has its origin
    /// now; so they never overlap, and the same ground always has the very same centre.
    /// </summary>
    public static GeoCoordinates CentreAt(GeoCoordinates position)
    {
        double size = StaticData.S.Settings.MapGeneration.QuadSizeMeters;
        var point = GeoTypesExtensions.Projection.ToPlane(position);
        return GeoTypesExtensions.Projection.ToGlobal(new Position2(Nearest(point.x), Nearest(point.y)));

        double Nearest(double metres) => Math.Floor((metres / size) + 0.5) * size;
    }

    public bool Contains(GeoCoordinates position) => Contains(position.ToVector2());

    /// <summary>The edges belong to the quad.</summary>
    public bool Contains(Position2 position2D)
    {
        var centre = (onPlane ??= GeoTypesExtensions.Projection.ToPlane(Position)).FromWholePlane();
        var half = new Position2(HalfSize, HalfSize);
        return centre - half <= position2D && position2D <= centre + half;
    }

    public override string ToString() => $"[#{Id} {Position}]";
}
