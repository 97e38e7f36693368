using System.Numerics;

namespace ContentTool.Models.Meshing;

/// <summary>The mesh of one part; triangles are corners by threes, counter-clockwise as seen from outside.</summary>
public sealed record Surface(Vector3[] Positions, Vector3[] Normals, int[] Triangles)
{
    /// <summary>For each vertex the vertices it shares an edge with.</summary>
    public List<int>[] Neighbours()
    {
        var result = new List<int>[Positions.Length];
        for (int i = 0; i < result.Length; i++)
            result[i] = new List<int>(8);
        for (int i = 0; i < Triangles.Length; i += 3)
        {
            for (int corner = 0; corner < 3; corner++)
                result[Triangles[i + corner]].Add(Triangles[i + (corner + 1) % 3]);
        }

        return result;
    }
}
