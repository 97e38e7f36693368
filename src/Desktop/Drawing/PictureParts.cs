using System.Numerics;
using System.Runtime.InteropServices;

namespace Desktop.Drawing;

/// <summary>Boxes in a picture, measured from -1 to 1 across it, and cut so that none lies over another one: whatever is drawn there is drawn once.</summary>
internal sealed class PictureParts
{
    private readonly List<(Vector2 Min, Vector2 Max)> boxes = [];
    private readonly List<float> edges = [];
    private readonly List<(Vector2 Min, Vector2 Max)> all = [];

    public ReadOnlySpan<(Vector2 Min, Vector2 Max)> All => CollectionsMarshal.AsSpan(all);

    public void Clear()
    {
        boxes.Clear();
        edges.Clear();
        all.Clear();
    }

    /// <summary>What lies outside of the picture is left out.</summary>
    public void Add(Vector2 min, Vector2 max)
    {
        (min, max) = (Vector2.Max(min, -Vector2.One), Vector2.Min(max, Vector2.One));
        if (min.X >= max.X || min.Y >= max.Y)
            return;
        boxes.Add((min, max));
        edges.Add(min.X);
        edges.Add(max.X);
    }

    /// <summary>Once all boxes are there: a new column begins wherever one of them begins or ends.</summary>
    public void Cut()
    {
        boxes.Sort(static (a, b) => a.Min.Y.CompareTo(b.Min.Y));
        edges.Sort();
        for (int i = 1; i < edges.Count; i++)
        {
            float left = edges[i - 1], right = edges[i], done = -1;
            foreach (var (min, max) in boxes)
            {
                if (left == right || min.X > left || max.X < right || max.Y <= done)
                    continue;
                all.Add((new Vector2(left, MathF.Max(min.Y, done)), new Vector2(right, max.Y)));
                done = max.Y;
            }
        }
    }
}
