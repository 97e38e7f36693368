namespace ContentTool.Sounds;

/// <summary>
/// What a track plays in a section, bar by bar. A bar is divided evenly by its number of words; <c>-</c> holds the note before,
/// <c>.</c> is a rest. Patterns shorter than the section repeat.
/// </summary>
internal sealed class Pattern
{
    private readonly string[][] bars;

    public Pattern(IReadOnlyList<string> words, bool strokes)
    {
        var read = new List<List<string>> { new() };
        foreach (string word in words)
        {
            if (word == "|")
                read.Add([]);
            else if (strokes)
                read[^1].AddRange(word.Select(x => x.ToString()));
            else
                read[^1].Add(word);
        }

        bars = [.. read.Select(x => x.ToArray())];
    }

    public int Bars => bars.Length;

    /// <summary>The words that sound: their beat within the section and how many beats they last.</summary>
    public IEnumerable<(string Word, double Beat, double Length)> Read(int sectionBars, double beatsPerBar)
    {
        var found = new List<(string Word, double Beat, double Length)>();
        for (int bar = 0; bar < sectionBars; bar++)
        {
            string[] words = bars[bar % bars.Length];
            double length = beatsPerBar / words.Length;
            bool sounds = found.Count > 0 && words[0] == "-" && bars[(bar + bars.Length - 1) % bars.Length][^1] != ".";
            for (int i = 0; i < words.Length; i++)
            {
                if (words[i] == "-")
                {
                    if (sounds)
                        found[^1] = found[^1] with { Length = found[^1].Length + length };
                    continue;
                }

                sounds = words[i] != ".";
                if (sounds)
                    found.Add((words[i], bar * beatsPerBar + i * length, length));
            }
        }

        return found;
    }
}
