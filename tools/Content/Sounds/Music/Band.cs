namespace ContentTool.Sounds;

/// <summary>Plays a piece: tracks one after another, each brought to its loudness beside the lead, then the room, the loop and the finish.</summary>
internal static class Band
{
    /// <summary>Music starts so late in the buffer that notes may come early.</summary>
    private const double Before = .25;

    private const double LeadLoudness = -20;

    public static Stereo Play(Definition definition, SoundBook book)
    {
        var o = definition.Head.Options;
        var piece = new Piece(definition, book);
        if (Rub.Find(piece).FirstOrDefault() is { } rub)
            throw new InvalidDataException(rub);
        bool loop = o.Whole("loop", 1) != 0;
        double room = o.Number("room", 2), tail = o.Number("tail", Math.Max(5, 1.6 * room)), dark = o.Number("dark", 0);
        int before = (int)(Before * Stereo.Rate), length = (int)Math.Round(piece.Beat.Seconds * Stereo.Rate);
        int all = before + length + (int)(tail * Stereo.Rate);
        Stereo track = new(all), mix = new(all), echo = new(all), reverb = new(all);
        int number = 0;
        foreach (var part in piece.Tracks)
        {
            track.Clear();
            part.Instrument.Play([.. part.Notes.Select(x => x with { Start = x.Start + Before })], track, Dice.Seed(Dice.Seed(definition.Name), number++));
            foreach (var filter in part.Filters)
                filter.Apply(track);
            double gain = Maths.Gain(LeadLoudness + part.Loudness - Loudness.Whole(track));
            mix.Add(track, gain);
            echo.Add(track, gain * part.Echo);
            reverb.Add(track, gain * part.Reverb);
        }

        Echo.Add(echo, mix, o.Number("echobeats", .75) * piece.Beat.Length);
        new Reverb(room, o.Number("size", 1), o.Number("damp", 5200), o.Number("pre", 18), 160).Add(reverb, mix);
        var sound = loop ? Fold(mix, before, length) : mix.Cut(before - Stereo.Rate / 50, all - before + Stereo.Rate / 50);
        double loudness = o.Number("lufs", -20);
        o.CheckAllRead();
        Finish(sound, loudness, dark, loop);
        return sound;
    }

    /// <summary>Lays what rings on after the end over the beginning, so that nothing has to be hidden at the seam.</summary>
    private static Stereo Fold(Stereo mix, int before, int length)
    {
        var sound = new Stereo(length);
        for (int start = before - length; start < mix.Length; start += length)
        {
            Stereo.Add(sound.Left, mix.Left.AsSpan(Math.Max(0, start)), Math.Max(0, -start), 1);
            Stereo.Add(sound.Right, mix.Right.AsSpan(Math.Max(0, start)), Math.Max(0, -start), 1);
        }

        return sound;
    }

    private static void Finish(Stereo sound, double loudness, double dark, bool loop)
    {
        Balance.Apply(sound, dark, loop ? Stereo.Rate : 0);
        Glue.Apply(sound, loop);
        // The limiter takes a little of the loudness away again.
        for (int round = 0; round < 2; round++)
        {
            sound.Scale(Maths.Gain(loudness - Loudness.Whole(sound)));
            Limiter.Apply(sound, -1.5, loop);
        }

        if (!loop)
            Ending.Fade(sound);
    }
}
