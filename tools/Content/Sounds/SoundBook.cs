using System.Text;

namespace ContentTool.Sounds;

/// <summary>Everything the sound files define, by kind and name.</summary>
internal sealed class SoundBook
{
    private readonly Dictionary<(string Kind, string Name), Definition> definitions = [];

    public SoundBook(IEnumerable<Definition> all)
    {
        foreach (var definition in all)
        {
            if (!definitions.TryAdd((definition.Kind, definition.Name), definition))
                throw definition.Head.Options.Error($"{definition.Kind} {definition.Name} stands there twice");
        }

        Sounds =
        [
            .. definitions.Values.Where(x => x.Kind is "piece" or "sound"),
            .. definitions.Values.Where(x => x.Kind == "creature").SelectMany(x => CreatureVoice.Write(x, this)),
        ];
    }

    /// <summary>What becomes a file of the game.</summary>
    public IReadOnlyList<Definition> Sounds { get; }

    public static SoundBook Read(string folder) =>
        new(Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
            .SelectMany(x => Definition.ReadAll(File.ReadAllText(x), Path.GetFileName(x))));

    public Definition Find(string kind, string name, Options asker) =>
        definitions.GetValueOrDefault((kind, name)) ?? throw asker.Error($"no {kind} is called \"{name}\"");

    /// <summary>The options of the instrument in <c>i=</c>, with those of the line that plays it laid over them.</summary>
    public Options InstrumentOptions(Options line) =>
        definitions.ContainsKey(("drum", line.Text("i"))) ? line : Find("instrument", line.Text("i"), line).Head.Options.With(line);

    public string ModelOf(Options line) => Find("instrument", line.Text("i"), line).Head.Words[2];

    public Instrument CreateInstrument(Options o, ulong seed) => definitions.GetValueOrDefault(("drum", o.Text("i"))) is { } drum
        ? new DrumKit(o, new Effect(drum, this), seed)
        : Instrument.Create(ModelOf(o), o);

    /// <summary>All text that a definition's sound depends on: its own, and that of the instruments it uses.</summary>
    public string TextOf(Definition definition)
    {
        var text = new StringBuilder(definition.Text);
        foreach (string name in definition.Lines.Where(x => x.Options.Has("i")).Select(x => x.Options.Text("i")).Distinct())
        {
            if ((definitions.GetValueOrDefault(("drum", name)) ?? definitions.GetValueOrDefault(("instrument", name))) is { } player)
                text.Append('\n').Append(TextOf(player));
        }

        return text.ToString();
    }
}
