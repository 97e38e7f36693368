/*
 * Reads a comma-separated list of steps, turns it into notes for each copy and hands them all to
 * one instrument. The notes take their start, gain and seed from the copy, but their pitch from
 * the scale.
 */
namespace ContentTool.Sounds;

/// <summary>A few notes in D major on one of the music's instruments.</summary>
internal sealed class Phrase : Layer
{
    private readonly Instrument instrument;
    private readonly string[] steps;
    private readonly Scale scale;
    private readonly double step, hold, strength, growth, places;
    private readonly int octave;

    public Phrase(Options o, string model) : base(o)
    {
        instrument = Instrument.Create(model, o);
        steps = o.Text("s").Split(',');
        scale = new Scale("D", "major", o);
        step = o.Number("step", .1);
        hold = o.Number("hold", .2);
        strength = o.Number("v", .7);
        growth = o.Number("vs", 0);
        places = o.Number("pv", 0);
        octave = o.Whole("oct", 0);
    }

    protected override double Frequency => 0;

    protected override void Play(Copy copy, Stereo output)
    {
        var notes = new List<Note>();
        var dice = new Dice(copy.Seed);
        for (int i = 0; i < steps.Length; i++)
        {
            // A strength of .5 with a growth of .3 gives .5, .6, .7 and .8 over four steps. The
            // inner maximum avoids dividing by zero when there is only one.
            double power = Math.Min(1, strength + growth * i / Math.Max(1, steps.Length - 1)), place = places * dice.Either();
            // Tones joined by "+" start together and share one place. A "." adds no note but still
            // takes its time, as the start is counted from i.
            notes.AddRange(from tone in steps[i].Split('+')
                           where tone != "."
                           select new Note(copy.Start + i * step, hold, scale.KeyOf(tone) + 12 * octave, power, power, place, copy.Gain));
        }

        instrument.Play(notes, output, copy.Seed);
    }
}
