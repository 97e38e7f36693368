using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>
/// Sine, powers and logarithms from plain sums and products. Those of the system differ in the last bits from machine to
/// machine, and the same definition must give the same file everywhere.
/// </summary>
internal static class Maths
{
    private const double DecibelsPerOctave = 6.020599913279624;

    /// <summary>The sine of an angle counted in whole turns.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static double Sin(double turns)
    {
        double x = turns - Math.Floor(turns + .5);
        x = x > .25 ? .5 - x : x < -.25 ? -.5 - x : x;
        x *= 2 * Math.PI;
        double s = x * x;
        return x * (1 + s * (-1 / 6.0 + s * (1 / 120.0 + s * (-1 / 5040.0 + s * (1 / 362880.0 + s * (-1 / 39916800.0 + s / 6227020800.0))))));
    }

    public static double Cos(double turns) => Sin(turns + .25);

    /// <summary>Eight sines at once, good to about one part in a million.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector256<float> Sin(Vector256<float> turns)
    {
        var x = turns - Vector256.Floor(turns + Vector256.Create(.5f));
        // Folding by the distance from a quarter turn: |x| in 0 .. 1/2 becomes 1/4 - | |x| - 1/4 |, with the sign put back.
        var size = Vector256.Abs(x);
        var folded = Vector256.Create(.25f) - Vector256.Abs(size - Vector256.Create(.25f));
        var sign = x & Vector256.Create(-0f);
        x = (folded | sign) * (float)(2 * Math.PI);
        var s = x * x;
        var sum = s * 2.7557319e-6f + Vector256.Create(-1.984127e-4f);
        sum = sum * s + Vector256.Create(8.333333e-3f);
        sum = sum * s + Vector256.Create(-.16666667f);
        return x + x * s * sum;
    }

    public static double Tan(double turns) => Sin(turns) / Cos(turns);

    public static double Exp2(double x)
    {
        x = Math.Clamp(x, -1000, 1000);
        double whole = Math.Round(x), y = (x - whole) * 0.6931471805599453, sum = 1;
        for (int i = 11; i > 0; i--)
            sum = 1 + sum * y / i;
        return sum * BitConverter.Int64BitsToDouble(((long)whole + 1023) << 52);
    }

    public static double Exp(double x) => Exp2(x * 1.4426950408889634);

    /// <summary>The logarithm to base 2 of a positive number; that of anything smaller counts as -1000.</summary>
    public static double Log2(double x)
    {
        if (x < 1e-300)
            return -1000;
        long bits = BitConverter.DoubleToInt64Bits(x);
        long exponent = (bits >> 52) - 1023;
        double m = BitConverter.Int64BitsToDouble((bits & 0xFFFFFFFFFFFFF) | (1023L << 52));
        if (m > 1.4142135623730951)
        {
            m /= 2;
            exponent++;
        }

        double s = (m - 1) / (m + 1), q = s * s, sum = 0;
        for (int i = 17; i > 0; i -= 2)
            sum = sum * q + 1.0 / i;
        return exponent + 2 * 1.4426950408889634 * s * sum;
    }

    public static double Pow(double x, double power) => x <= 0 ? 0 : Exp2(power * Log2(x));

    public static double Tanh(double x)
    {
        double e = Exp(-2 * Math.Abs(x));
        return Math.CopySign((1 - e) / (1 + e), x);
    }

    /// <summary>Decibels to a factor.</summary>
    public static double Gain(double decibels) => Exp2(decibels / DecibelsPerOctave);

    /// <summary>A factor to decibels.</summary>
    public static double Decibels(double gain) => DecibelsPerOctave * Log2(gain);

    /// <summary>The frequency of a key of the keyboard; 69 is the A of 440 Hz.</summary>
    public static double Frequency(double key) => 440 * Exp2((key - 69) / 12);

    public static double Key(double frequency) => 69 + 12 * Log2(frequency / 440);

    /// <summary>The eight values together, always added in the same order.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Sum(Vector256<float> values)
    {
        var four = values.GetLower() + values.GetUpper();
        four += Vector128.Shuffle(four, Vector128.Create(2, 3, 0, 1));
        return four[0] + four[1];
    }

    /// <summary>From 0 to 1 without a corner at either end.</summary>
    public static double Smooth(double x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }
}
