namespace ContentTool.Sounds;

/// <summary>One part of a piece: who plays it, how loud it stands beside the lead, and how much of it goes into the room.</summary>
internal sealed class Track
{
    public Track(Options own, SoundBook book, ulong seed)
    {
        var o = book.InstrumentOptions(own);
        Instrument = book.CreateInstrument(o, seed);
        Line = own.Place;
        Loudness = o.Number("g", 0);
        Reverb = o.Number("rev", 0);
        Echo = o.Number("echo", 0);
        Octave = o.Whole("oct", 0);
        Gate = o.Number("gate", 1);
        Human = o.Number("human", -1) / 1000;
        Voicing = new Voicing(o.Whole("n", 4), o.Whole("lo", 50), o.Whole("hi", 72));
        Filters = [.. Equalizer.Read(o.Text("eq", ""), o)];
        o.CheckAllRead();
    }

    public Instrument Instrument { get; }

    /// <summary>Where the track is written, for messages.</summary>
    public string Line { get; }

    public double Loudness { get; }

    public double Reverb { get; }

    public double Echo { get; }

    public int Octave { get; }

    public double Gate { get; }

    /// <summary>How many seconds a note may come early or late; below 0 the piece decides.</summary>
    public double Human { get; }

    public Voicing Voicing { get; }

    public IReadOnlyList<Equalizer> Filters { get; }

    public List<Note> Notes { get; } = [];
}
