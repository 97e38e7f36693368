using System.Runtime.CompilerServices;

namespace ContentTool.Sounds;

/// <summary>A filter of 12 decibels an octave whose frequency may move at any time without a click; it gives the low, the band and the high part at once.</summary>
internal struct StateFilter
{
    private double a1, a2, a3, k, s1, s2;

    public double Low { get; private set; }

    /// <summary>As loud as the input at the filter's frequency.</summary>
    public double Band { get; private set; }

    public double High { get; private set; }

    public void Set(double frequency, double q)
    {
        double g = Maths.Tan(Math.Clamp(frequency / Stereo.Rate, .0002, .48) / 2);
        k = 1 / q;
        a1 = 1 / (1 + g * (g + k));
        a2 = g * a1;
        a3 = g * a2;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Next(double x)
    {
        double v3 = x - s2, v1 = a1 * s1 + a2 * v3, v2 = s2 + a2 * s1 + a3 * v3;
        s1 = 2 * v1 - s1;
        s2 = 2 * v2 - s2;
        Low = v2;
        Band = k * v1;
        High = x - k * v1 - v2;
    }
}
