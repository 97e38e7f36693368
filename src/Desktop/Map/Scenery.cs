using System.Numerics;
using MapKit;

namespace Desktop.Map;

/// <summary>Meshes of the map that come from no tile.</summary>
internal static class Scenery
{
    /// <summary>A level square with its middle at the zero point.</summary>
    public static MeshPart Square(float half)
    {
        var part = new MeshPart();
        part.Face([new(-half, 0, -half), new(-half, 0, half), new(half, 0, half), new(half, 0, -half)], Swatch.Earth, 128);
        return part;
    }

    /// <summary>Rocks with crystals on top, hanging in a wide circle round the player.</summary>
    public static MeshPart FloatingRocks()
    {
        var part = new MeshPart();
        var luck = new Random(5);
        const int Rocks = 52;
        for (int i = 0; i < Rocks; i++)
        {
            float distance = 150 + (200 * luck.NextSingle());
            float size = i % 3 == 0 ? 2.6f : 6 + (4 * luck.NextSingle());
            var (x, z) = MathF.SinCos((i + (0.7f * luck.NextSingle())) * MathF.Tau / Rocks);
            var middle = new Vector3(x * distance, 21 + (distance * 0.07f) + (9 * luck.NextSingle()), z * distance);
            Rock(part, middle, size, luck);
            Solids.Ball(part, middle + new Vector3(size * 0.2f, size * 0.5f, 0), new(size * 0.13f, size * 0.5f, size * 0.13f), Swatch.Crystal, 5, 3, Surface.Crystal);
            Solids.Ball(part, middle + new Vector3(-size * 0.15f, size * 0.4f, size * 0.1f), new(size * 0.09f, size * 0.36f, size * 0.09f), Swatch.Crystal, 5, 3, Surface.Crystal);
        }

        return part;
    }

    /// <summary>A ball with a flattened top and a torn underside.</summary>
    private static void Rock(MeshPart part, Vector3 middle, float size, Random luck)
    {
        int first = part.VertexCount;
        Solids.Ball(part, middle, new(size, size * 1.25f, size), Swatch.Rock, 9, 6, seed: (byte)luck.Next(256));
        foreach (ref var vertex in part.Vertices[first..])
        {
            var off = vertex.Position - middle;
            if (off.Y > size * 0.3f)
                vertex.Swatch = Swatch.RockTop;
            float torn = 0.72f + (0.5f * luck.NextSingle());
            vertex.Position = middle + (off.Y > 0 ? off with { Y = off.Y * 0.22f } : off * new Vector3(torn, 1, torn));
        }
    }
}
