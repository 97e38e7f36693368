using LibCore.Json;
using LibCore.Running;
using Newtonsoft.Json;

namespace LibCore;

/// <summary>
/// A float interval. The fields may stand in the wrong order; every operation that reads the interval first puts them right, in place.
/// </summary>
[JsonConverter(typeof(JsonRangeFConverter))]
public struct RangeF
{
    public float min;
    public float max;

    public RangeF(float from, float to)
    {
        min = from;
        max = to;
        Normalize();
    }

    public RangeF(int from, int to)
        : this((float)from, to)
    {
    }

    public static RangeF Zero => default;

    public float Length
    {
        get
        {
            Normalize();
            return Math.Abs(max - min);
        }
    }

    public readonly bool IsZero => min == 0 && max == min;

    public static RangeF operator *(RangeF r, float k)
    {
        r.Normalize();
        return new RangeF(r.min * k, r.max * k);
    }

    public static RangeF operator /(RangeF r, float k) => r * (1 / k);

    public static RangeF operator *(RangeF r1, RangeF r2)
    {
        r1.Normalize();
        r2.Normalize();
        return new RangeF(r1.min * r2.min, r1.max * r2.max);
    }

    public static RangeF operator /(RangeF r1, RangeF r2)
    {
        r1.Normalize();
        r2.Normalize();
        return new RangeF(r1.min / r2.min, r1.max / r2.max);
    }

    public void Normalize()
    {
        if (min > max)
            MathEx.Swap(ref min, ref max);
    }

    public bool IsInRange(float x)
    {
        Normalize();
        return min <= x && x <= max;
    }

    public bool IsInRange(int x) => IsInRange((float)x);

    public float Clamp(float x)
    {
        Normalize();
        return MathEx.Clamp(x, min, max);
    }

    /// <summary>Where x lies in the interval, as a fraction.</summary>
    public float GetK(float x)
    {
        float length = Length;
        return length == 0 ? 0 : MathEx.Clamp01((x - min) / length);
    }

    /// <summary>The step to take from x so that it doesn't leave the interval.</summary>
    public float ClampDelta(float x, float delta)
    {
        Normalize();
        if (x + delta > max)
            return max - x;
        return x + delta < min ? min - x : delta;
    }

    public float GetMiddle()
    {
        Normalize();
        return (min + max) * 0.5f;
    }

    /// <summary>A draw from the running game's luck.</summary>
    public float GetRandom() => GetRandom(MainThread.Current.Luck.NewRandom());

    public float GetRandom(Random random)
    {
        Normalize();
        return min + random.RandomK() * (max - min);
    }

    public float Lerp(float k)
    {
        Normalize();
        return min + (max - min) * MathEx.Clamp01(k);
    }

    public override readonly string ToString() => $"[{min:0.000}, {max:0.000}]";
}
