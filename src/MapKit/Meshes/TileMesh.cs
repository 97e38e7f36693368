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

    /// <summary>Where the next corner of each layer comes.</summary>
    internal (int Part, int Corner)[] Ends() => Array.ConvertAll(layers, x => x.Count == 0 ? (0, 0) : (x.Count - 1, x[^1].VertexCount));

    /// <summary>Notes the house that has come since the layers ended somewhere.</summary>
    internal void AddHouse(Plan plan, (int Part, int Corner)[] ends)
    {
        var corners = new List<MeshSpan>();
        float height = 0;
        for (int i = 0; i < layers.Length; i++)
        {
            var (number, first) = ends[i];
            for (; number < layers[i].Count; number++, first = 0)
            {
                var part = layers[i][number];
                if (part.VertexCount > first)
                    corners.Add(new(part, first, part.VertexCount - first));
                foreach (var corner in part.Vertices[first..])
                    height = Math.Max(height, corner.Position.Y);
            }
        }

        Obstacles.Add(new(plan, height, corners));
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
