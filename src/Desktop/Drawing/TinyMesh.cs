using System.Numerics;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>A mesh as it is enough for a small picture of it: all vertices of a part within a small box become one, the mean of them.</summary>
internal static class TinyMesh
{
    public static MeshData Merge(MeshData mesh, ushort[] triangles, float boxSize)
    {
        var numbers = new Dictionary<(int, int, int, int), ushort>();
        ushort[] merged = new ushort[mesh.Positions.Length];
        var members = new List<List<int>>();
        foreach (int vertex in triangles.Distinct())
        {
            // Both sides of something thin stay, or it would vanish.
            Vector3 place = mesh.Positions[vertex] / boxSize, normal = mesh.Normals[vertex];
            var box = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z), mesh.Parts[vertex] << 1);
            if (numbers.TryGetValue(box, out ushort number) && Vector3.Dot(normal, mesh.Normals[members[number][0]]) < 0)
                box.Item4++;
            if (!numbers.TryGetValue(box, out number))
            {
                numbers[box] = number = (ushort)members.Count;
                members.Add([]);
            }

            merged[vertex] = number;
            members[number].Add(vertex);
        }

        return new MeshData
        {
            Positions = [.. members.Select(x => Mean(mesh.Positions, x))],
            Normals = [.. members.Select(x => Direction(Mean(mesh.Normals, x), mesh.Normals[x[0]]))],
            Paint = [.. members.Select(x => Mean(mesh.Paint, x))],
            Shade = [.. members.Select(x => x.Average(i => mesh.Shade[i]))],
            Parts = [.. members.Select(x => mesh.Parts[x[0]])],
            BoneIds = [.. members.SelectMany(x => mesh.BoneIds.Skip(x[0] * 4).Take(4))],
            BoneWeights = [.. members.Select(x => mesh.BoneWeights[x[0]])],
            Triangles = Join(triangles, merged),
        };
    }

    /// <summary>What is left of the triangles, each once.</summary>
    private static ushort[] Join(ushort[] triangles, ushort[] merged)
    {
        var left = new HashSet<(ushort, ushort, ushort)>();
        var joined = new List<ushort>();
        for (int i = 0; i < triangles.Length; i += 3)
        {
            ushort a = merged[triangles[i]], b = merged[triangles[i + 1]], c = merged[triangles[i + 2]];
            if (a != b && b != c && c != a && left.Add(Sorted(a, b, c)))
                joined.AddRange([a, b, c]);
        }

        return [.. joined];
    }

    private static Vector3 Mean(Vector3[] values, List<int> members)
    {
        var sum = Vector3.Zero;
        foreach (int i in members)
            sum += values[i];
        return sum / members.Count;
    }

    private static Vector3 Direction(Vector3 mean, Vector3 otherwise) => mean.Length() > 0.01f ? Vector3.Normalize(mean) : otherwise;

    /// <summary>The same triangle whichever corner it begins with.</summary>
    private static (ushort, ushort, ushort) Sorted(ushort a, ushort b, ushort c) =>
        a < b && a < c ? (a, b, c) : b < c ? (b, c, a) : (c, a, b);
}
