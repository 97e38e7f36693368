namespace ContentTool.Sounds;

/// <summary>A drum is a short effect, recorded in a few takes that are played in turn, as no two strokes sound quite the same.</summary>
internal sealed class DrumKit : Instrument
{
    private readonly Stereo[] takes;
    private readonly double pan;

    public DrumKit(Options o, Effect effect, ulong seed) : base(o)
    {
        pan = o.Number("pan", 0);
        takes = [.. Enumerable.Range(0, 4).Select(x => effect.Play(Dice.Seed(seed, x)))];
    }

    public override void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed)
    {
        for (int i = 0; i < notes.Count; i++)
        {
            var take = takes[i % takes.Length];
            double gain = Force(notes[i].Strength) * notes[i].Gain;
            int start = (int)(notes[i].Start * Stereo.Rate);
            Stereo.Add(output.Left, take.Left, start, (float)(gain * Math.Min(1, 1 - pan)));
            Stereo.Add(output.Right, take.Right, start, (float)(gain * Math.Min(1, 1 + pan)));
        }
    }
}
