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

    /// <summary>Without the vertices that nobody misses.</summary>
    public static SceneryMesh Simplified(Vector3[] positions, Vector3[] normals, Vector3[] paint, float[] shade, int[] triangles, float tolerance)
    {
        var weights = new Vector4[positions.Length];
        Array.Fill(weights, Vector4.UnitX);
        var dense = new PartMesh(positions, normals, paint, shade, new byte[positions.Length * PartMesh.BonesOfVertex], weights, triangles);
        var mesh = Simplifier.Simplify(dense, tolerance);
        return new SceneryMesh(mesh.Positions, mesh.Normals, mesh.Paint, mesh.Shade, mesh.Triangles);
    }
}
