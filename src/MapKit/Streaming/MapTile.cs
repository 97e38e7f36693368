namespace MapKit;

/// <summary>A square of the map around the player.</summary>
public sealed class MapTile(TileId id)
{
    private readonly CancellationTokenSource dropped = new();

    public TileId Id => id;

    /// <summary>The north-west corner.</summary>
    public GridPoint Corner { get; } = new(id.X, id.Y);

    /// <summary>The tile holds all that its source knows, which may be nothing.</summary>
    public bool IsBuilt { get; private set; }

    /// <summary>Of the names on it; none until the tile is built.</summary>
    public string? Language { get; private set; }

    /// <summary>The map has moved on; nobody needs the tile any more.</summary>
    public bool IsDropped => dropped.IsCancellationRequested;

    /// <summary>Whoever draws the map has all of it.</summary>
    public bool IsShown { get; set; }

    public IReadOnlyList<StreetLabel> Labels { get; private set; } = [];

    public IReadOnlyList<PointOfInterest> PointsOfInterest { get; private set; } = [];

    /// <summary>None until the tile is built.</summary>
    public OpenGround? Ground { get; private set; }

    internal Task? Loading { get; set; }

    internal CancellationToken Dropped => dropped.Token;

    /// <summary>The arrays to draw, until the graphics card has them: they are big and needed only once.</summary>
    private TileMesh? Mesh { get; set; }

    public TileMesh? TakeMesh()
    {
        var mesh = Mesh;
        Mesh = null;
        return mesh;
    }

    internal void Fill(TileMesh mesh, string language)
    {
        Mesh = mesh;
        Language = language;
        Labels = mesh.Labels;
        PointsOfInterest = mesh.PointsOfInterest;
        Ground = mesh.Ground;
        IsBuilt = true;
    }

    internal void Drop()
    {
        dropped.Cancel();
        Mesh = null;
    }
}
