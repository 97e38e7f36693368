namespace ContentTool.Sounds;

/// <summary>When a beat sounds. The time breathes over four bars, yet every piece keeps its exact length.</summary>
internal sealed class Beat
{
    private readonly double rubato, swing, beats;
    private readonly int breaths;

    public Beat(Options o, int bars)
    {
        rubato = o.Number("rubato", .04);
        swing = o.Number("swing", 0);
        PerBar = o.Number("beats", 4);
        beats = bars * PerBar;
        breaths = Math.Max(1, (int)Math.Round(bars / 4.0));
        Length = 60 / o.Number("bpm", 96);
    }

    public double PerBar { get; }

    /// <summary>The seconds of one beat.</summary>
    public double Length { get; }

    /// <summary>The length of the whole piece.</summary>
    public double Seconds => beats * Length;

    public double At(double beat)
    {
        double whole = Math.Floor(beat), part = beat - whole;
        double swung = part < .5 ? part * (1 + swing) : .5 + swing / 2 + (part - .5) * (1 - swing);
        return (whole + swung + rubato * Maths.Sin(breaths * beat / beats)) * Length;
    }

    /// <summary>The first beat of a bar weighs most, what lies between the beats least.</summary>
    public double Accent(double beat) => beat % PerBar == 0 ? 1.06 : beat % 1 == 0 ? 1 : .93;
}
