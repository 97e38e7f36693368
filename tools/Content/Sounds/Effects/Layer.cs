namespace ContentTool.Sounds;

/// <summary>
/// One layer of an effect. It may sound several times, spread over some seconds and varied in pitch, loudness and place: that is how
/// bubbles, sparks and coins are made.
/// </summary>
internal abstract class Layer
{
    /// <summary>D E G A B fit every piece of music, whatever is playing.</summary>
    private static readonly int[] GoodNotes = [2, 4, 7, 9, 11];

    private readonly int copies;
    private readonly double start, over, ease, gain, swell, pitchSpread, gainSpread, placeSpread, rise;
    private readonly bool even, snap;

    protected Layer(Options o)
    {
        start = o.Number("t", 0);
        Attack = o.Number("a", .002);
        Hold = o.Number("h", 0);
        Decay = o.Number("d", .1);
        gain = o.Number("g", 0);
        copies = o.Whole("n", 1);
        over = o.Number("over", 0);
        ease = o.Number("ease", 1);
        even = o.Flag("reg");
        pitchSpread = o.Number("fv", 0);
        gainSpread = o.Number("gv", 0);
        placeSpread = o.Number("pv", 0);
        rise = o.Number("rise", 0);
        snap = o.Flag("snap");
        swell = o.Number("swell", 0);
    }

    /// <summary>The pitch from which copies vary; 0 for what has none.</summary>
    protected abstract double Frequency { get; }

    protected double Attack { get; }

    protected double Hold { get; }

    protected double Decay { get; }

    public static Layer Read(DefinitionLine line, SoundBook book)
    {
        var o = line.Options;
        Layer layer = line.Words[0] switch
        {
            "osc" => new Tone(o),
            "noise" => new Noise(o),
            "voice" => new Throat(o),
            "mode" => new Stroke(o = book.InstrumentOptions(o)),
            "play" => new Phrase(o = book.InstrumentOptions(o), book.ModelOf(o)),
            _ => throw o.Error($"unknown layer \"{line.Words[0]}\""),
        };
        o.CheckAllRead();
        return layer;
    }

    public void Play(Stereo output, ulong seed)
    {
        var dice = new Dice(seed);
        for (int i = 0; i < copies; i++)
        {
            double share = copies == 1 ? 0 : (double)i / (copies - 1);
            double when = even || copies == 1 ? share : Maths.Pow((i + dice.Unit()) / copies, ease);
            double pitch = Maths.Exp2((pitchSpread * dice.Either() + rise * share) / 12);
            if (snap)
                pitch = Snap(Frequency * pitch) / Frequency;
            double level = Maths.Gain(gain + gainSpread * dice.Either() / 2 + swell * share);
            Play(new Copy(start + over * when, pitch, level, placeSpread * dice.Either(), Dice.Seed(seed, i)), output);
        }
    }

    protected abstract void Play(Copy copy, Stereo output);

    /// <summary>Fills in how loud each sample is: a soft start, a hold, and a fading away.</summary>
    protected float[] DrawShape(Curve strength)
    {
        double seconds = Attack + Hold + Decay;
        float[] shape = new float[(int)(seconds * Stereo.Rate / Stereo.Step + 1) * Stereo.Step];
        double fade = Maths.Exp2(-9.965784284662087 / (Decay * Stereo.Rate)), fading = 1, level = 0, slope = 0;
        for (int i = 0; i < shape.Length; i++)
        {
            if (i % Stereo.Step == 0)
            {
                level = strength.At(i / (seconds * Stereo.Rate));
                slope = (strength.At((i + Stereo.Step) / (seconds * Stereo.Rate)) - level) / Stereo.Step;
            }

            double now = (double)i / Stereo.Rate;
            double part = now < Attack ? Maths.Smooth(now / Attack) : now < Attack + Hold ? 1 : Math.Max(0, (fading *= fade) - .001) / .999;
            shape[i] = (float)(part * level);
            level += slope;
        }

        return shape;
    }

    private static double Snap(double frequency)
    {
        double key = Maths.Key(frequency), octave = Math.Floor(key / 12);
        return Maths.Frequency(12 * octave + GoodNotes.Append(GoodNotes[0] + 12).MinBy(x => Math.Abs(x + 12 * octave - key)));
    }

    /// <summary>One sounding of a layer: start in seconds, factors for pitch and loudness, place from left to right.</summary>
    protected readonly record struct Copy(double Start, double Pitch, double Gain, double Place, ulong Seed)
    {
        public int FirstSample => (int)(Start * Stereo.Rate);
    }
}
