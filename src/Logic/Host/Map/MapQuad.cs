namespace RuvAzor.Host;

/// <summary>A square piece of the map.</summary>
public class MapQuad
{
    public required MapQuadStaticInfo Static { get; init; }

    public required MapQuadDynamicInfo Dynamic { get; init; }

    public int Id => Static.Id;

    public float HalfSize => Static.HalfSize;

    public GeoCoordinates Position => Static.Position;

    public bool Contains(GeoCoordinates position) => Contains(position.ToVector2());

    /// <summary>The edges belong to the quad.</summary>
    public bool Contains(Position2 position2D)
    {
        var centre = Position.ToVector2();
        var half = new Position2(HalfSize, HalfSize);
        return centre - half <= position2D && position2D <= centre + half;
    }

    public override string ToString() => $"[#{Id} {Position}]";
}
