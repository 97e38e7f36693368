using System.Runtime.CompilerServices;
using SceneEngine;
using SkiaSharp;

namespace Desktop.Drawing;

/// <summary>Texts that stand in the world, as pictures; drawn anew only when a text changes.</summary>
internal sealed class TextPictures(Resources resources)
{
    /// <summary>A picture is so many times as high as its line, for outlines and tails of letters.</summary>
    public const float Room = 1.5f;

    private const int LineHeight = 96;

    private readonly ConditionalWeakTable<TextRenderer, Drawn> drawn = [];
    private SKTypeface? typeface;

    public Texture this[TextRenderer text]
    {
        get
        {
            var wanted = (text.Text, text.Color with { A = 1 }, text.Outline);
            if (drawn.TryGetValue(text, out var known) && known.Look == wanted)
                return known.Picture;
            var made = new Drawn(wanted, Draw(text));
            drawn.AddOrUpdate(text, made);
            return made.Picture;
        }
    }

    private SKTypeface Typeface => typeface ??= Typefaces.Load(resources);

    private Texture Draw(TextRenderer text)
    {
        using var font = new SKFont(Typeface, LineHeight * 0.8f);
        float border = text.Outline.A > 0 ? LineHeight * 0.18f : 0;
        int width = (int)MathF.Ceiling(font.MeasureText(text.Text) + border + 4), height = (int)(LineHeight * Room);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var bitmap = new SKBitmap(info);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = border };
        float baseline = height / 2f + LineHeight * 0.28f;
        if (border > 0)
        {
            (paint.Style, paint.Color) = (SKPaintStyle.StrokeAndFill, ToSkia(text.Outline));
            canvas.DrawText(text.Text, width / 2f, baseline, SKTextAlign.Center, font, paint);
        }

        (paint.Style, paint.Color) = (SKPaintStyle.Fill, ToSkia(text.Color with { A = 1 }));
        canvas.DrawText(text.Text, width / 2f, baseline, SKTextAlign.Center, font, paint);
        canvas.Flush();
        using var plain = new SKBitmap(info.WithAlphaType(SKAlphaType.Unpremul));
        bitmap.PeekPixels().ReadPixels(plain.Info, plain.GetPixels(), plain.RowBytes);
        return new Texture(text.Text, width, height, plain.GetPixelSpan().ToArray());
    }

    private static SKColor ToSkia(Color color) => (SKColor)new SKColorF(color.R, color.G, color.B, color.A);

    private sealed record Drawn((string Text, Color Color, Color Outline) Look, Texture Picture);
}
