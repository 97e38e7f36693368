/*
 * Measures loudness from the power of a sound filtered as the ear hears it. Measure runs both
 * Equalizer.Ear filters and gives one power for every 10 ms. Whole averages these over overlapping
 * windows and leaves out the quiet ones, while Loudest looks for the strongest 100 ms. Both work
 * in power and turn to decibels only at the end, through Level; silence gives negative infinity.
 */
using System.Runtime.Intrinsics;

namespace ContentTool.Sounds;

/// <summary>How loud a sound is to the ear, after EBU R 128.</summary>
internal static class Loudness
{
    private const int Tick = Stereo.Rate / 100;

    /// <summary>Of the whole, pauses left out.</summary>
    public static double Whole(Stereo sound)
    {
        double[] ticks = Measure(sound);
        var windows = new List<double>();
        // Windows of 400 ms, a new one every 100 ms.
        for (int i = 0; i + 40 <= ticks.Length; i += 10)
            windows.Add(ticks.AsSpan(i, 40).Sum() / 40);
        // A sound under 400 ms gets one window, divided by 40 all the same, as if silence followed
        // it.
        if (windows.Count == 0)
            windows.Add(ticks.Sum() / 40);
        // A tenth of the power is 10 dB less. The first mean leaves out what is below -70, the
        // second also what lies 10 dB under that mean.
        double gate = Mean(windows, Power(-70)) / 10;
        return Level(Mean(windows, Math.Max(gate, Power(-70))));
    }

    /// <summary>Of the loudest tenth of a second: what counts for a short sound.</summary>
    public static double Loudest(Stereo sound)
    {
        double[] ticks = Measure(sound);
        double most = 0;
        // Windows at the end are shorter but still divided by 10, so a click of 30 ms counts as
        // 100 ms with silence.
        for (int i = 0; i < ticks.Length; i++)
            most = Math.Max(most, ticks.AsSpan(i, Math.Min(10, ticks.Length - i)).Sum() / 10);
        return Level(most);
    }

    private static double Sum(this ReadOnlySpan<double> values)
    {
        double sum = 0;
        foreach (double value in values)
            sum += value;
        return sum;
    }

    private static double Sum(this Span<double> values) => ((ReadOnlySpan<double>)values).Sum();

    private static double Mean(List<double> windows, double gate)
    {
        double sum = 0;
        int count = 0;
        foreach (double window in windows.Where(x => x > gate))
        {
            sum += window;
            count++;
        }

        return count == 0 ? 0 : sum / count;
    }

    private static double Level(double power) => power <= 0 ? double.NegativeInfinity : -.691 + Maths.Decibels(power) / 2;

    /// <summary>
    /// The inverse of Level, so that gates can be compared with powers.
    /// </summary>
    private static double Power(double level) => Maths.Gain((level + .691) * 2);

    /// <summary>The mean power of every hundredth of a second, both channels together.</summary>
    private static double[] Measure(Stereo sound)
    {
        double[] ticks = new double[(sound.Length + Tick - 1) / Tick];
        var (first, second) = (Equalizer.Ear[0], Equalizer.Ear[1]);
        // Each filter keeps its own memory, and it carries on from tick to tick; a reset would
        // disturb every tick's start.
        Equalizer.State one = default, two = default;
        for (int tick = 0, i = 0; tick < ticks.Length; tick++)
        {
            var sum = Vector128<double>.Zero;
            for (int end = Math.Min(i + Tick, sound.Length); i < end; i++)
            {
                var x = first.Next(ref one, sound.Left[i], sound.Right[i]);
                x = second.Next(ref two, x[0], x[1]);
                sum += x * x;
            }

            // The last tick may be only partly filled, yet is divided by the full length.
            ticks[tick] = (sum[0] + sum[1]) / Tick;
        }

        return ticks;
    }
}
