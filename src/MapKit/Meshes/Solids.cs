using System.Numerics;

namespace MapKit;

/// <summary>Simple bodies that the map is put together from.</summary>
public static class Solids
{
    /// <summary>A box on the ground plan, turned so that its length runs along <paramref name="along"/>. It has no underside.</summary>
    public static void Box(
        MeshPart part, Vector2 middle, Vector2 along, float halfLength, float halfWidth, float bottom, float top, Swatch swatch, byte seed = 128)
    {
        var u = along * halfLength;
        var v = new Vector2(-along.Y, along.X) * halfWidth;
        ReadOnlySpan<Vector2> plan = [middle - u - v, middle + u - v, middle + u + v, middle - u + v];
        for (int i = 0; i < 4; i++)
        {
            var a = plan[i];
            var b = plan[(i + 1) & 3];
            part.Face([At(a, bottom), At(a, top), At(b, top), At(b, bottom)], swatch, seed);
        }

        part.Face([At(plan[0], top), At(plan[3], top), At(plan[2], top), At(plan[1], top)], swatch, seed);
    }

    /// <summary>A ball, or an egg, darker towards its underside.</summary>
    public static void Ball(
        MeshPart part, Vector3 middle, Vector3 radius, Swatch swatch, int segments, int rings, Surface surface = Surface.Plain, byte seed = 128)
    {
        int first = part.VertexCount;
        for (int ring = 0; ring <= rings; ring++)
        {
            var (ringRadius, height) = MathF.SinCos(MathF.PI * ring / rings);
            for (int i = 0; i < segments; i++)
            {
                // Every other ring is turned by half a segment: even triangles, rounder outline.
                var (z, x) = MathF.SinCos(MathF.Tau * (i + ((ring & 1) * 0.5f)) / segments);
                var direction = new Vector3(ringRadius * x, height, ringRadius * z);
                byte shade = (byte)(255 - (105 * ring / rings));
                part.Add(new(middle + (direction * radius), Vector3.Normalize(direction / radius), swatch, shade, seed, surface));
            }
        }

        for (int ring = 0; ring < rings; ring++)
        {
            for (int i = 0; i < segments; i++)
            {
                int a = first + (ring * segments) + i;
                int b = first + (ring * segments) + ((i + 1) % segments);
                int c = a + segments;
                int d = b + segments;
                bool isTurned = (ring & 1) == 1;
                if (ring > 0)
                    part.Triangle(a, b, isTurned ? d : c);
                if (ring < rings - 1)
                    part.Triangle(isTurned ? a : b, d, c);
            }
        }
    }

    /// <summary>An upright pole with three sides.</summary>
    public static void Pole(MeshPart part, Vector2 foot, float radius, float height, Swatch swatch, byte shade = 255)
    {
        int first = part.VertexCount;
        for (int i = 0; i < 3; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 3);
            part.Add(new(new(foot.X + (x * radius), 0, foot.Y + (z * radius)), new(x, 0, z), swatch, shade));
            part.Add(new(new(foot.X + (x * radius), height, foot.Y + (z * radius)), new(x, 0, z), swatch, shade));
        }

        for (int i = 0; i < 3; i++)
        {
            int a = first + (i * 2);
            int b = first + ((i + 1) % 3 * 2);
            part.Triangle(a, a + 1, b);
            part.Triangle(b, a + 1, b + 1);
        }
    }

    /// <summary>A cone without a base.</summary>
    public static void Cone(MeshPart part, Vector3 foot, float radius, float height, Swatch swatch, int segments, Surface surface, byte seed)
    {
        int top = part.Add(new(foot + new Vector3(0, height, 0), Vector3.UnitY, swatch, 255, seed, surface));
        for (int i = 0; i < segments; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / segments);
            part.Add(new(foot + new Vector3(x * radius, 0, z * radius), new(x * 0.83f, 0.47f, z * 0.83f), swatch, 170, seed, surface));
        }

        for (int i = 0; i < segments; i++)
            part.Triangle(top, top + 1 + ((i + 1) % segments), top + 1 + i);
    }

    internal static Vector3 At(Vector2 plan, float height) => new(plan.X, height, plan.Y);
}
