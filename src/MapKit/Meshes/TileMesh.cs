namespace MapKit;

/// <summary>Everything that is drawn of one tile, as plain arrays.</summary>
public sealed class TileMesh
{
    private readonly List<MeshPart>[] layers = [.. Enumerable.Range(0, (int)MeshLayer.Count).Select(_ => new List<MeshPart>())];

    public List<StreetLabel> Labels { get; } = [];

    public List<PointOfInterest> PointsOfInterest { get; } = [];

    /// <summary>The houses and trees.</summary>
    public List<Obstacle> Obstacles { get; } = [];

    /// <summary>None where nothing is known of the ground.</summary>
    public OpenGround? Ground { get; set; }

    public IReadOnlyList<MeshPart> this[MeshLayer layer] => layers[(int)layer];

    /// <summary>The part of a layer that has room for another body of so many vertices.</summary>
    public MeshPart Room(MeshLayer layer, int vertices)
    {
        var parts = layers[(int)layer];
        if (parts.Count == 0 || parts[^1].VertexCount + vertices > MeshPart.MostVertices)
            parts.Add(new());
        parts[^1].Begin();
        return parts[^1];
    }

    /// <summary>Where the next corner of a layer comes.</summary>
    internal (int Part, int Corner) End(MeshLayer layer)
    {
        var parts = layers[(int)layer];
        return parts.Count == 0 ? (0, 0) : (parts.Count - 1, parts[^1].VertexCount);
    }

    /// <summary>Notes the house that has come since the solids ended somewhere.</summary>
    internal void AddHouse(Plan plan, (int Part, int Corner) end)
    {
        var parts = layers[(int)MeshLayer.Solid];
        var part = parts[end.Part];
        var next = end.Part + 1 < parts.Count ? parts[end.Part + 1] : null;
        float height = 0;
        foreach (var corner in part.Vertices[end.Corner..])
            height = Math.Max(height, corner.Position.Y);
        foreach (var corner in next == null ? [] : next.Vertices)
            height = Math.Max(height, corner.Position.Y);
        Obstacles.Add(new(plan, height, IsHouse: true, new(part, end.Corner, part.VertexCount - end.Corner), new(next, 0, next?.VertexCount ?? 0)));
    }

    public void SortIntoBlocks()
    {
        for (int i = 0; i < layers.Length; i++)
        {
            foreach (var part in layers[i])
                part.SortIntoBlocks(isFlat: i < (int)MeshLayer.Solid);
        }
    }
}
