using System.Numerics;
using MapKit;

namespace Desktop.Map;

/// <summary>A tile on its way to the graphics card, and there. It is shown when it is complete.</summary>
internal sealed class GpuTile(MapTile tile, TileMesh mesh) : IDisposable
{
    private readonly Queue<(MeshLayer Layer, MeshPart Part)> waiting = new(
        from layer in Enumerable.Range(0, (int)MeshLayer.Count)
        from part in mesh[(MeshLayer)layer]
        where part.IndexCount > 0
        select ((MeshLayer)layer, part));

    private readonly List<GpuMesh>[] layers = [.. Enumerable.Range(0, (int)MeshLayer.Count).Select(_ => new List<GpuMesh>())];

    private readonly Dictionary<MeshPart, GpuMesh> meshes = [];

    public MapTile Tile => tile;

    public Obstacles Obstacles { get; } = new(mesh.Obstacles);

    public bool IsComplete => waiting.Count == 0;

    public List<GpuMesh> this[MeshLayer layer] => layers[(int)layer];

    /// <summary>Sends the next mesh and tells how many bytes that took.</summary>
    public int Upload()
    {
        var (layer, part) = waiting.Dequeue();
        var sent = new GpuMesh(part, canLieLow: layer >= MeshLayer.Plot);
        layers[(int)layer].Add(sent);
        meshes[part] = sent;
        part.Release();
        return sent.Bytes;
    }

    /// <summary>Presses a house or a tree down to the ground.</summary>
    /// <param name="obstacle">One of the tile's own.</param>
    /// <param name="share">1 leaves nothing of its height.</param>
    public void Lower(in Obstacle obstacle, float share)
    {
        for (int i = 0; i < obstacle.Corners.Count; i++)
            meshes.GetValueOrDefault(obstacle.Corners[i].Part)?.Lower(obstacle.Corners[i].First, obstacle.Corners[i].Count, share);
    }

    /// <summary>The north-west corner in the map's space (z south).</summary>
    public Vector3 Offset(GridPoint origin)
    {
        var (east, south) = origin.MetresTo(tile.Corner);
        return new((float)east, 0, (float)south);
    }

    public void Dispose()
    {
        foreach (var sent in layers.SelectMany(x => x))
            sent.Dispose();
    }
}
