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
        // Never narrower than its round ends.
        area.Right = area.Left + Math.Max(Math.Min(area.Height, area.Width), area.Width * Value);
        brush.DrawSkin(fill, area, Color, changes: true);
    }
}
