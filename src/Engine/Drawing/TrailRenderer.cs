using System.Numerics;

namespace SceneEngine;

/// <summary>A ribbon along the way that the node came, from the oldest point to the node.</summary>
public sealed class TrailRenderer : LineRenderer
{
    private readonly List<float> born = [];

    /// <summary>How long a point stays.</summary>
    public float Seconds { get; set; } = 0.5f;

    /// <summary>The least distance between two points.</summary>
    public float Step { get; set; } = 0.05f;

    [NotCopied]
    public IClock? Clock { get; set; }

    public void Clear()
    {
        Points.Clear();
        born.Clear();
    }

    protected internal override void OnDisable() => Clear();

    internal override void Simulate()
    {
        float now = (Clock ?? Frame).Time;
        int old = 0;
        while (old < born.Count && now - born[old] > Seconds)
            old++;
        Points.RemoveRange(0, old);
        born.RemoveRange(0, old);

        var place = Node.Position;
        if (Points.Count < 2 || Vector3.DistanceSquared(Points[^2], place) >= Step * Step)
        {
            Points.Add(place);
            born.Add(now);
        }
        else
        {
            // The newest point always is where the node is.
            Points[^1] = place;
            born[^1] = now;
        }
    }
}
