using SkiaSharp;

namespace SceneEngine;

internal static class SkiaColors
{
    public static SKColor ToSkia(this Color color)
    {
        uint bits = color.ToRgba8();
        return new SKColor((byte)bits, (byte)(bits >> 8), (byte)(bits >> 16), (byte)(bits >> 24));
    }

    public static Color ToColor(this SKColor color) => Color.FromBytes(color.Red, color.Green, color.Blue, color.Alpha);

    /// <summary>Takes away a share of the colours; what is left is a little lighter, so that it looks asleep rather than dirty.</summary>
    public static SKColorFilter GreyFilter(float share)
    {
        float own = 1 - share, r = 0.3f * share, g = 0.5f * share, b = 0.15f * share, light = 0.03f * share;
        return SKColorFilter.CreateColorMatrix(
        [
            own + r, g, b, 0, light,
            r, own + g, b, 0, light,
            r, g, own + b, 0, light + 0.02f * share,
            0, 0, 0, 1, 0,
        ]);
    }

    /// <summary>From top to bottom, from left to right or from the middle outwards; none for a single colour.</summary>
    public static SKShader? Gradient(this SKColor[] colors, SKRect area, bool isHorizontal = false, bool isRadial = false)
    {
        if (colors.Length < 2)
            return null;
        if (isRadial)
            return SKShader.CreateRadialGradient(new SKPoint(area.MidX, area.MidY), Math.Max(area.Width, area.Height) / 2, colors, (float[]?)null, SKShaderTileMode.Clamp);
        var end = isHorizontal ? new SKPoint(area.Right, area.Top) : new SKPoint(area.Left, area.Bottom);
        return SKShader.CreateLinearGradient(new SKPoint(area.Left, area.Top), end, colors, (float[]?)null, SKShaderTileMode.Clamp);
    }

    /// <summary>A shader is multiplied by the paint's colour, so the paint has to be white then.</summary>
    public static void SetColors(this SKPaint paint, SKColor[] colors, SKShader? gradient)
    {
        paint.Shader = gradient;
        paint.Color = gradient == null ? colors[0] : SKColors.White;
    }
}
