/*
 * Turns chord symbols into tones and finds keys for the bass. Read lets ReadNote take the root,
 * looks up what follows it as the kind, and takes the bass from behind the slash or else from the
 * root. BassKey relies on the order in which Read leaves the tones.
 */
namespace ContentTool.Sounds;

/// <summary>A chord as it is written over a bar: <c>F#m7</c>, <c>D/F#</c>. Tones count from C, 0 to 11.</summary>
internal sealed record Chord(IReadOnlyList<int> Tones, int Bass)
{
    private const int LowestBass = 38;

    /// <summary>
    /// Semitones above the root. A new kind must keep its fifth at index 2, where BassKey looks for
    /// it.
    /// </summary>
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["add9"] = [0, 4, 7, 2],
        ["m9"] = [0, 3, 7, 10, 2],
        ["sus4"] = [0, 5, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["6"] = [0, 4, 7, 9],
    };

    public static Chord Read(string text, Options options)
    {
        string[] parts = text.Split('/');
        (int root, int length) = ReadNote(parts[0], options);
        int[] kind = Kinds.GetValueOrDefault(parts[0][length..]) ?? throw options.Error($"unknown chord \"{text}\"");
        return new Chord([.. kind.Select(x => (root + x) % 12)], parts.Length > 1 ? ReadNote(parts[1], options).Note : root);
    }

    /// <summary>A tone for the bass: <c>0</c> the lowest, <c>1</c> the fifth, <c>2</c> the octave, <c>3</c> the third.</summary>
    public int BassKey(string word, Options options)
    {
        // Puts the bass between 38 and 49: D (2) gives 38, C (0) gives 38 + 10 = 48.
        int root = LowestBass + (Bass - LowestBass % 12 + 12) % 12;
        return word switch
        {
            "0" => root,
            "1" => Above(Bass == Tones[0] ? Tones[2] : Tones[0]),
            "2" => root + 12,
            "3" => Above(Tones[1]),
            _ => throw options.Error($"\"{word}\" is no tone of the bass"),
        };

        int Above(int tone) => root + (tone - Bass + 12) % 12;
    }

    public static (int Note, int Length) ReadNote(string text, Options options)
    {
        // The index of a letter is its semitone, D 2 and F 5. The blanks keep room for the black
        // keys, so a blank as text must be refused.
        int note = text.Length == 0 ? -1 : "C D EF G A B".IndexOf(text[0]);
        if (note < 0 || text[0] == ' ')
            throw options.Error($"\"{text}\" begins with no note");
        // A flat adds 11 instead of taking 1 away, so that Cb becomes 11 and not -1.
        return text.Length > 1 && text[1] is '#' or 'b' ? ((note + (text[1] == '#' ? 1 : 11)) % 12, 2) : (note, 1);
    }
}
