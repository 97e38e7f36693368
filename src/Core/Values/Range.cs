using LibCore.Json;
using Newtonsoft.Json;

namespace LibCore;

/// <summary>
/// An integer interval with both ends included. The fields may stand in the wrong order;
/// every operation that reads the interval first puts them right, in place.
/// </summary>
[JsonConverter(typeof(JsonRangeConverter))]
public struct Range : IEquatable<Range>
{
    public int min;
    public int max;

    public Range(int from, int to)
    {
        min = Math.Min(from, to);
        max = Math.Max(from, to);
    }

    public static Range Zero => default;

    /// <summary>How many integers the interval holds.</summary>
    public int Length
    {
        get
        {
            Normalize();
            return max - min + 1;
        }
    }

    public readonly bool IsZero => min == 0 && max == 0;

    public static bool operator ==(Range a, Range b) => a.min == b.min && a.max == b.max;

    public static bool operator !=(Range a, Range b) => !(a == b);

    public static int Clamp(int min, int max, int v) => MathEx.Clamp(v, min, max);

    public void Normalize()
    {
        if (min > max)
            MathEx.Swap(ref min, ref max);
    }

    public int GetMiddle()
    {
        Normalize();
        return MathEx.RoundToInt((min + max) * 0.5f);
    }

    public bool IsInRange(int x)
    {
        Normalize();
        return min <= x && x <= max;
    }

    public float Lerp(float k)
    {
        Normalize();
        return min + MathEx.Clamp01(k) * (max - min);
    }

    public int Clamp(int x)
    {
        Normalize();
        return MathEx.Clamp(x, min, max);
    }

    public float Clamp(float x)
    {
        Normalize();
        return MathEx.Clamp(x, min, max);
    }

    /// <summary>Both ends can come out, each about half as often as a value between them.</summary>
    public int GetRandom(Random random)
    {
        Normalize();
        return random.RandomRange(min, max);
    }

    /// <summary>A multiple of <paramref name="step"/>, each equally often.</summary>
    public int GetRandom(Random random, int step)
    {
        Normalize();
        return step < 1 ? 0 : random.Next(min / step, max / step + 1) * step;
    }

    public readonly bool Equals(Range other) => this == other;

    public override readonly bool Equals(object? obj) => obj is Range other && this == other;

    public override readonly int GetHashCode() => HashCode.Combine(min, max);

    public override string ToString()
    {
        Normalize();
        return min == max ? $"[{min}]" : $"[{min}, {max}]";
    }
}
