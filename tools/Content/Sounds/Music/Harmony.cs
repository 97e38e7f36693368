namespace ContentTool.Sounds;

/// <summary>The chords of a section, a line of bars. A bar is divided evenly by its chords.</summary>
internal sealed class Harmony
{
    private readonly double perBar;

    public Harmony(IEnumerable<string> words, double beatsPerBar, Options options)
    {
        perBar = beatsPerBar;
        var bars = new List<List<Chord>> { new() };
        foreach (string word in words)
        {
            if (word == "|")
                bars.Add([]);
            else
                bars[^1].Add(Chord.Read(word, options));
        }

        Bars = bars.Count;
        Changes = [.. bars.SelectMany((bar, i) => bar.Select((chord, j) => ((i + (double)j / bar.Count) * perBar, chord)))];
    }

    public int Bars { get; }

    public double Beats => Bars * perBar;

    /// <summary>Each chord with the beat on which it begins.</summary>
    public IReadOnlyList<(double Beat, Chord Chord)> Changes { get; }

    /// <summary>The number of the chord that sounds on a beat.</summary>
    public int At(double beat)
    {
        int i = 0;
        while (i + 1 < Changes.Count && Changes[i + 1].Beat <= beat + 1e-9)
            i++;
        return i;
    }

    /// <summary>The keys of every chord, each led from the one before it.</summary>
    public int[][] Place(Voicing voicing)
    {
        int[][] placed = new int[Changes.Count][];
        for (int i = 0; i < placed.Length; i++)
            placed[i] = voicing.Find(Changes[i].Chord, i == 0 ? null : placed[i - 1]);
        return placed;
    }
}
