using SkiaSharp;

namespace SceneEngine;

/// <summary>Draws surfaces.</summary>
internal static class SkinPainter
{
    /// <summary>How far a blur is seen, in its strengths.</summary>
    private const float BlurReach = 3;

    private static readonly SKPath Spark = SKPath.ParseSvgPathData("M0 -10C1 -2.5 2.5 -1 10 0C2.5 1 1 2.5 0 10C-1 2.5 -2.5 1 -10 0C-2.5 -1 -1 -2.5 0 -10z")!;

    public static void Draw(SKCanvas canvas, Skin skin, SKRect area)
    {
        foreach (var layer in skin.Layers)
        {
            var inset = layer.Inset;
            var place = new SKRect(area.Left + inset.X, area.Top + inset.Y, area.Right - inset.Z, area.Bottom - inset.W);
            place.Offset(layer.Offset.X, layer.Offset.Y);
            place.Bottom = place.Top + place.Height * layer.Height;
            if (place.Width <= 0 || place.Height <= 0)
                continue;
            float lost = Math.Min(inset.X, inset.Y);
            float[] radii = layer.Radii ?? [.. skin.Radii.Select(x => Math.Max(0, x - lost))];
            using var gradient = layer.Kind == SkinLayerKind.Rays ? null : layer.Colors.Gradient(place, layer.IsHorizontal, layer.IsRadial);
            using var paint = new SKPaint { IsAntialias = true };
            paint.SetColors(layer.Colors, gradient);
            Draw(canvas, layer, layer.Shape ?? skin.Shape, place, radii, paint);
        }
    }

    /// <summary>How far past its edges a surface is seen: its shadows, and one unit to be smooth in when it is turned or scaled.</summary>
    public static float MarginOf(Skin skin)
    {
        float margin = 1;
        foreach (var layer in skin.Layers)
        {
            if (layer.Kind is not (SkinLayerKind.Drop or SkinLayerKind.Fill))
                continue;
            var (inset, offset) = (layer.Inset, layer.Offset);
            float moved = MathF.Max(MathF.Max(-inset.X - offset.X, offset.X - inset.Z), MathF.Max(-inset.Y - offset.Y, offset.Y - inset.W));
            margin = MathF.Max(margin, moved + layer.Blur * BlurReach);
        }

        return margin;
    }

    /// <summary>How far from its left and its right edge a surface looks different from its middle, which is the same all along; without end if it isn't.</summary>
    public static float EndOf(Skin skin, float height)
    {
        float end = 0;
        foreach (var layer in skin.Layers)
        {
            if (layer.Kind is SkinLayerKind.Stars or SkinLayerKind.Rays || layer.IsHorizontal || layer.IsRadial)
                return float.PositiveInfinity;
            float corner = (layer.Shape ?? skin.Shape) switch
            {
                SkinShape.Round => (layer.Radii ?? skin.Radii).Max(),
                SkinShape.Pill => height / 2,
                _ => float.PositiveInfinity,
            };
            end = Math.Max(end, Math.Max(layer.Inset.X, layer.Inset.Z) + Math.Abs(layer.Offset.X) + corner + layer.Width + layer.Blur * BlurReach);
        }

        return end;
    }

    public static SKPath ShapeOf(Skin skin, SKRect area) => ShapeOf(skin.Shape, area, skin.Radii);

    private static void Draw(SKCanvas canvas, SkinLayer layer, SkinShape shape, SKRect place, float[] radii, SKPaint paint)
    {
        switch (layer.Kind)
        {
            case SkinLayerKind.Drop or SkinLayerKind.Fill:
                using (var blur = layer.Blur > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, layer.Blur) : null)
                using (var path = ShapeOf(shape, place, radii))
                {
                    paint.MaskFilter = blur;
                    canvas.DrawPath(path, paint);
                }

                break;
            case SkinLayerKind.Line:
                paint.Style = SKPaintStyle.Stroke;
                paint.StrokeWidth = layer.Width;
                paint.StrokeJoin = SKStrokeJoin.Round;
                place.Inflate(-layer.Width / 2, -layer.Width / 2);
                using (var path = ShapeOf(shape, place, [.. radii.Select(x => Math.Max(0, x - layer.Width / 2))]))
                    canvas.DrawPath(path, paint);
                break;
            case SkinLayerKind.Inner:
                using (var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Math.Max(0.1f, layer.Blur)))
                using (var path = ShapeOf(shape, place, radii))
                {
                    canvas.Save();
                    canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
                    paint.MaskFilter = blur;
                    paint.Style = SKPaintStyle.Stroke;
                    paint.StrokeWidth = layer.Width * 2;
                    canvas.DrawPath(path, paint);
                    canvas.Restore();
                }

                break;
            case SkinLayerKind.Stars:
                using (var path = ShapeOf(shape, place, radii))
                {
                    canvas.Save();
                    canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
                    DrawStars(canvas, layer, place, paint);
                    canvas.Restore();
                }

                break;
            case SkinLayerKind.Rays:
                DrawRays(canvas, layer, place, paint);
                break;
        }
    }

    private static void DrawStars(SKCanvas canvas, SkinLayer layer, SKRect place, SKPaint paint)
    {
        // The same stars every time.
        var luck = new Random(7 + layer.Count);
        float Luck() => luck.NextSingle();
        for (int i = 0; i < layer.Count; i++)
        {
            canvas.Save();
            canvas.Translate(place.Left + (i + 0.5f + (Luck() - 0.5f) * 0.8f) / layer.Count * place.Width, place.Top + Luck() * place.Height);
            canvas.Scale((0.5f + Luck()) * layer.Width / 10);
            paint.Color = layer.Colors[0].WithAlpha((byte)(layer.Colors[0].Alpha * (0.35f + 0.65f * Luck())));
            canvas.DrawPath(Spark, paint);
            canvas.Restore();
        }
    }

    private static void DrawRays(SKCanvas canvas, SkinLayer layer, SKRect place, SKPaint paint)
    {
        float radius = Math.Max(place.Width, place.Height) / 2;
        var middle = new SKPoint(place.MidX, place.MidY);
        using var builder = new SKPathBuilder();
        for (int i = 0; i < layer.Count; i++)
        {
            float angle = i * MathF.Tau / layer.Count, half = MathF.PI / layer.Count / 2;
            builder.MoveTo(middle);
            builder.LineTo(middle.X + MathF.Cos(angle - half) * radius, middle.Y + MathF.Sin(angle - half) * radius);
            builder.LineTo(middle.X + MathF.Cos(angle + half) * radius, middle.Y + MathF.Sin(angle + half) * radius);
            builder.Close();
        }

        using var path = builder.Detach();
        using var gradient = SKShader.CreateRadialGradient(middle, radius, layer.Colors, (float[]?)null, SKShaderTileMode.Clamp);
        paint.SetColors(layer.Colors, gradient);
        canvas.DrawPath(path, paint);
    }

    private static void AddPolygon(SKPathBuilder path, ReadOnlySpan<SKPoint> corners)
    {
        path.MoveTo(corners[0]);
        foreach (var corner in corners[1..])
            path.LineTo(corner);
        path.Close();
    }

    private static SKPath ShapeOf(SkinShape shape, SKRect area, float[] radii)
    {
        using var path = new SKPathBuilder();
        float width = area.Width, height = area.Height;
        switch (shape)
        {
            case SkinShape.Circle:
                path.AddCircle(area.MidX, area.MidY, Math.Min(width, height) / 2);
                break;
            case SkinShape.Pill:
                using (var pill = new SKRoundRect(area, Math.Min(width, height) / 2))
                    path.AddRoundRect(pill);
                break;
            case SkinShape.Hex:
                float cut = Math.Min(height / 2, width / 4) * 0.62f;
                AddPolygon(path, [new(area.Left + cut, area.Top), new(area.Right - cut, area.Top), new(area.Right, area.MidY), new(area.Right - cut, area.Bottom), new(area.Left + cut, area.Bottom), new(area.Left, area.MidY)]);
                break;
            case SkinShape.Flag:
                float notch = height * 0.34f;
                AddPolygon(path, [new(area.Left, area.Top), new(area.Right, area.Top), new(area.Right - notch, area.MidY), new(area.Right, area.Bottom), new(area.Left, area.Bottom), new(area.Left + notch, area.MidY)]);
                break;
            case SkinShape.Shield:
                path.MoveTo(area.Left, area.Top + height * 0.12f);
                path.QuadTo(area.Left + width * 0.3f, area.Top + height * 0.12f, area.MidX, area.Top);
                path.QuadTo(area.Right - width * 0.3f, area.Top + height * 0.12f, area.Right, area.Top + height * 0.12f);
                path.LineTo(area.Right, area.Top + height * 0.55f);
                path.QuadTo(area.Right, area.Top + height * 0.82f, area.MidX, area.Bottom);
                path.QuadTo(area.Left, area.Top + height * 0.82f, area.Left, area.Top + height * 0.55f);
                path.Close();
                break;
            default:
                using (var round = new SKRoundRect())
                {
                    round.SetRectRadii(area, [.. Enumerable.Range(0, 4).Select(i => radii[i % radii.Length]).Select(x => new SKPoint(x, x))]);
                    path.AddRoundRect(round);
                }

                break;
        }

        return path.Detach();
    }
}
