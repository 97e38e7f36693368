using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>Measures a sound as a player will hear it. Whatever it finds stops the build: nobody has to hear a fault first.</summary>
internal static class SoundCheck
{
    private const double LoudnessError = .75, HighestPeak = -.7, MostOffset = 1e-3, MostOffBalance = 7;

    /// <summary>A click bends the wave so strongly, and so many times more than anything in the ten milliseconds on either side.</summary>
    private const double ClickBend = .02, ClickContrast = 60;

    public static IEnumerable<string> Find(FinishedSound sound)
    {
        double loudness = LoudnessOf(sound), peak = Limiter.Peak(sound.Sound, sound.Loops);
        if (!(Math.Abs(loudness - sound.Loudness) <= LoudnessError))
            yield return Text($"its loudness is {loudness:0.0} instead of {sound.Loudness:0.0}");
        if (!(peak <= HighestPeak))
            yield return Text($"it peaks at {peak:0.0} dB");
        if (Math.Max(Math.Abs(sound.Sound.Left.Average()), Math.Abs(sound.Sound.Right.Average())) > MostOffset)
            yield return "its waves don't lie around zero";
        if (FindClick(sound) is { } second)
            yield return Text($"it clicks at {second:0.000} s");
        if (!sound.IsMusic || !sound.Loops)
            yield break;
        double[] off = Balance.Measure(sound.Sound, sound.Dark);
        for (int i = 1; i < 7; i++)
        {
            if (Math.Abs(off[i]) > MostOffBalance)
                yield return Text($"the octave around {Spectrum.Octaves[i]} Hz is {off[i]:+0.0;-0.0} dB beside a pleasant balance");
        }
    }

    /// <summary>What the checks measure, in one line.</summary>
    public static string Describe(FinishedSound sound)
    {
        double[] levels = Spectrum.Measure(sound.Sound);
        string octaves = string.Join(' ', levels.Select(x => Text($"{x - levels.Max():0}")));
        return Text($"{sound.Sound.Seconds:0.00} s, loudness {LoudnessOf(sound):0.0}, peak {Limiter.Peak(sound.Sound, sound.Loops):0.0} dB, octaves from 63 Hz {octaves}");
    }

    /// <summary>How far the wave jumps where a loop begins again, beside what it would do anyway.</summary>
    public static double SeamOf(Stereo sound) => Math.Max(Jump(sound.Left), Jump(sound.Right));

    private static double Jump(float[] x) => Math.Abs(1.5 * (x[0] - x[^1]) - .5 * (x[^1] - x[^2]) - .5 * (x[1] - x[0]) - .5 * (x[0] - x[^1]));

    /// <summary>The second of a single jump in an otherwise smooth wave; a loop is searched over its seam too.</summary>
    private static double? FindClick(FinishedSound sound)
    {
        const int near = Stereo.Rate / 100, gap = 8;
        foreach (float[] x in new[] { sound.Sound.Left, sound.Sound.Right })
        {
            int length = sound.Loops ? x.Length : x.Length - 3;
            double[] sums = new double[length + 1];
            for (int i = 0; i < length; i++)
                sums[i + 1] = sums[i] + Bend(x, i);
            for (int i = 0; i < length; i++)
            {
                double bend = Bend(x, i);
                if (bend > ClickBend && bend > ClickContrast * Math.Max(Mean(i - gap - near), Mean(i + gap)))
                    return (double)i / Stereo.Rate;
            }

            double Mean(int start)
            {
                if (sound.Loops)
                    start = (start + length) % length;
                int from = Math.Clamp(start, 0, length), to = Math.Clamp(start + near, 0, length);
                return to - from < near / 2 ? double.MaxValue : (sums[to] - sums[from]) / (to - from);
            }
        }

        return null;
    }

    private static double Bend(float[] x, int i)
    {
        int n = x.Length;
        return i + 3 < n ? Math.Abs(x[i + 3] - 3 * x[i + 2] + 3 * x[i + 1] - x[i]) : Math.Abs(x[(i + 3) % n] - 3 * x[(i + 2) % n] + 3 * x[(i + 1) % n] - x[i]);
    }

    private static double LoudnessOf(FinishedSound sound) => sound.IsMusic || sound.Loops ? Loudness.Whole(sound.Sound) : Loudness.Loudest(sound.Sound);

    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
