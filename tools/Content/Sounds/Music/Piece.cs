/*
 * Turns the lines of a piece into notes while it is being constructed. Read goes through the lines
 * once, fills the tracks, tunes and passages, and returns the passages in the order of the form.
 * Only then are the bars known that Beat is made from, and Write needs Beat. Write runs for each
 * part of each passage in the form and hands the shared track to a PartWriter, while start moves
 * on by the beats of the passage.
 */
namespace ContentTool.Sounds;

/// <summary>A piece of music, from its score to its tracks full of notes.</summary>
internal sealed class Piece
{
    private readonly Scale scale;
    private readonly double human;
    private readonly Dictionary<string, Track> tracks = new(StringComparer.Ordinal);
    private readonly Dictionary<string, IReadOnlyList<string>> tunes = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Passage> passages = new(StringComparer.Ordinal);
    private readonly ulong seed;

    public Piece(Definition definition, SoundBook book)
    {
        var o = definition.Head.Options;
        seed = Dice.Seed(definition.Name);
        scale = new Scale(o.Text("key", "C"), o.Text("scale", "major"), o);
        // Written in milliseconds and kept in seconds: the default 6 becomes .006.
        human = o.Number("human", 6) / 1000;
        var form = Read(definition, book, o.Number("beats", 4));
        Beat = new Beat(o, form.Sum(x => x.Harmony.Bars));
        double start = 0;
        foreach (var passage in form)
        {
            foreach (var part in passage.Parts)
                Write(part, passage.Harmony, start);
            start += passage.Harmony.Beats;
        }

        // This can only be asked once the whole form is written: a track whose parts stand in
        // sections that the form leaves out has no notes either.
        if (tracks.Values.FirstOrDefault(x => x.Notes.Count == 0) is { } silent)
            throw new InvalidDataException($"{silent.Line}: this track never plays");
    }

    public Beat Beat { get; }

    public IReadOnlyCollection<Track> Tracks => tracks.Values;

    /// <summary>
    /// Tracks must stand above the parts that name them, and sections above the form, because both
    /// are looked up at once. Tunes may stand anywhere, since Write looks them up later.
    /// </summary>
    private List<Passage> Read(Definition definition, SoundBook book, double beatsPerBar)
    {
        Passage? passage = null;
        List<Passage> form = [];
        foreach (var line in definition.Lines)
        {
            var words = line.Words;
            if (words.Count > 1 && words[0] == "track")
            {
                // The count is taken before the track is added: 0 for the first, 1 for the second.
                // A track put in between therefore shifts the seeds of those after it.
                tracks.Add(words[1], new Track(line.Options, book, Dice.Seed(seed, tracks.Count)));
            }
            else if (words.Count > 1 && words[0] == "tune")
            {
                tunes.Add(words[1], [.. words.Skip(2)]);
            }
            else if (words.Count > 3 && words[0] == "section")
            {
                // The third word is passed over. Part lines that follow go to this passage until
                // the next section begins.
                passage = new Passage(new Harmony(words.Skip(3), beatsPerBar, line.Options), []);
                passages.Add(words[1], passage);
            }
            else if (words[0] == "form")
            {
                form.AddRange(words.Skip(1).Select(x => passages.GetValueOrDefault(x) ?? throw line.Options.Error($"no section is called \"{x}\"")));
            }
            else if (words.Count > 1 && passage != null && tracks.ContainsKey(words[0]))
            {
                passage.Parts.Add(line);
            }
            else
            {
                throw line.Options.Error($"\"{words[0]}\" is neither a track of this piece nor part of a score");
            }
        }

        return form.Count > 0 ? form : throw definition.Head.Options.Error("the piece has no form");
    }

    private void Write(DefinitionLine line, Harmony harmony, double start)
    {
        var track = tracks[line.Words[0]];
        var o = line.Options;
        var words = line.Words.Skip(2).ToList();
        if (words.Count == 1 && words[0][0] == '@')
            words = [.. tunes.GetValueOrDefault(words[0][1..]) ?? throw o.Error($"no tune is called \"{words[0]}\"")];
        // With start 16 and 10 notes already on the track, the number is 16 * 31 + 10 = 506, so a
        // section that returns later gets another one.
        var player = new PartWriter(track, Beat, start, harmony.Beats, human, o, Dice.Seed(seed, (int)start * 31 + track.Notes.Count));
        string kind = line.Words[1];
        if (kind == "pad")
        {
            player.AddPad(harmony);
            return;
        }

        var pattern = new Pattern(words, strokes: kind == "hit");
        // Only a melody must have exactly as many bars as its section.
        if (kind == "mel" && pattern.Bars != harmony.Bars)
            throw o.Error($"the melody has {pattern.Bars} bars, its section {harmony.Bars}");
        int[][] placed = kind == "arp" ? harmony.Place(track.Voicing) : [];
        foreach (var (word, beat, length) in pattern.Read(harmony.Bars, Beat.PerBar))
        {
            int chord = harmony.At(beat);
            switch (kind)
            {
                case "mel":
                    foreach (string step in word.Split('+'))
                        player.Add(beat, length, scale.KeyOf(step));
                    break;
                case "arp":
                    // Numbers beyond the chord go on an octave higher.
                    int voice = (int)o.ToNumber(word), voices = placed[chord].Length;
                    // With 4 voices, 5 gives the second key (5 % 4 = 1), raised by 12 (5 / 4 = 1).
                    player.Add(beat, length, placed[chord][voice % voices] + 12 * (voice / voices));
                    break;
                case "bass":
                    player.Add(beat, length, harmony.Changes[chord].Chord.BassKey(word, o));
                    break;
                case "hit":
                    player.Add(beat, length, 60, word switch
                    {
                        "X" => 1,
                        "x" => .75,
                        "o" => .5,
                        _ => throw o.Error($"\"{word}\" is no stroke"),
                    });
                    break;
                default:
                    throw o.Error($"nobody can play \"{kind}\"");
            }
        }
    }

    /// <summary>
    /// A form that names a section twice holds the same Passage twice, and its parts are written
    /// again from the later start.
    /// </summary>
    private sealed record Passage(Harmony Harmony, List<DefinitionLine> Parts);
}
