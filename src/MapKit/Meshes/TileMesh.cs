namespace MapKit;

/// <summary>Everything that is drawn of one tile, as plain arrays.</summary>
public sealed class TileMesh
{
    private readonly List<MeshPart>[] layers = [.. Enumerable.Range(0, (int)MeshLayer.Count).Select(_ => new List<MeshPart>())];

    public List<StreetLabel> Labels { get; } = [];

    public List<PointOfInterest> PointsOfInterest { get; } = [];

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

    public void SortIntoBlocks()
    {
        for (int i = 0; i < layers.Length; i++)
        {
            foreach (var part in layers[i])
                part.SortIntoBlocks(isFlat: i < (int)MeshLayer.Solid);
        }
    }
}
