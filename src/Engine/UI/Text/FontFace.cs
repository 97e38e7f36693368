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

    private FontFace(string name, SKTypeface typeface)
    {
        Name = name;
        this.typeface = typeface;
        using var stream = typeface.OpenStream(out int index);
        byte[] bytes = new byte[stream.Length];
        stream.Read(bytes, bytes.Length);
        using var face = new Face(ToBlob(bytes), index);
        unitsPerEm = face.UnitsPerEm;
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
    public bool CanWrite(string text)
    {
        using var font = new SKFont(typeface);
        return font.ContainsGlyphs(text);
    }

    internal ShapedText Shape(string text, float size, float tracking)
    {
        var key = (text, size, tracking);
        if (words.TryGetValue(key, out var known))
            return known;
        if (words.Count >= MostWords)
            words.Clear();
        return words[key] = ShapeAnew(text, size, tracking);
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
        using var buffer = new Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        shaper.Shape(buffer);
        var infos = buffer.GlyphInfos;
        var places = buffer.GlyphPositions;
        ushort[] glyphs = new ushort[infos.Length];
        var points = new SKPoint[infos.Length];
        float x = 0, scale = size / unitsPerEm;
        for (int i = 0; i < infos.Length; i++)
        {
            glyphs[i] = (ushort)infos[i].Codepoint;
            points[i] = new SKPoint(x + places[i].XOffset * scale, -places[i].YOffset * scale);
            x += places[i].XAdvance * scale + tracking;
        }

        using var font = new SKFont(typeface, size) { Edging = SKFontEdging.Antialias, Subpixel = true };
        using var builder = new SKTextBlobBuilder();
        builder.AddPositionedRun(glyphs, font, points);
        return new ShapedText(builder.Build(), x - tracking);
    }
}
