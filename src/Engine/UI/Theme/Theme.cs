using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// How the interface looks: every colour, text style, surface and icon by its name. Templates name them and say nothing about looks
/// themselves. Written in <c>content/interface/Theme.xml</c>; <see cref="ThemeReader"/> tells how.
/// </summary>
public sealed class Theme : IAsset
{
    /// <summary>The resource that holds the game's theme.</summary>
    public const string ResourceName = "Interface/Theme";

    private TextStyle? plain;

    public Dictionary<string, SKColor> Colors { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, FontFace> Faces { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, TextStyle> Texts { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, Skin> Skins { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, Icon> Icons { get; } = new(StringComparer.Ordinal);

    /// <summary>A text without any style.</summary>
    internal TextStyle Plain => plain ??= new TextStyle(Faces.Values.FirstOrDefault() ?? FontFace.Plain);

    /// <summary>False for a game without a theme, where any name is as good as another.</summary>
    internal bool IsStrict => Skins.Count > 0;

    /// <summary>The usual style for a name that the theme doesn't know.</summary>
    public TextStyle FindText(string name) => Texts.GetValueOrDefault(name) ?? Texts.GetValueOrDefault(TextStyle.Default) ?? Plain;

    /// <summary>
    /// "#rgb", "#rrggbb", "#rrggbbaa" or a colour's name, then any number of changes: <c>/60</c> per cent of its opacity,
    /// <c>+20</c> per cent lighter, <c>-20</c> darker.
    /// </summary>
    public SKColor ParseColor(string text)
    {
        int end = text.IndexOfAny(['/', '+', '-'], 1);
        string name = end < 0 ? text : text[..end];
        SKColor color;
        if (name[0] == '#')
            color = Color.TryParse(name, out var parsed) ? parsed.ToSkia() : throw new FormatException($"'{name}' is no colour");
        else if (!Colors.TryGetValue(name, out color))
            throw new FormatException($"there is no colour '{name}'{Suggestion.For(name, Colors.Keys)}");
        while (end >= 0)
        {
            int next = text.IndexOfAny(['/', '+', '-'], end + 1);
            float share = AuthoredText.Parse<float>(next < 0 ? text[(end + 1)..] : text[(end + 1)..next]) / 100;
            color = text[end] switch
            {
                '/' => color.WithAlpha((byte)(color.Alpha * share)),
                '+' => Mix(color, SKColors.White, share),
                _ => Mix(color, Darkest, share),
            };
            end = next;
        }

        return color;
    }

    private static readonly SKColor Darkest = new(24, 8, 44);

    private static SKColor Mix(SKColor a, SKColor b, float share) => new(
        (byte)(a.Red + (b.Red - a.Red) * share),
        (byte)(a.Green + (b.Green - a.Green) * share),
        (byte)(a.Blue + (b.Blue - a.Blue) * share),
        a.Alpha);
}
