namespace LibCore;

/// <summary>Rounding, clamping, comparing and weighted choice.</summary>
public static class MathEx
{
    public const float PI = 3.1415927f;
    public const float Infinity = float.PositiveInfinity;
    public const float NegativeInfinity = float.NegativeInfinity;
    public const float Deg2Rad = 0.017453292f;
    public const float Rad2Deg = 57.29578f;
    public const float floatEpsilon = 0.000001f;
    public const double doubleEpsilon = 1e-12;

    // With min above max, min wins; the platform's Clamp would throw.
    public static int Clamp(int x, int min, int max) => Math.Max(min, Math.Min(x, max));

    public static float Clamp(float x, float min, float max) => Math.Max(min, Math.Min(x, max));

    public static float Clamp01(float x) => Clamp(x, 0, 1);

    public static float Lerp(float min, float max, float k) => min + (max - min) * k;

    /// <summary>The nearest integer; a half goes to the even neighbour.</summary>
    public static int RoundToInt(float v) => (int)Math.Round((double)v);

    /// <inheritdoc cref="RoundToInt"/>
    public static long RoundToLong(float v) => (long)Math.Round((double)v);

    /// <summary>Cuts the fraction off: below zero the result is the larger neighbour.</summary>
    public static int FloorToInt(float k) => (int)k;

    /// <summary>What <see cref="FloorToInt"/> cuts off, with the sign of x.</summary>
    public static float Frac(float x) => x - MathF.Truncate(x);

    public static bool EqualsEpsilon(float a, float b) => Math.Abs(a - b) < floatEpsilon;

    public static bool EqualsEpsilon(double a, double b) => Math.Abs(a - b) < doubleEpsilon;

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    /// <summary>One of the items, each as likely as its weight says; nothing when there is no weight at all.</summary>
    public static T? RandomWeight<T>(IEnumerable<T>? items, Random random, Func<T, float> getWeight)
    {
        if (items == null)
            return default;
        var list = items as IReadOnlyCollection<T> ?? [.. items];
        float total = list.Sum(getWeight);
        if (total <= 0)
            return default;
        float rolled = random.RandomRange(0, total);
        float sum = 0;
        foreach (var item in list)
        {
            sum += getWeight(item);
            if (rolled <= sum)
                return item;
        }

        return default;
    }
}
