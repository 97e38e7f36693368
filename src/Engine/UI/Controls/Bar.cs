using SkiaSharp;

namespace SceneEngine;

/// <summary>A bar that fills from the left, in a surface of the theme.</summary>
public sealed class Bar : Gauge
{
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
        float end = area.Left + area.Width * Value;
        if (end - area.Left >= area.Height || !brush.Theme.Skins.TryGetValue(fill, out var skin))
        {
            brush.DrawSkin(fill, area with { Right = end }, Color, changes: true);
            return;
        }

        // Too little for both of its round ends: it comes in from the left, behind the edge of the whole.
        brush.Canvas.Save();
        using (var whole = SkinPainter.ShapeOf(skin, area))
            brush.Canvas.ClipPath(whole, SKClipOperation.Intersect, antialias: true);
        brush.DrawSkin(fill, area with { Left = end - area.Height, Right = end }, Color, changes: true);
        brush.Canvas.Restore();
    }
}
