/*
 * Sends random samples through two equally tuned filters and evens out the level. Set tunes both
 * filters and works out that level, and callers repeat it as the pitch moves; Next then gives one
 * sample at a time. The struct changes with each call, so keep it in a variable that is not
 * readonly.
 */
using System.Runtime.CompilerServices;

namespace ContentTool.Sounds;

/// <summary>Noise through two filters in series, always about equally loud however narrow the band is.</summary>
internal struct NoiseBand
{
    public enum Kind
    {
        Band,
        Low,
        High,
    }

    private readonly Kind kind;
    private StateFilter first, second;
    private double level;

    public NoiseBand(Kind kind, double frequency, double q)
    {
        // Must come before Set, which chooses the width by it.
        this.kind = kind;
        Set(frequency, q);
    }

    public void Set(double frequency, double q)
    {
        frequency = Math.Clamp(frequency, 20, 20000);
        first.Set(frequency, q);
        second.Set(frequency, q);
        double width = kind switch
        {
            Kind.Band => .8 * frequency / q,
            Kind.Low => .9 * frequency * Math.Max(1, q),
            _ => (Stereo.Rate / 2.0) - frequency,
        };
        // The power of noise grows with its width, so a band a quarter as wide gets twice the
        // level. The lower limit of 10 keeps very narrow bands from being raised without end.
        level = .6 * Math.Sqrt(Stereo.Rate / 2.0 / Math.Clamp(width, 10, Stereo.Rate / 2.0));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public double Next(ref Dice dice)
    {
        first.Next(dice.Either());
        second.Next(Part(first));
        return Part(second) * level;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private readonly double Part(in StateFilter filter) => kind switch
    {
        Kind.Band => filter.Band,
        Kind.Low => filter.Low,
        _ => filter.High,
    };
}
