using System.Globalization;

namespace SceneEngine;

/// <summary>
/// A value over time through keys with tangents; constant before the first and after the last one. Without keys given it rises
/// smoothly from (0, 0) to (1, 1). Written <c>0:0 0.5:1 1:1</c>, or with both tangents <c>0:0:0:2</c>.
/// </summary>
public sealed class Curve : IAsset
{
    private readonly Key[] keys;

    public Curve(params Key[] keys) => this.keys = keys.Length > 0 ? keys : [new Key(0, 0), new Key(1, 1)];

    public IReadOnlyList<Key> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    public static Curve Linear(float fromTime, float fromValue, float toTime, float toValue)
    {
        float slope = (toValue - fromValue) / (toTime - fromTime);
        return new Curve(new Key(fromTime, fromValue, slope, slope), new Key(toTime, toValue, slope, slope));
    }

    public static Curve Parse(string text)
    {
        var keys = new List<Key>();
        foreach (string part in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            float[] values = [.. part.Split(':').Select(x => float.Parse(x, CultureInfo.InvariantCulture))];
            if (values.Length is not (2 or 4) || (keys.Count > 0 && values[0] <= keys[^1].Time))
                throw new FormatException();
            keys.Add(values.Length == 2 ? new Key(values[0], values[1]) : new Key(values[0], values[1], values[2], values[3]));
        }

        return keys.Count > 0 ? new Curve([.. keys]) : throw new FormatException();
    }

    public float Evaluate(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int next = 1;
        while (keys[next].Time < time)
            next++;
        var (a, b) = (keys[next - 1], keys[next]);
        float length = b.Time - a.Time, t = (time - a.Time) / length, t2 = t * t, t3 = t2 * t;
        return (2 * t3 - 3 * t2 + 1) * a.Value + (t3 - 2 * t2 + t) * length * a.OutTangent
            + (3 * t2 - 2 * t3) * b.Value + (t3 - t2) * length * b.InTangent;
    }

    /// <summary>A point of the curve; tangents are slopes, value per time.</summary>
    public readonly record struct Key(float Time, float Value, float InTangent = 0, float OutTangent = 0);
}
