using SkiaSharp;

namespace SceneEngine;

/// <summary>Draws icons: a soft shadow, outlines in the dark tone of their own hue, light from above.</summary>
internal static class IconPainter
{
    private const float LightWidth = 1.5f;

    private static readonly SKColor ShadowColor = new(30, 8, 60, 90);
    private static readonly SKColor Shade = new(60, 10, 80);

    public static void Draw(SKCanvas canvas, Icon icon, SKRect area)
    {
        float scale = Math.Min(area.Width, area.Height) / Icon.Box;
        canvas.Save();
        canvas.Translate(area.MidX - Icon.Box * scale / 2, area.MidY - Icon.Box * scale / 2);
        canvas.Scale(scale);
        DrawShadow(canvas, icon);
        foreach (var part in icon.Parts)
        {
            using var paint = new SKPaint { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
            if (part.OutlineWidth > 0)
            {
                paint.Style = SKPaintStyle.StrokeAndFill;
                paint.StrokeWidth = part.OutlineWidth;
                paint.Color = part.OutlineColor;
                canvas.DrawPath(part.Path, paint);
            }

            paint.Style = part.LineWidth > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
            paint.StrokeWidth = part.LineWidth;
            var bounds = part.Path.TightBounds;
            using var gradient = part.Colors.Gradient(bounds);
            paint.SetColors(part.Colors, gradient);
            canvas.DrawPath(part.Path, paint);
            if (part.Shine > 0)
                DrawLight(canvas, part, bounds);
        }

        canvas.Restore();
    }

    private static void DrawShadow(SKCanvas canvas, Icon icon)
    {
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 0.45f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = ShadowColor,
            MaskFilter = blur,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.Save();
        canvas.Translate(0, 0.9f);
        foreach (var part in icon.Parts)
        {
            if (part.OutlineWidth <= 0)
                continue;
            paint.StrokeWidth = part.OutlineWidth;
            canvas.DrawPath(part.Path, paint);
        }

        canvas.Restore();
    }

    /// <summary>A light rim above and a dark one below, both only on the shape itself.</summary>
    private static void DrawLight(SKCanvas canvas, IconPart part, SKRect bounds)
    {
        canvas.Save();
        canvas.ClipPath(part.Path, SKClipOperation.Intersect, antialias: true);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = LightWidth, StrokeJoin = SKStrokeJoin.Round };
        DrawRim(new SKRect(0, bounds.Top, 0, bounds.Top + bounds.Height * 0.75f), SKColors.White.WithAlpha((byte)(230 * part.Shine)), SKColors.White.WithAlpha(0), 0.45f);
        DrawRim(new SKRect(0, bounds.MidY, 0, bounds.Bottom), Shade.WithAlpha(0), Shade.WithAlpha((byte)(110 * part.Shine)), -0.5f);
        canvas.Restore();

        void DrawRim(SKRect place, SKColor from, SKColor to, float down)
        {
            using var gradient = new[] { from, to }.Gradient(place);
            paint.Shader = gradient;
            canvas.Save();
            canvas.Translate(0, down);
            canvas.DrawPath(part.Path, paint);
            canvas.Restore();
        }
    }
}
