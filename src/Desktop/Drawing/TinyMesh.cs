using System.Numerics;
using SceneEngine.Models;

namespace Desktop.Drawing;

/// <summary>A mesh as it is enough for a picture of some dozen pixels: all corners within a small box become one of them.</summary>
internal static class TinyMesh
{
    public static ushort[] Merge(MeshData mesh, ushort[] triangles, float boxSize)
    {
        var chosen = new Dictionary<(int, int, int, byte), ushort>();
        var left = new HashSet<(ushort, ushort, ushort)>();
        var merged = new List<ushort>();
        for (int i = 0; i < triangles.Length; i += 3)
        {
            ushort a = Choose(triangles[i]), b = Choose(triangles[i + 1]), c = Choose(triangles[i + 2]);
            if (a != b && b != c && c != a && left.Add(Sorted(a, b, c)))
                merged.AddRange([a, b, c]);
        }

        return [.. merged];

        ushort Choose(ushort corner)
        {
            var place = mesh.Positions[corner] / boxSize;
            var box = ((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y), (int)MathF.Floor(place.Z), mesh.Parts[corner]);
            return chosen.TryGetValue(box, out ushort known) ? known : chosen[box] = corner;
        }
    }

    /// <summary>The same triangle whichever corner it begins with.</summary>
    private static (ushort, ushort, ushort) Sorted(ushort a, ushort b, ushort c) =>
        a < b && a < c ? (a, b, c) : b < c ? (b, c, a) : (c, a, b);
}
