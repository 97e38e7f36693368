namespace SceneEngine;

/// <summary>The layers objects lie on. Cameras and rays take them as a mask, see <see cref="Mask"/>.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int TransparentFX = 1;

    /// <summary>What the interface's camera draws.</summary>
    public const int UI = 5;
    public const int Highlite = 8;
    public const int HighliteFX = 9;

    /// <summary>What a wand's beam and bombs can meet.</summary>
    public const int Target = 10;

    /// <summary>The surroundings of a scene: an arena's scenery, or the town.</summary>
    public const int Arena = 11;

    /// <summary>What a photo shows besides the surroundings.</summary>
    public const int AR = 12;

    public const int Everything = ~0;

    private static readonly Dictionary<string, int> ByName = new(StringComparer.Ordinal)
    {
        [nameof(Default)] = Default,
        [nameof(TransparentFX)] = TransparentFX,
        [nameof(UI)] = UI,
        [nameof(Highlite)] = Highlite,
        [nameof(HighliteFX)] = HighliteFX,
        [nameof(Target)] = Target,
        [nameof(Arena)] = Arena,
        [nameof(AR)] = AR,
    };

    /// <summary>The mask that holds the given layers.</summary>
    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    /// <summary>The number of a layer written by name in a template.</summary>
    public static int Named(string name) => ByName.TryGetValue(name, out int layer)
        ? layer
        : throw new ArgumentException($"no layer '{name}'; there are {string.Join(", ", ByName.Keys)}");
}
