using SkiaSharp;

namespace SceneEngine;

/// <summary>A bar that fills from the left, in a surface of the theme.</summary>
public sealed class Bar : Gauge
{
    /// <summary>For what the surface has around it.</summary>
    private const float Room = 40;

    private string fill = "f.green";

    public string Fill
    {
        get => fill;
        set => Show(ref fill, value);
    }

    protected override bool ReadAttribute(string name, string value)
    {
        if (name == "fill")
            Expect(value, Theme.Skins, "surface");
        return base.ReadAttribute(name, value);
    }

    protected override void Paint(Brush brush, SKRect area)
    {
        if (Value <= 0)
            return;
        var pad = Rect.Padding;
        area = new SKRect(area.Left + pad.X, area.Top + pad.Y, area.Right - pad.Z, area.Bottom - pad.W);
        var canvas = brush.Canvas;
        float missing = area.Width * (1 - Value), middle = area.Left + area.Width * Value / 2;
        bool isShort = area.Width * Value < area.Height;
        int saved = canvas.Save();
        if (isShort && brush.Theme.Skins.TryGetValue(fill, out var skin))
        {
            // Too little for both of its round ends: it comes in from the left, behind the edge of the whole.
            canvas.ClipPath(brush.ShapeOf(skin, area), SKClipOperation.Intersect, antialias: true);
        }
        else
        {
            // Its left half is that of a full bar, its right half too, but further left.
            canvas.Save();
            canvas.ClipRect(area with { Left = area.Left - Room, Top = area.Top - Room, Right = middle, Bottom = area.Bottom + Room });
            brush.DrawSkin(fill, area, Color);
            canvas.Restore();
            canvas.ClipRect(area with { Left = middle, Top = area.Top - Room, Right = area.Right + Room, Bottom = area.Bottom + Room });
        }

        area.Offset(-missing, 0);
        brush.DrawSkin(fill, area, Color);
        canvas.RestoreToCount(saved);
    }
}
