namespace ContentTool.Sounds;

/// <summary>One stroke on a bar, bell, glass or skin, given by its frequency.</summary>
internal sealed class Stroke : Layer
{
    private readonly Struck instrument;
    private readonly double frequency, strength;

    public Stroke(Options o) : base(o)
    {
        instrument = new Struck(o);
        frequency = o.Number("f", 440);
        strength = o.Number("v", .7);
    }

    protected override double Frequency => frequency;

    protected override void Play(Copy copy, Stereo output)
    {
        var note = new Note(copy.Start, 1, Maths.Key(frequency * copy.Pitch), strength, strength, copy.Place, copy.Gain);
        instrument.Play([note], output, copy.Seed);
    }
}
