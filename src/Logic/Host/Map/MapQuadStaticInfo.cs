namespace RuvAzor.Host;

/// <summary>Where a quad lies, and the points on which things may stand.</summary>
public class MapQuadStaticInfo
{
    public int Id { get; set; }

    public float HalfSize { get; set; }

    public GeoCoordinates Position { get; set; }

    /// <summary>Points a side.</summary>
    public int GridSize { get; set; }

    /// <summary>In metres from the centre.</summary>
    public Position2f[] Points { get; set; } = [];
}
