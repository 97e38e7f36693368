using System.Numerics;

namespace MapKit;

/// <summary>Cuts shapes at an upright square.</summary>
internal static class Cutter
{
    /// <summary>The part of a ring inside the square; empty when nothing is left.</summary>
    public static List<Vector2> Ring(List<Vector2> ring, float min, float max)
    {
        if (ring.TrueForAll(p => p.X >= min && p.X <= max && p.Y >= min && p.Y <= max))
            return ring;
        for (int side = 0; side < 4 && ring.Count > 0; side++)
        {
            var kept = new List<Vector2>(ring.Count + 4);
            var before = ring[^1];
            float depthBefore = Depth(before, side, min, max);
            foreach (var point in ring)
            {
                float depth = Depth(point, side, min, max);
                if (depth >= 0 != depthBefore >= 0)
                    kept.Add(Vector2.Lerp(before, point, depthBefore / (depthBefore - depth)));
                if (depth >= 0)
                    kept.Add(point);
                (before, depthBefore) = (point, depth);
            }

            ring = kept;
        }

        return ring.Count >= 3 ? ring : [];
    }

    /// <summary>The pieces of a line inside the square, in order and with its direction.</summary>
    public static IEnumerable<List<Vector2>> Line(List<Vector2> line, float min, float max)
    {
        var piece = new List<Vector2>();
        for (int i = 1; i < line.Count; i++)
        {
            var from = line[i - 1];
            var to = line[i];
            float start = 0;
            float end = 1;
            for (int side = 0; side < 4; side++)
            {
                float a = Depth(from, side, min, max);
                float b = Depth(to, side, min, max);
                if (a < 0 && b < 0)
                    end = -1;
                else if (a < 0)
                    start = Math.Max(start, a / (a - b));
                else if (b < 0)
                    end = Math.Min(end, a / (a - b));
            }

            if (start < end)
            {
                if (piece.Count == 0)
                    piece.Add(Vector2.Lerp(from, to, start));
                var last = end < 1 ? Vector2.Lerp(from, to, end) : to;
                if (last != piece[^1])
                    piece.Add(last);
            }

            if (end < 1)
            {
                if (piece.Count > 1)
                    yield return piece;
                piece = [];
            }
        }

        if (piece.Count > 1)
            yield return piece;
    }

    /// <summary>Twice the area counted with its direction: positive when the ring runs clockwise on a map (x east, y south).</summary>
    public static double DoubleArea(ReadOnlySpan<Vector2> ring)
    {
        double sum = 0;
        var before = ring.IsEmpty ? default : ring[^1];
        foreach (var point in ring)
        {
            sum += ((double)before.X * point.Y) - ((double)point.X * before.Y);
            before = point;
        }

        return sum;
    }

    private static float Depth(Vector2 point, int side, float min, float max) => side switch
    {
        0 => point.X - min,
        1 => max - point.X,
        2 => point.Y - min,
        _ => max - point.Y,
    };
}
