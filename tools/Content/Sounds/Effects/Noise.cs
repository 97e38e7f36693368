/*
 * Makes each copy by filling a buffer with filtered noise under the loudness curve from DrawShape
 * and placing it in the output. Draw sets its NoiseBand anew for every Stereo.Step samples,
 * following the frequency curve and, if asked for, a random flutter from Wander. Wide noise is
 * drawn twice from different seeds, so that the two sides are unrelated.
 */
namespace ContentTool.Sounds;

/// <summary>Wind, water, fire, dust and blows: noise in a band that may glide and flutter.</summary>
internal sealed class Noise : Layer
{
    private readonly Curve frequency, strength;
    private readonly NoiseBand.Kind kind;
    private readonly double q, pan;
    private readonly double[] flutter;
    private readonly bool wide;

    public Noise(Options o) : base(o)
    {
        frequency = o.Curve("f", 1000);
        strength = o.Curve("v", 1);
        q = o.Number("q", .7);
        pan = o.Number("pan", 0);
        // Changes per second, then the reach in octaves: 3 and .5 move the pitch three times a
        // second between .71 and 1.41 times its value. A rate of 0 turns it off.
        flutter = o.Numbers("flu", ':', 0, 0);
        wide = o.Flag("st");
        kind = o.Text("m", "bp") switch
        {
            "bp" => NoiseBand.Kind.Band,
            "lp" => NoiseBand.Kind.Low,
            "hp" => NoiseBand.Kind.High,
            var other => throw o.Error($"unknown filter \"{other}\""),
        };
    }

    protected override double Frequency => frequency.First;

    protected override void Play(Copy copy, Stereo output)
    {
        float[] shape = DrawShape(strength), sound = new float[shape.Length];
        for (int side = 0; side < (wide ? 2 : 1); side++)
        {
            // Draw overwrites every sample, so both sides can share one buffer.
            Draw(sound, shape, copy.Pitch, new Dice(Dice.Seed(copy.Seed, side)));
            // Wide noise sits at -.8 and .8 and takes neither pan nor the place of the copy.
            output.Place(sound, copy.FirstSample, wide ? 1.6 * side - .8 : pan + copy.Place, copy.Gain);
        }
    }

    private void Draw(float[] sound, float[] shape, double pitch, Dice dice)
    {
        var band = new NoiseBand(kind, frequency.First, q);
        var wander = new Wander(flutter[0], dice);
        for (int i = 0; i < sound.Length; i += Stereo.Step)
        {
            double f = frequency.PitchAt((double)i / sound.Length) * pitch;
            band.Set(flutter[0] > 0 ? f * Maths.Exp2(flutter[1] * wander.Next()) : f, q);
            // Stays within the buffer because DrawShape rounds its length to whole steps.
            for (int j = i; j < i + Stereo.Step; j++)
                sound[j] = (float)band.Next(ref dice) * shape[j];
        }
    }

    /// <summary>A value that strolls between -1 and 1, some times a second to somewhere new.</summary>
    private struct Wander(double perSecond, Dice dice)
    {
        /// <summary>
        /// Starting at 1 makes the first call choose a target at once, so the walk sets out from 0.
        /// </summary>
        private double from, to, share = 1;

        public double Next()
        {
            share += perSecond * Stereo.Step / Stereo.Rate;
            if (share >= 1)
                (from, to, share) = (to, dice.Either(), 0);
            return from + (to - from) * Maths.Smooth(share);
        }
    }
}
