using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>Measures a finished sound. Whatever it finds stops the build: nobody has to hear a fault first.</summary>
internal static class SoundCheck
{
    private const double LoudnessError = .3, HighestPeak = -1, MostOffset = 1e-4, MostOffBalance = 8;

    public static IEnumerable<string> Find(FinishedSound sound)
    {
        double loudness = LoudnessOf(sound), peak = Limiter.Peak(sound.Sound, sound.Loops);
        if (!(Math.Abs(loudness - sound.Loudness) <= LoudnessError))
            yield return string.Create(CultureInfo.InvariantCulture, $"its loudness is {loudness:0.0} instead of {sound.Loudness:0.0}");
        if (!(peak <= HighestPeak))
            yield return string.Create(CultureInfo.InvariantCulture, $"it peaks at {peak:0.0} dB");
    }

    /// <summary>What the checks measure, in one line.</summary>
    public static string Describe(FinishedSound sound)
    {
        string balance = string.Join(' ', Spectrum.Measure(sound.Sound) is var levels ? levels.Select(x => (x - levels.Max()).ToString("0", CultureInfo.InvariantCulture)) : []);
        return string.Create(CultureInfo.InvariantCulture,
            $"{sound.Sound.Seconds:0.00} s, loudness {LoudnessOf(sound):0.0}, peak {Limiter.Peak(sound.Sound, sound.Loops):0.0} dB, octaves from 63 Hz {balance}");
    }

    private static double LoudnessOf(FinishedSound sound) => sound.IsMusic || sound.Loops ? Loudness.Whole(sound.Sound) : Loudness.Loudest(sound.Sound);
}
