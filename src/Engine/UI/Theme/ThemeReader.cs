/*
 * Builds a theme in one pass over the children of the root element, in the order they are written.
 * Read hands each child to Add, which picks the reading by its tag and stores the result in the
 * shared theme, where later elements look up colours, faces and text styles; bases of skins are
 * looked up in skins instead. So a name has to be defined above its first use. A bad element
 * doesn't end the pass: its fault is noted with its place, and at the end Read returns the theme
 * or throws with all the faults it noted.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// Reads a <see cref="Theme"/> from XML. Colours are written as in <see cref="Theme.ParseColor"/>, several of them are a gradient.
/// <list type="bullet">
/// <item><c>colors</c>: a name and a colour each. <c>face n file</c>: a font.</item>
/// <item><c>text n base face size c</c>: <c>out="colour width"</c> outline, <c>sh="colour drop"</c> shadow, <c>track</c>, <c>line</c>.</item>
/// <item><c>skin n base shape r pad</c> with the layers <c>drop fill line inner stars rays</c>, from back to front; each takes <c>c in r w dx dy
/// blur h count shape horz radial</c>. What is written <c>$name</c> in a skin comes from the one that uses it as its <c>base</c>.</item>
/// <item><c>icon n</c> with parts <c>p</c>: <c>d</c> a path or <c>disc="x y radius"</c>, <c>c</c>, <c>o="colour width"</c> outline, <c>line</c>,
/// <c>shine</c>, <c>s x y rot flip</c> about the middle.</item>
/// </list>
/// </summary>
internal sealed class ThemeReader(ResourceFile file)
{
    private readonly Theme theme = new();
    /// <summary>
    /// Holds the XML and not finished skins, because the $names of a base are filled in anew for
    /// each skin that uses it.
    /// </summary>
    private readonly Dictionary<string, XElement> skins = new(StringComparer.Ordinal);

    public Theme Read()
    {
        var faults = new List<string>();
        foreach (var element in TemplateReader.Parse(file.Text, file.Name).Root!.Elements())
        {
            try
            {
                // One bad element can bring further faults: a text style whose base failed doesn't
                // find that name and is reported too.
                Add(element);
            }
            catch (Exception ex) when (ex is FormatException or ArgumentException or KeyNotFoundException)
            {
                var (line, column) = element.Place();
                faults.Add($"{file.Name}({line},{column}): {ex.Message}");
            }
        }

        return faults.Count == 0 ? theme : throw new TemplateException(faults);
    }

    private void Add(XElement element)
    {
        switch (element.Name.LocalName)
        {
            case "colors":
                // Attributes come in written order, so a colour may build on one to its left:
                // after ink="#000", soft="ink/50" is black with an alpha of 127.
                foreach (var color in element.Attributes())
                    theme.Colors[color.Name.LocalName] = theme.ParseColor(color.Value);
                break;
            case "face":
                theme.Faces[Name(element)] = file.Load<FontFace>(element.Attribute("file")!.Value);
                break;
            case "text":
                theme.Texts[Name(element)] = ReadText(element);
                break;
            case "skin":
                // Kept before it is read, so that a recipe, for which ReadSkin returns null, can
                // still serve as a base.
                skins[Name(element)] = element;
                if (ReadSkin(element) is { } skin)
                    theme.Skins[skin.Name] = skin;
                break;
            case "icon":
                theme.Icons[Name(element)] = new Icon(Name(element), [.. element.Elements().Select(ReadPart)]);
                break;
            default:
                throw new FormatException($"a theme has no <{element.Name}>");
        }
    }

    private static string Name(XElement element) => element.Attribute("n")?.Value ?? throw new FormatException($"<{element.Name}> has no name n=\"...\"");

    private TextStyle ReadText(XElement element)
    {
        // Theme.Plain is built once, at its first use, with the first face known by then. A face
        // that comes after the first text without a base no longer changes it.
        var style = element.Attribute("base") is { } basis ? theme.Texts[basis.Value] : theme.Plain;
        foreach (var attribute in element.Attributes())
        {
            string value = attribute.Value;
            string[] parts = value.Split(' ');
            // Each step makes a changed copy of the record, so the base stays as it was for other
            // styles.
            style = attribute.Name.LocalName switch
            {
                "n" or "base" => style,
                "face" => style with { Face = theme.Faces[value] },
                "size" => style with { Size = Number(value) },
                "c" => style with { Colors = Colors(value) },
                "out" => style with { OutlineColor = theme.ParseColor(parts[0]), OutlineWidth = Number(parts[1]) },
                "sh" => style with { ShadowColor = theme.ParseColor(parts[0]), ShadowDrop = Number(parts[1]) },
                "track" => style with { Tracking = Number(value) },
                "line" => style with { LineHeight = Number(value) },
                _ => throw new FormatException($"a text style has no '{attribute.Name}'"),
            };
        }

        return style;
    }

    /// <summary>Null for a recipe that only others use.</summary>
    private Skin? ReadSkin(XElement element)
    {
        // Only the direct base counts: if that one names a base itself, its layers and values are
        // not fetched.
        var basis = element.Attribute("base") is { } name ? skins[name.Value] : element;
        // The skin's own attributes stand first and DistinctBy keeps the first of each name, so
        // they win over the base's: with r="20" here and r="12" in the base, $r is 20.
        var values = element.Attributes().Concat(basis.Attributes()).DistinctBy(x => x.Name).ToDictionary(x => "$" + x.Name.LocalName, x => x.Value);
        var layers = new List<SkinLayer>();
        // The base's layers come first and so lie behind the skin's own. Without a base both are
        // the same element, whose layers must be taken only once.
        foreach (var layer in basis == element ? basis.Elements() : basis.Elements().Concat(element.Elements()))
        {
            if (ReadLayer(layer, values) is not { } read)
                return null;
            layers.Add(read);
        }

        return new Skin(Name(element))
        {
            Shape = Enum.Parse<SkinShape>(values.GetValueOrDefault("$shape", "round"), ignoreCase: true),
            Radii = Numbers(values.GetValueOrDefault("$r", "0")),
            Padding = values.TryGetValue("$pad", out string? pad) ? RectNode.ParseEdges(pad) : default,
            Layers = [.. layers],
        };
    }

    private SkinLayer? ReadLayer(XElement element, Dictionary<string, string> values)
    {
        var layer = new SkinLayer(Enum.Parse<SkinLayerKind>(element.Name.LocalName, ignoreCase: true));
        foreach (var attribute in element.Attributes())
        {
            // Only whole words are replaced: with top="#fff" and low="#000" on the skin, "$top
            // $low" becomes "#fff #000", a gradient. "$top/60" matches no key and keeps its $.
            string value = string.Join(' ', attribute.Value.Split(' ').Select(x => values.GetValueOrDefault(x, x)));
            // A $ that is left over stands for a value nobody gave, which makes the whole skin a
            // recipe and is no fault.
            if (value.Contains('$'))
                return null;
            layer = attribute.Name.LocalName switch
            {
                "c" => layer with { Colors = Colors(value) },
                "in" => layer with { Inset = RectNode.ParseEdges(value) },
                "r" => layer with { Radii = Numbers(value) },
                "w" => layer with { Width = Number(value) },
                "dx" => layer with { Offset = layer.Offset with { X = Number(value) } },
                "dy" => layer with { Offset = layer.Offset with { Y = Number(value) } },
                "blur" => layer with { Blur = Number(value) },
                "h" => layer with { Height = Number(value) },
                "count" => layer with { Count = (int)Number(value) },
                "shape" => layer with { Shape = Enum.Parse<SkinShape>(value, ignoreCase: true) },
                "horz" => layer with { IsHorizontal = value == "1" },
                "radial" => layer with { IsRadial = value == "1" },
                _ => throw new FormatException($"a surface's layer has no '{attribute.Name}'"),
            };
        }

        return layer;
    }

    private IconPart ReadPart(XElement element)
    {
        string? Of(string name) => element.Attribute(name)?.Value;
        float NumberOf(string name, float missing) => Of(name) is { } text ? Number(text) : missing;

        // With both given, d wins over disc. A path that can't be parsed comes back as null and
        // has to become a FormatException, which Read catches.
        var path = SKPath.ParseSvgPathData(Of("d") ?? Circle(Numbers(Of("disc") ?? throw new FormatException("an icon's part has neither d nor disc"))))
            ?? throw new FormatException($"'{Of("d")}' is no path");
        const float middle = Icon.Box / 2;
        float size = NumberOf("s", 1);
        // The order matters: the box's middle goes to the origin, so that flip, size and turn work
        // about it, and x and y come last, neither scaled nor turned. With s=0.5, rot=90 and x=2
        // the point (12, 0) goes to (0, -12), (0, -6), (6, 0) and ends at (20, 12).
        path.Transform(SKMatrix.CreateTranslation(-middle, -middle)
            .PostConcat(SKMatrix.CreateScale(Of("flip") == "1" ? -size : size, size))
            .PostConcat(SKMatrix.CreateRotationDegrees(NumberOf("rot", 0)))
            .PostConcat(SKMatrix.CreateTranslation(middle + NumberOf("x", 0), middle + NumberOf("y", 0))));
        string[]? outline = Of("o")?.Split(' ');
        return new IconPart(path)
        {
            Colors = Colors(Of("c") ?? "#fff"),
            Shine = NumberOf("shine", 0),
            LineWidth = NumberOf("line", 0),
            OutlineColor = outline == null ? default : theme.ParseColor(outline[0]),
            OutlineWidth = outline == null ? 0 : Number(outline[1]),
        };
    }

    /// <summary>
    /// Splits at spaces, so a colour and its changes must be one word: "red/60 blue" is two
    /// colours. Empty text gives an empty array.
    /// </summary>
    private SKColor[] Colors(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(theme.ParseColor)];

    private static float Number(string text) => AuthoredText.Parse<float>(text);

    private static float[] Numbers(string text) => [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Number)];

    /// <summary>
    /// Two half circles, since an SVG arc that ends where it starts draws nothing: 12 12 10 gives
    /// "M2 12a10 10 0 1 0 20 0a10 10 0 1 0 -20 0z". The invariant culture keeps the decimal point,
    /// as a comma would separate two numbers.
    /// </summary>
    private static string Circle(float[] c) => string.Create(
        CultureInfo.InvariantCulture,
        $"M{c[0] - c[2]} {c[1]}a{c[2]} {c[2]} 0 1 0 {2 * c[2]} 0a{c[2]} {c[2]} 0 1 0 {-2 * c[2]} 0z");
}
