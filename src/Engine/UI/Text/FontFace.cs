using System.Globalization;
using System.Text;
using HarfBuzzSharp;
using LibCore.Running;
using SkiaSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace SceneEngine;

/// <summary>A font that shapes words: with kerning, and each word only once for a size.</summary>
public sealed class FontFace : IAsset
{
    private const int MostWords = 4096;

    [ThreadStatic] private static FontFace? plain;

    private readonly SKTypeface typeface;
    private readonly Font shaper;
    private readonly int unitsPerEm;
    private readonly Dictionary<(string Text, float Size, float Tracking), ShapedText> words = [];

    /// <summary>The system's fonts for letters that this one lacks.</summary>
    private readonly List<FontFace> others = [];

    /// <summary>Letters that no font was known for when they were needed.</summary>
    private readonly HashSet<Rune> lacking = [];

    private Task search = Task.CompletedTask;

    private FontFace(string name, SKTypeface typeface)
    {
        Name = name;
        this.typeface = typeface;
        unitsPerEm = typeface.UnitsPerEm;
        using var face = new Face((_, tag) => typeface.TryGetTableData(tag, out byte[] table) ? ToBlob(table) : Blob.Empty);
        face.UnitsPerEm = unitsPerEm;
        shaper = new Font(face);
        shaper.SetScale(unitsPerEm, unitsPerEm);
        shaper.SetFunctionsOpenType();
    }

    public string Name { get; }

    /// <summary>Whatever the system has, for games without a theme.</summary>
    public static FontFace Plain => plain ??= new FontFace("plain", SKTypeface.Default);

    /// <summary>
    /// Whoever reads the first font looks through all of the system's before, which takes as long as a start may take: this does it beside the game.
    /// </summary>
    public static void Prepare() => _ = MainThread.Current.RunAside(static () => SKFontManager.Default);

    public static FontFace FromFile(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        return new FontFace(name, SKTypeface.FromData(data) ?? throw new InvalidDataException($"{name} is no font that can be read"));
    }

    /// <summary>It has all letters of a text; the others would be boxes.</summary>
    public bool CanWrite(string text) => CanWrite(typeface, text);

    internal ShapedText Shape(string text, float size, float tracking)
    {
        var key = (text, size, tracking);
        if (words.TryGetValue(key, out var known))
            return known;
        if (words.Count >= MostWords)
            words.Clear();
        return words[key] = ShapeAnew(text, size, tracking);
    }

    private static bool CanWrite(SKTypeface typeface, string text)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyphs(text);
    }

    private static Blob ToBlob(byte[] bytes)
    {
        var memory = System.Runtime.InteropServices.GCHandle.Alloc(bytes, System.Runtime.InteropServices.GCHandleType.Pinned);
        return new Blob(memory.AddrOfPinnedObject(), bytes.Length, MemoryMode.ReadOnly, memory.Free);
    }

    private ShapedText ShapeAnew(string text, float size, float tracking)
    {
        if (text.Length == 0)
            return new ShapedText(null, 0);
        using var builder = new SKTextBlobBuilder();
        float x = 0;
        if (CanWrite(text))
        {
            x = Write(text, isLeftward: false, size, tracking, x, builder);
        }
        else
        {
            foreach (var (part, isLeftward) in ReadingOrder.Split(text))
            {
                foreach (var (face, piece) in SplitByFace(part, isLeftward))
                    x = face.Write(piece, isLeftward, size, tracking, x, builder);
            }
        }

        return new ShapedText(builder.Build(), x - tracking);
    }

    /// <summary>Players' names come in all letters of the world.</summary>
    private List<(FontFace Face, string Text)> SplitByFace(string text, bool isLeftward)
    {
        var parts = new List<(FontFace Face, string Text)>();
        for (int i = 0, next; i < text.Length; i = next)
        {
            next = i + StringInfo.GetNextTextElementLength(text, i);
            string letter = text[i..next];
            var face = CanWrite(letter) ? this : FindOther(letter.EnumerateRunes().First(x => !CanWrite($"{x}"))) ?? this;
            if (parts.Count > 0 && parts[^1].Face == face)
                parts[^1] = (face, parts[^1].Text + letter);
            else
                parts.Add((face, letter));
        }

        if (isLeftward)
            parts.Reverse();
        return parts;
    }

    /// <summary>None while the system's fonts are looked through, which takes longer than a frame; texts are written anew when there is one.</summary>
    private FontFace? FindOther(Rune letter)
    {
        var known = others.Find(x => x.CanWrite($"{letter}"));
        if (known == null && lacking.Add(letter))
            search = SearchAsync(letter, search);
        return known;
    }

    private async Task SearchAsync(Rune letter, Task before)
    {
        await before;
        if (others.Exists(x => x.CanWrite($"{letter}")))
            return;
        try
        {
            if (await MainThread.Current.RunAside(() => FindTypeface(letter) is { } x ? new FontFace(x.FamilyName, x) : null) is not { } found)
                return;
            others.Add(found);
            words.Clear();
            Engine.Current.Interface.RefreshTexts();
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            // The fonts of other letters may be sound.
            Engine.Log.LogError(ex);
        }
    }

    /// <summary>Not every system can be asked for a letter; there its fonts are looked through, plain ones first.</summary>
    private SKTypeface? FindTypeface(Rune letter)
    {
        var system = SKFontManager.Default;
        return system.MatchCharacter(null, typeface.FontStyle, null, letter.Value)
            ?? system.FontFamilies.OrderByDescending(x => x.Contains("Sans", StringComparison.Ordinal)).Select(x => system.MatchFamily(x, typeface.FontStyle))
                .FirstOrDefault(x => x != null && CanWrite(x, $"{letter}"));
    }

    /// <returns>Where the next letter begins.</returns>
    private float Write(string text, bool isLeftward, float size, float tracking, float x, SKTextBlobBuilder builder)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        buffer.Direction = isLeftward ? Direction.RightToLeft : Direction.LeftToRight;
        shaper.Shape(buffer);
        var infos = buffer.GlyphInfos;
        var places = buffer.GlyphPositions;
        ushort[] glyphs = new ushort[infos.Length];
        var points = new SKPoint[infos.Length];
        float scale = size / unitsPerEm;
        for (int i = 0; i < infos.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            points[i] = new SKPoint(x + places[i].XOffset * scale, -places[i].YOffset * scale);
            x += places[i].XAdvance * scale + tracking;
        }

        using var font = new SKFont(typeface, size) { Edging = SKFontEdging.Antialias, Subpixel = true };
        builder.AddPositionedRun(glyphs, font, points);
        return x;
    }
}
