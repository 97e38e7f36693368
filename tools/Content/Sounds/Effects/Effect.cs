/*
 * Builds a sound from its definition: every line becomes a layer, the layers play into one long
 * buffer, and the mix is then driven, high-passed, given reverb and trimmed. Play(take) returns
 * that mix at whatever level it has, which is what DrumKit collects. Play() starts from a seed
 * made of the name, closes a loop into a ring and then brings the sound to its target loudness.
 */
namespace ContentTool.Sounds;

/// <summary>A sound of layers, a little dirt and some room.</summary>
internal sealed class Effect
{
    /// <summary>
    /// In samples. A closed loop comes out shorter by this much, and Close needs at least twice as
    /// many samples to work on, which is one second.
    /// </summary>
    private const int Overlap = Stereo.Rate / 2;
    private const double Longest = 16, LowestHeard = 30;

    private readonly List<Layer> layers;
    private readonly double drive, room, send;
    private readonly ulong seed;

    public Effect(Definition definition, SoundBook book)
    {
        var o = definition.Head.Options;
        layers = [.. definition.Lines.Select(x => Layer.Read(x, book))];
        Loops = o.Flag("loop");
        Target = o.Number("lu", -18);
        drive = o.Number("drive", 0);
        room = o.Number("room", .9);
        send = o.Number("rev", Loops || definition.Kind == "drum" ? 0 : .12);
        // An option has to be read above this call to count as known.
        o.CheckAllRead();
        seed = Dice.Seed(definition.Name);
    }

    public bool Loops { get; }

    /// <summary>The loudness: of a loop as a whole, of anything else in its loudest tenth of a second.</summary>
    public double Target { get; }

    /// <summary>The finished sound at its loudness.</summary>
    public Stereo Play()
    {
        var sound = Play(seed);
        if (Loops)
            sound = Close(sound);
        // Limiting changes the loudness that was just set, so a second round measures and corrects
        // again. The limiter comes last, so its ceiling holds even if the loudness ends slightly
        // off.
        for (int round = 0; round < 2; round++)
        {
            sound.Scale(Maths.Gain(Target - (Loops ? Loudness.Whole(sound) : Loudness.Loudest(sound))));
            Limiter.Apply(sound, -1.5, Loops);
        }

        return sound;
    }

    /// <summary>One take as it comes, without silence around it.</summary>
    public Stereo Play(ulong take)
    {
        var sound = new Stereo((int)(Longest * Stereo.Rate));
        // The seed hangs on the position of the layer, so a line inserted above others changes
        // their random choices.
        for (int i = 0; i < layers.Count; i++)
            layers[i].Play(sound, Dice.Seed(take, i));
        if (drive > 0)
            Drive(sound);
        Equalizer.HighPass(LowestHeard, .7).Apply(sound);
        // A loop leaves without fade or reverb, as Close needs its end at full level to blend over
        // the beginning.
        if (Loops)
            return Ending.Trim(sound, fade: false);
        if (send > 0)
        {
            // The reverb gets time to ring out: with a room of .9 the cut comes 1.08 seconds after
            // the sound ends, or at the end of the buffer.
            int end = Math.Min(sound.Length, Ending.Find(sound) + (int)(1.2 * room * Stereo.Rate));
            sound = sound.Cut(0, end);
            var dry = sound.Cut(0, end);
            dry.Scale(send);
            new Reverb(room, .45 + .2 * room, 6500, 8, 220).Add(dry, sound);
        }

        return Ending.Trim(sound, fade: true);
    }

    /// <summary>Lays the last half second over the first, so that the end runs into the beginning.</summary>
    private static Stereo Close(Stereo sound)
    {
        var loop = sound.Cut(0, sound.Length - Overlap);
        for (int i = 0; i < Overlap; i++)
        {
            // Runs over a quarter turn, so the squares of rise and fall add up to 1 and the power
            // stays even. At i = 0 the fall is nearly 1: the loop begins with the sample that
            // followed its last one.
            double turns = (i + .5) / Overlap / 4;
            float rise = (float)Maths.Sin(turns), fall = (float)Maths.Cos(turns);
            loop.Left[i] = loop.Left[i] * rise + sound.Left[loop.Length + i] * fall;
            loop.Right[i] = loop.Right[i] * rise + sound.Right[loop.Length + i] * fall;
        }

        return loop;
    }

    private void Drive(Stereo sound)
    {
        // Dividing by the peak makes the distortion depend on the option alone, not on how loud
        // the layers happen to be.
        double peak = Math.Max(sound.Left.Max(Math.Abs), sound.Right.Max(Math.Abs)), gain = Maths.Gain(drive) / peak;
        int end = Ending.Find(sound);
        foreach (float[] channel in new[] { sound.Left, sound.Right })
        {
            for (int i = 0; i < end; i++)
                channel[i] = (float)Maths.Tanh(channel[i] * gain);
        }
    }
}
