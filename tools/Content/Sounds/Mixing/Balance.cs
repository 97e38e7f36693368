namespace ContentTool.Sounds;

/// <summary>Brings a piece half of the way to a pleasant balance of the octaves; the rest is its own character.</summary>
internal static class Balance
{
    private const double MostChange = 5, Half = .5;

    private static readonly double[] Pleasant = [-6, -1, 0, 0, -3, -8, -14, -21, -31];

    /// <summary>The balance a piece is measured by; <paramref name="dark"/> takes so many decibels an octave off what lies above 1 kHz.</summary>
    public static double[] Target(double dark) => [.. Pleasant.Select((x, i) => x - dark * Math.Max(0, i - 4))];

    /// <summary>How far each octave lies above the target, the loudness of the whole left out.</summary>
    public static double[] Measure(Stereo sound, double dark)
    {
        double[] off = [.. Spectrum.Measure(sound).Zip(Target(dark), (level, target) => level - target)];
        double middle = off[1..7].Average();
        return [.. off.Select(x => x - middle)];
    }

    public static void Apply(Stereo sound, double dark, int runUp)
    {
        double[] off = Measure(sound, dark);
        for (int i = 0; i < off.Length; i++)
            Equalizer.Peak(Spectrum.Octaves[i], .9, Math.Clamp(-Half * off[i], -MostChange, MostChange)).Apply(sound, runUp);
    }
}
