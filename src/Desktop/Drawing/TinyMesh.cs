using System.Numerics;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>
/// A mesh as it is enough for a small picture of it: all vertices of a part within a small box become one, the mean of them. It is made while
/// the game runs, so it must be quick.
/// </summary>
internal static class TinyMesh
{
    /// <summary>How long the mean of three corners' normals is where they look to the same side.</summary>
    private const float Smooth = 0.85f;

    /// <summary>Cosine of the angle between a triangle and the surface that it belongs to, beyond which it counts as turned over.</summary>
    private const float LeastFacing = 0.3f;

    public static MeshData Merge(MeshData mesh, ushort[] triangles, float boxSize)
    {
        // Numbers count from 1; 0 is a vertex that no triangle has.
        ushort[] numbers = new ushort[mesh.Positions.Length];
        var firsts = new List<ushort>();
        var boxes = new Dictionary<(int, int, int, int), ushort>();
        foreach (ushort vertex in triangles)
        {
            if (numbers[vertex] == 0)
                numbers[vertex] = Number(vertex);
        }

        return Mean(mesh, numbers, firsts, Join(triangles, numbers));

        ushort Number(ushort vertex)
        {
            var place = mesh.Positions[vertex] / boxSize;
            var box = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z), mesh.Parts[vertex] << 1);

            // Both sides of something thin stay, or it would vanish.
            if (boxes.TryGetValue(box, out ushort number) && Vector3.Dot(mesh.Normals[vertex], mesh.Normals[firsts[number - 1]]) < 0)
                box.Item4++;
            if (boxes.TryGetValue(box, out number))
                return number;
            firsts.Add(vertex);
            return boxes[box] = (ushort)firsts.Count;
        }
    }

    /// <summary>What is left of the triangles, each once.</summary>
    private static ushort[] Join(ushort[] triangles, ushort[] numbers)
    {
        var known = new HashSet<ulong>(triangles.Length / 12);
        var left = new List<ushort>(triangles.Length / 4);
        for (int i = 0; i < triangles.Length; i += 3)
        {
            ushort a = numbers[triangles[i]], b = numbers[triangles[i + 1]], c = numbers[triangles[i + 2]];
            if (a == b || b == c || c == a)
                continue;

            // The same triangle whichever corner it begins with.
            while (a > b || a > c)
                (a, b, c) = (b, c, a);
            if (known.Add((ulong)a << 32 | (ulong)b << 16 | c))
                left.AddRange([(ushort)(a - 1), (ushort)(b - 1), (ushort)(c - 1)]);
        }

        return [.. left];
    }

    private static MeshData Mean(MeshData mesh, ushort[] numbers, List<ushort> firsts, ushort[] triangles)
    {
        int[] counts = new int[firsts.Count];
        var (positions, normals, paint) = (new Vector3[counts.Length], new Vector3[counts.Length], new Vector3[counts.Length]);
        float[] shade = new float[counts.Length];
        for (int i = 0; i < numbers.Length; i++)
        {
            if (numbers[i] == 0)
                continue;
            int number = numbers[i] - 1;
            counts[number]++;
            positions[number] += mesh.Positions[i];
            normals[number] += mesh.Normals[i];
            paint[number] += mesh.Paint[i];
            shade[number] += mesh.Shade[i];
        }

        var (parts, bones, weights) = (new byte[counts.Length], new byte[counts.Length * 4], new Vector4[counts.Length]);
        for (int i = 0; i < counts.Length; i++)
        {
            int first = firsts[i];
            positions[i] /= counts[i];
            paint[i] /= counts[i];
            shade[i] /= counts[i];
            normals[i] = normals[i].Length() > 0.01f ? Vector3.Normalize(normals[i]) : mesh.Normals[first];
            (parts[i], weights[i]) = (mesh.Parts[first], mesh.BoneWeights[first]);
            mesh.BoneIds.AsSpan(first * 4, 4).CopyTo(bones.AsSpan(i * 4));
        }

        return new MeshData
        {
            Positions = positions,
            Normals = normals,
            Paint = paint,
            Shade = shade,
            Parts = parts,
            BoneIds = bones,
            BoneWeights = weights,
            Triangles = Unfold(triangles, positions, normals),
        };
    }

    /// <summary>
    /// Leaves out triangles that have turned over while their corners moved: they would show their backs, which are drawn as black lines, in the middle of
    /// a smooth surface. Where corners look to all sides nobody can tell.
    /// </summary>
    private static ushort[] Unfold(ushort[] triangles, Vector3[] positions, Vector3[] normals)
    {
        int count = 0;
        for (int i = 0; i < triangles.Length; i += 3)
        {
            var (a, b, c) = (triangles[i], triangles[i + 1], triangles[i + 2]);
            Vector3 side = Vector3.Cross(positions[c] - positions[a], positions[b] - positions[a]), surface = (normals[a] + normals[b] + normals[c]) / 3;
            if (surface.Length() > Smooth && Vector3.Dot(side, surface) < LeastFacing * side.Length())
                continue;
            (triangles[count], triangles[count + 1], triangles[count + 2]) = (a, b, c);
            count += 3;
        }

        return triangles[..count];
    }
}
