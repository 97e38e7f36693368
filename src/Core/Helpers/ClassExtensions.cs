using System.Collections;

namespace LibCore;

/// <summary>A cast that names both types when it fails, names of running routines, and draws from a generator of the caller's.</summary>
public static class ClassExtensions
{
    public static T? As<T>(this object? obj)
        where T : class => obj switch
        {
            null => null,
            T result => result,
            _ => throw new InvalidCastException($"Cannot cast {obj.GetType().Name} to {typeof(T).Name}"),
        };

    /// <summary>The name of the routine whose steps the enumerator runs.</summary>
    public static string CoroutineToString(this IEnumerator f)
    {
        string name = f.GetType().Name;
        int start = name.IndexOf('<');
        int end = name.IndexOf('>');
        return start >= 0 && end > start ? name[(start + 1)..end] : name;
    }

    /// <summary>A fraction from 0 to 1, rounded so that both ends can come out.</summary>
    public static float RandomK(this Random rand) => (float)Math.Round(rand.NextDouble(), 8);

    public static float RandomPercent(this Random rand) => rand.RandomK() * 100;

    /// <summary>Both ends can come out, each about half as often as a value between them.</summary>
    public static int RandomRange(this Random rand, int min, int max)
    {
        if (min == max)
            return min;
        if (max < min)
            MathEx.Swap(ref min, ref max);
        return MathEx.RoundToInt(min + rand.RandomK() * ((float)max - min));
    }

    /// <inheritdoc cref="RandomRange(Random, int, int)"/>
    public static long RandomRange(this Random rand, long min, long max)
    {
        if (min == max)
            return min;
        if (max < min)
            MathEx.Swap(ref min, ref max);
        return MathEx.RoundToLong(min + rand.RandomK() * ((float)max - min));
    }

    /// <summary>Draws on the scale of <paramref name="step"/>; the result is not always a multiple of it.</summary>
    public static int RandomRange(this Random rand, int min, int max, int step)
    {
        if (min == max)
            return min;
        if (step <= 1)
            return rand.RandomRange(min, max);
        if (max < min)
            MathEx.Swap(ref min, ref max);
        int a = min / step;
        int b = max / step;
        return MathEx.RoundToInt((a + (b - a) * rand.RandomK()) * step);
    }

    public static float RandomRange(this Random rand, float min, float max)
    {
        if (min > max)
            MathEx.Swap(ref min, ref max);
        return min + rand.RandomK() * (max - min);
    }

    public static double RandomRange(this Random rand, double min, double max)
    {
        if (min > max)
            MathEx.Swap(ref min, ref max);
        return min + (max - min) * rand.RandomK();
    }
}
