namespace ContentTool.Sounds;

/// <summary>Melodies are written in steps of a scale, so that another scale changes the mood of the same tune.</summary>
internal sealed class Scale
{
    private static readonly Dictionary<string, int[]> Kinds = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
    };

    private readonly int[] steps;
    private readonly int home;
    private readonly Options options;

    public Scale(string key, string kind, Options options)
    {
        this.options = options;
        steps = Kinds.GetValueOrDefault(kind) ?? throw options.Error($"unknown scale \"{kind}\"");
        (home, int length) = Chord.ReadNote(key, options);
        if (length != key.Length)
            throw options.Error($"unknown key \"{key}\"");
    }

    /// <summary>The key of the keyboard for a step: <c>1</c> to <c>7</c>, with <c>'</c> an octave up, <c>,</c> one down, <c>b</c> or <c>#</c> before it.</summary>
    public int KeyOf(string step)
    {
        int shift = 0, i = 0;
        if (step[0] is 'b' or '#')
            shift = step[i++] == 'b' ? -1 : 1;
        if (i >= step.Length || step[i] is < '1' or > '7')
            throw options.Error($"\"{step}\" is no step of a scale");
        int key = 60 + home + steps[step[i++] - '1'] + shift;
        for (; i < step.Length; i++)
        {
            key += step[i] switch
            {
                '\'' => 12,
                ',' => -12,
                _ => throw options.Error($"\"{step}\" is no step of a scale"),
            };
        }

        return key;
    }
}
