using System.Numerics;
using ContentTool.Models.Meshing;

namespace ContentTool.Arenas.Building;

/// <summary>A shape that can be placed many times, each time in other colours.</summary>
/// <param name="Paint">What the shape brings along for its colours; see <see cref="SceneEngine.Models.MeshData.Paint"/>.</param>
public sealed record SceneryMesh(Vector3[] Positions, Vector3[] Normals, Vector3[] Paint, float[] Shade, int[] Triangles)
{
    public float Lowest { get; } = Positions.Min(x => x.Y);

    public float Highest { get; } = Positions.Max(x => x.Y);

    /// <summary>The place of a vertex between bottom and top, 0 to 1.</summary>
    public float Rise(int vertex) => (Positions[vertex].Y - Lowest) / (Highest - Lowest + 0.001f);

    /// <summary>All vertices within one cell of a grid become one: for round crowns and clouds, where nobody looks for edges.</summary>
    public SceneryMesh Coarser(float cell)
    {
        var places = new Dictionary<(int, int, int), int>();
        int[] groups = [.. Positions.Select(p =>
        {
            var key = ((int)MathF.Floor(p.X / cell), (int)MathF.Floor(p.Y / cell), (int)MathF.Floor(p.Z / cell));
            return places.TryGetValue(key, out int known) ? known : places[key] = places.Count;
        })];
        var members = Enumerable.Range(0, Positions.Length).ToLookup(i => groups[i]);
        Vector3 Mean(int group, Vector3[] values) => members[group].Aggregate(Vector3.Zero, (sum, i) =>
            sum + values[i]) / members[group].Count();
        int[] all = [.. Enumerable.Range(0, places.Count)];
        return new SceneryMesh(
            [.. all.Select(x => Mean(x, Positions))], [.. all.Select(x => Vector3.Normalize(Mean(x, Normals) + new Vector3(0, 1e-4f, 0)))],
            [.. all.Select(x => Mean(x, Paint))], [.. all.Select(x => members[x].Average(i => Shade[i]))],
            [.. Triangles.Select(x => groups[x]).Chunk(3).Where(x => x[0] != x[1] && x[1] != x[2] && x[2] != x[0]).SelectMany(x => x)]);
    }

    /// <summary>Without the vertices that nobody misses.</summary>
    public static SceneryMesh Simplified(Vector3[] positions, Vector3[] normals, Vector3[] paint, float[] shade, int[] triangles,
        float tolerance)
    {
        var weights = new Vector4[positions.Length];
        Array.Fill(weights, Vector4.UnitX);
        var dense = new PartMesh(positions, normals, paint, shade, new byte[positions.Length * PartMesh.BonesOfVertex], weights, triangles);
        var mesh = Simplifier.Simplify(dense, tolerance);
        return new SceneryMesh(mesh.Positions, mesh.Normals, mesh.Paint, mesh.Shade, mesh.Triangles);
    }
}
