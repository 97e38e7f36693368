using SkiaSharp;

namespace SceneEngine;

/// <summary>A ring that fills from the top.</summary>
public sealed class Ring : Gauge
{
    /// <summary>A whole ring's worth; while it moves less, its picture stays.</summary>
    private const float Steps = 240;

    private float width = 12;
    private bool counterclockwise;
    private SKColor[] colors = [SKColors.White];
    private SKColor background = SKColors.White.WithAlpha(50);

    public float Width
    {
        get => width;
        set => Show(ref width, value);
    }

    public bool Counterclockwise
    {
        get => counterclockwise;
        set => Show(ref counterclockwise, value);
    }

    private float Shown => MathF.Round(Value * Steps) / Steps;

    protected override bool ReadAttribute(string name, string value)
    {
        switch (name)
        {
            case "c":
                colors = [.. value.Split(' ').Select(Theme.ParseColor)];
                return true;
            case "bg":
                background = Theme.ParseColor(value);
                return true;
            default:
                return base.ReadAttribute(name, value);
        }
    }

    protected override void Paint(Brush brush, SKRect area) =>
        brush.DrawKept(this, area, Color.White, margin: 0, static (canvas, room, ring) => ((Ring)ring).Draw(canvas, room), version: HashCode.Combine(Shown, width, counterclockwise, Color));

    private void Draw(SKCanvas canvas, SKRect area)
    {
        area.Inflate(-width / 2, -width / 2);
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round };
        if (background.Alpha > 0)
        {
            paint.Color = background;
            canvas.DrawOval(area, paint);
        }

        if (Shown <= 0)
            return;
        SKColor[] tinted = Color == Color.White ? colors : [.. colors.Select(x => (x.ToColor() * Color).ToSkia())];
        using var gradient = tinted.Gradient(area);
        paint.SetColors(tinted, gradient);
        canvas.DrawArc(area, -90, (counterclockwise ? -360 : 360) * Math.Min(Shown, 0.9999f), useCenter: false, paint);
    }
}
