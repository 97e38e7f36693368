namespace ContentTool.Sounds;

/// <summary>Something that plays notes into a buffer. Its options may be overruled by the track that uses it.</summary>
internal abstract class Instrument(Options options)
{
    private readonly double pan = options.Number("pan", 0), spread = options.Number("spread", 0);

    public static Instrument Create(string model, Options options) => model switch
    {
        "pluck" => new Pluck(options),
        "struck" => new Struck(options),
        "section" => new Section(options),
        "lead" => new Lead(options),
        _ => throw options.Error($"unknown kind of instrument \"{model}\""),
    };

    public abstract void Play(IReadOnlyList<Note> notes, Stereo output, ulong seed);

    /// <summary>Half the strength sounds about 8 decibels softer.</summary>
    protected static double Force(double strength) => Maths.Pow(strength, 1.4);

    /// <summary>Low strings and bars lie on the left, high ones on the right.</summary>
    protected double PlaceOf(Note note) => pan + note.Place + spread * (note.Key - 66) / 24;
}
