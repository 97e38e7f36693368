using SkiaSharp;

namespace SceneEngine;

/// <summary>A bar that fills from the left, in a surface of the theme.</summary>
[Element(Value = nameof(Value))]
public sealed class Bar : Control
{
    private float value;
    private string fill = "f.green";

    /// <summary>0 to 1.</summary>
    public float Value
    {
        get => value;
        set => Show(ref this.value, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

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
        if (value <= 0)
            return;
        var pad = Rect.Padding;
        area = new SKRect(area.Left + pad.X, area.Top + pad.Y, area.Right - pad.Z, area.Bottom - pad.W);
        // Never narrower than its round ends.
        area.Right = area.Left + Math.Max(Math.Min(area.Height, area.Width), area.Width * value);
        brush.DrawSkin(fill, area, Color, changes: true);
    }
}
