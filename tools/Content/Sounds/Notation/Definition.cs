/*
 * Cuts the text of a sound file into definitions. ReadAll gathers a line at the margin with the
 * indented or empty lines below it, and DefinitionLine.Read splits each into words and options.
 * Definitions are made one at a time as the caller asks, so an error shows only when its
 * definition is reached.
 */
namespace ContentTool.Sounds;

/// <summary>One line of a definition: its words in order, and its options.</summary>
internal sealed record DefinitionLine(IReadOnlyList<string> Words, Options Options)
{
    public static DefinitionLine Read(string text, string place)
    {
        string[] all = text.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries);
        var options = new Dictionary<string, string>(StringComparer.Ordinal);
        foreach (string word in all.Where(x => x.Contains('=')))
        {
            // The first sign divides name and value, so a=b=c gives a the value b=c.
            int sign = word.IndexOf('=');
            if (!options.TryAdd(word[..sign], word[(sign + 1)..]))
                throw new InvalidDataException($"{place}: \"{word[..sign]}=\" stands there twice");
        }

        return new DefinitionLine([.. all.Where(x => !x.Contains('=') && x != ";")], new Options(options, place));
    }
}

/// <summary>A named thing of the sound files: a line at the margin, and the indented lines below it.</summary>
internal sealed record Definition(string Kind, string Name, string Text, DefinitionLine Head, IReadOnlyList<DefinitionLine> Lines)
{
    public static IEnumerable<Definition> ReadAll(string text, string file)
    {
        // Comments and blanks at the end go, a carriage return among them. Lines left empty stay
        // in the array, so that the index still gives the right line number for messages.
        string[] lines = [.. text.Split('\n').Select(x => x.Split("//")[0].TrimEnd())];
        for (int i = 0; i < lines.Length;)
        {
            int first = i++;
            if (lines[first].Length == 0)
                continue;
            // Only reached before the first definition, since the loop below takes in all indented
            // lines that follow one.
            if (char.IsWhiteSpace(lines[first][0]))
                throw new InvalidDataException($"{file}:{first + 1}: an indented line belongs to nothing");
            while (i < lines.Length && (lines[i].Length == 0 || char.IsWhiteSpace(lines[i][0])))
                i++;

            var read = Enumerable.Range(first, i - first).Where(x => lines[x].Length > 0)
                .Select(x => DefinitionLine.Read(lines[x], $"{file}:{x + 1}")).ToList();
            if (read[0].Words.Count < 2)
                throw read[0].Options.Error("a definition begins with its kind and its name");
            // The text leaves out comments and empty lines. SoundStep uses it, through TextOf, in
            // the key for kept sounds, so changing a comment alone leaves that key as it was.
            yield return new Definition(read[0].Words[0], read[0].Words[1], string.Join('\n', lines[first..i].Where(x => x.Length > 0)), read[0], read[1..]);
        }
    }
}
