/*
 * Draws a wave with optional phase modulation, low-pass and tremolo. Play renders the voices one
 * after another into the same buffer, each with its own tuning and place, and Draw computes the
 * samples. Phases count in turns, with 1 as a full cycle. Frequency, modulation depth and cutoff
 * move once per Stereo.Step, the rest with each sample. Throat borrows Saw for its buzz.
 */
namespace ContentTool.Sounds;

/// <summary>An electric tone: a sine, triangle or saw that may glide, shimmer in several voices, and pass a moving filter.</summary>
internal sealed class Tone : Layer
{
    private readonly Curve frequency, strength, cutoff, index;
    private readonly string wave;
    private readonly int voices;
    private readonly double detune, q, ratio, pan;
    private readonly double[] tremolo;

    public Tone(Options o) : base(o)
    {
        frequency = o.Curve("f", 440);
        strength = o.Curve("v", 1);
        cutoff = o.Curve("lp", 0);
        q = o.Number("q", .7);
        wave = o.Text("w", "sin");
        if (wave is not ("sin" or "tri" or "saw"))
            throw o.Error($"unknown wave \"{wave}\"");
        voices = o.Whole("uni", 1);
        detune = o.Number("det", 10);
        pan = o.Number("pan", 0);
        tremolo = o.Numbers("trem", ':', 0, 0);
        // Written as ratio*depth: "2*3" modulates at twice the pitch by 3 radians, which Draw
        // turns into .48 of a cycle. The default depth of 0 leaves the phase alone.
        string[] modulation = o.Text("fm", "0*0").Split('*');
        ratio = o.ToNumber(modulation[0]);
        index = new Curve(modulation[1], o);
    }

    protected override double Frequency => frequency.First;

    protected override void Play(Copy copy, Stereo output)
    {
        float[] shape = DrawShape(strength), sound = new float[shape.Length];
        var dice = new Dice(copy.Seed);
        for (int voice = 0; voice < voices; voice++)
        {
            // Three voices sit at -1, 0 and 1. The seat sets both detuning, in cents, and place.
            double seat = voices == 1 ? 0 : 2.0 * voice / (voices - 1) - 1;
            // Several voices start at random phases, so that they do not begin as one loud pulse.
            // A single voice starts at 0.
            Draw(sound, shape, copy.Pitch * Maths.Exp2(seat * detune / 1200), voices == 1 ? 0 : dice.Unit());
            // Voices out of step add up in power, so the root keeps the loudness about the same
            // for any number.
            output.Place(sound, copy.FirstSample, pan + copy.Place + .7 * seat, copy.Gain / Math.Sqrt(voices));
        }
    }

    private void Draw(float[] sound, float[] shape, double pitch, double phase)
    {
        var filter = new StateFilter();
        double modulator = 0;
        for (int i = 0; i < sound.Length; i += Stereo.Step)
        {
            double share = (double)i / sound.Length, turn = frequency.PitchAt(share) * pitch / Stereo.Rate, depth = index.At(share) / (2 * Math.PI);
            // The first value decides for the whole sound: a cutoff curve that begins at 0 leaves
            // it unfiltered.
            bool filtered = cutoff.First > 0;
            if (filtered)
                filter.Set(cutoff.PitchAt(share), q);
            for (int j = i; j < i + Stereo.Step; j++)
            {
                double x = Wave(depth > 0 ? phase + depth * Maths.Sin(modulator) : phase, turn);
                if (filtered)
                {
                    filter.Next(x);
                    x = filter.Low;
                }

                // Begins at full level and dips by the depth: .4 swings between 1 and .6.
                if (tremolo[0] > 0)
                    x *= 1 - tremolo[1] * (.5 - .5 * Maths.Cos(tremolo[0] * j / Stereo.Rate));
                sound[j] = (float)(x * shape[j]);
                phase += turn;
                phase -= Math.Floor(phase);
                modulator += turn * ratio;
            }
        }
    }

    private double Wave(double phase, double turn) => wave switch
    {
        "sin" => Maths.Sin(phase),
        "tri" => 1 - 4 * Math.Abs(phase + .25 - Math.Floor(phase + .25) - .5),
        _ => Saw(phase, turn),
    };

    /// <summary>A rising saw whose jump is rounded over one sample each side.</summary>
    public static double Saw(double phase, double turn)
    {
        // Needs a phase from 0 to 1 and a turn above 0. Both terms are 0 away from the jump. With
        // a turn of .01, phase .995 gives a "before" of .5 and so .74 instead of .99; at the jump
        // itself both sides meet at 0.
        double after = 1 - Math.Min(1, phase / turn), before = 1 + Math.Max(-1, (phase - 1) / turn);
        return 2 * phase - 1 - before * before + after * after;
    }
}
