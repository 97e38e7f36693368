using System.Numerics;

namespace MapKit;

/// <summary>A rectangle on the ground.</summary>
/// <param name="Middle">Metres east and south of the tile's north-west corner.</param>
/// <param name="Along">Direction of its length.</param>
/// <param name="Half">Half its length and half its width.</param>
public readonly record struct Plan(Vector2 Middle, Vector2 Along, Vector2 Half)
{
    /// <summary>The rectangle round a ring that lies as its longest side does.</summary>
    public static Plan Of(IReadOnlyList<Vector2> ring)
    {
        var longest = Vector2.UnitX;
        for (int i = 0; i < ring.Count; i++)
        {
            var side = ring[(i + 1) % ring.Count] - ring[i];
            if (i == 0 || side.LengthSquared() > longest.LengthSquared())
                longest = side;
        }

        var along = Vector2.Normalize(longest);
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (var corner in ring)
        {
            var place = Turn(corner, along);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }

        var middle = (min + max) / 2;
        return new((along * middle.X) + (new Vector2(-along.Y, along.X) * middle.Y), along, (max - min) / 2);
    }

    /// <summary>How far along a way its last point over the rectangle lies, as a share of the way; null when it passes by.</summary>
    public float? LastCrossing(Vector2 from, Vector2 to)
    {
        Vector2 start = Turn(from - Middle, Along), step = Turn(to - from, Along);
        float first = 0, last = 1;
        return Cut(start.X, step.X, Half.X, ref first, ref last) && Cut(start.Y, step.Y, Half.Y, ref first, ref last) ? last : null;
    }

    private static Vector2 Turn(Vector2 place, Vector2 along) => new(Vector2.Dot(place, along), (place.Y * along.X) - (place.X * along.Y));

    private static bool Cut(float start, float step, float half, ref float first, ref float last)
    {
        if (MathF.Abs(step) < 1e-6f)
            return MathF.Abs(start) <= half;
        float a = (-half - start) / step, b = (half - start) / step;
        first = Math.Max(first, Math.Min(a, b));
        last = Math.Min(last, Math.Max(a, b));
        return first <= last;
    }
}
