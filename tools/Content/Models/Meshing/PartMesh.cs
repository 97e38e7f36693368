using System.Numerics;

namespace ContentTool.Models.Meshing;

/// <summary>One part with everything its vertices carry; see <see cref="SceneEngine.Models.MeshData"/>.</summary>
public sealed record PartMesh(
    Vector3[] Positions, Vector3[] Normals, Vector3[] Paint, float[] Shade, byte[] BoneIds, Vector4[] BoneWeights, int[] Triangles)
{
    public const int BonesOfVertex = 4;

    /// <summary>Fewer triangles between the same vertices, for models far away.</summary>
    public int[] FarTriangles { get; init; } = [];

    /// <summary>The same mesh with these triangles and only the vertices they use.</summary>
    public PartMesh With(int[] triangles)
    {
        int[] used = [.. triangles.Distinct().Order()];
        int[] place = new int[Positions.Length];
        for (int i = 0; i < used.Length; i++)
            place[used[i]] = i;
        return new PartMesh(
            [.. used.Select(i => Positions[i])], [.. used.Select(i => Normals[i])], [.. used.Select(i => Paint[i])], [.. used.Select(i => Shade[i])],
            [.. used.SelectMany(i => BoneIds.Skip(i * BonesOfVertex).Take(BonesOfVertex))], [.. used.Select(i => BoneWeights[i])],
            [.. triangles.Select(i => place[i])]);
    }
}
