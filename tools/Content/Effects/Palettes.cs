using System.Xml.Linq;

namespace ContentTool.Effects;

/// <summary>
/// The colours of effects. By day pure light turns white at once, so each has a dark tone that keeps its shape readable.
/// </summary>
internal static class Palettes
{
    private static readonly Dictionary<string, (string Dark, string Main, string Light)> All = new(StringComparer.Ordinal)
    {
        ["Air"] = ("#1aa5b8", "#6ff2e0", "#eafffb"),
        ["Water"] = ("#1c55e8", "#4fb4ff", "#e2f6ff"),
        ["Fire"] = ("#e8320c", "#ff9a2a", "#fff3b0"),
        ["Magic"] = ("#7a2ce0", "#c784ff", "#f8e6ff"),
        ["Gold"] = ("#f08a14", "#ffd34a", "#fffbe0"),
        ["Ice"] = ("#3a8ae8", "#9fe4ff", "#ffffff"),
        ["Life"] = ("#1fa84a", "#8cf06a", "#f4ffd8"),
        ["Foe"] = ("#b0103c", "#ff4a3c", "#ffe2b0"),
        ["Poison"] = ("#6a2a9a", "#b0e048", "#efffb0"),
    };

    /// <summary>A copy with the palette's colours in place of their names.</summary>
    public static XElement Paint(XElement effect, string palette)
    {
        if (!All.TryGetValue(palette, out var tones))
            throw new InvalidDataException($"there is no palette '{palette}'; there are {string.Join(", ", All.Keys)}");
        var painted = new XElement(effect);
        foreach (var attribute in painted.DescendantsAndSelf().Attributes().Where(x =>
            x.Name.LocalName.Contains("olor", StringComparison.Ordinal)))
        {
            attribute.Value = string.Join(';', attribute.Value.Split(';').Select(x => x switch
            {
                "dark" => tones.Dark,
                "main" => tones.Main,
                "light" => tones.Light,
                _ => x,
            }));
        }

        return painted;
    }
}
