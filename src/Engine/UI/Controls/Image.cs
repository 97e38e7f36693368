using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A picture: an icon of the theme or a <see cref="SceneEngine.Sprite"/>, by its name. It keeps its proportions unless
/// <see cref="Stretches"/>; a sprite with borders is stretched between them. Without any picture it is a plain surface in its colour.
/// </summary>
[Element(Value = nameof(Src))]
public class Image : Control
{
    private const float OwnSize = 64;

    private string src = "";
    private Sprite? sprite;
    private bool stretches;
    private bool covers;
    private ImageFill fill;
    private float fillAmount = 1;
    private bool isPlain;
    private bool isShadow;

    /// <summary>The name of an icon, or of a sprite among the resources; empty for none.</summary>
    [AllowNull]
    public string Src
    {
        get => src;
        set
        {
            src = value ?? "";
            sprite = src.Length == 0 || Theme.Icons.ContainsKey(src) ? null : Engine.Resources.Load<Sprite>(src);
            Interface.MarkChanged();
        }
    }

    /// <summary>The picture itself, for those that are not loaded by name.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            src = value?.Name ?? "";
            Show(ref sprite, value);
        }
    }

    /// <summary>Fills the whole rectangle, whatever the picture's proportions.</summary>
    public bool Stretches
    {
        get => stretches;
        set => Show(ref stretches, value);
    }

    /// <summary>Keeps its proportions and fills the whole rectangle: what is too much at the sides is not shown.</summary>
    public bool Covers
    {
        get => covers;
        set => Show(ref covers, value);
    }

    public ImageFill Fill
    {
        get => fill;
        set => Show(ref fill, value);
    }

    /// <summary>0 to 1.</summary>
    public float FillAmount
    {
        get => fillAmount;
        set => Show(ref fillAmount, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1));
    }

    /// <summary>Shows a surface in the plain colour while there is no picture.</summary>
    public bool IsPlain
    {
        get => isPlain;
        set => Show(ref isPlain, value);
    }

    /// <summary>Shows the outline alone, filled with the colour.</summary>
    public bool IsShadow
    {
        get => isShadow;
        set => Show(ref isShadow, value);
    }

    /// <summary>What the picture is tinted with in the end.</summary>
    protected virtual Color Tint => Color;

    protected override bool ReadAttribute(string name, string value)
    {
        if (name == "tint")
        {
            Color = Theme.ParseColor(value).ToColor();
            return true;
        }

        if (name == "src" && Theme.IsStrict && !Theme.Icons.ContainsKey(value) && value.Length > 0 && !Engine.Resources.Has<Sprite>(value))
            throw new FormatException($"there is no icon or sprite '{value}'{Suggestion.For(value, Theme.Icons.Keys)}");
        return base.ReadAttribute(name, value);
    }

    internal override bool IsOpaque => (covers && sprite != null && Color.A >= 1) || base.IsOpaque;

    protected override Vector2 MeasureContent(float available) => new(OwnSize);

    protected override void Paint(Brush brush, SKRect area)
    {
        var pad = Rect.Padding;
        area = new SKRect(area.Left + pad.X, area.Top + pad.Y, area.Right - pad.Z, area.Bottom - pad.W);
        int saved = brush.Canvas.Save();
        if (fill != ImageFill.Whole)
            ClipFill(brush.Canvas, area);
        if (sprite != null)
        {
            PaintSprite(brush, sprite, area);
        }
        else if (brush.Theme.Icons.TryGetValue(src, out var icon))
        {
            brush.DrawIcon(icon, area, Tint, isShadow);
        }
        else if (isPlain)
        {
            brush.Canvas.DrawRect(area, brush.PaintFor(Tint));
        }

        brush.Canvas.RestoreToCount(saved);
    }

    private void ClipFill(SKCanvas canvas, SKRect area)
    {
        if (fill is ImageFill.Clockwise or ImageFill.Counterclockwise)
        {
            if (fillAmount >= 1)
                return;
            float radius = area.Width + area.Height;
            using var builder = new SKPathBuilder();
            builder.MoveTo(area.MidX, area.MidY);
            builder.ArcTo(new SKRect(area.MidX - radius, area.MidY - radius, area.MidX + radius, area.MidY + radius), -90, fillAmount * (fill == ImageFill.Clockwise ? 360 : -360), forceMoveTo: false);
            builder.Close();
            using var path = builder.Detach();
            canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
            return;
        }

        float hidden = 1 - fillAmount;
        switch (fill)
        {
            case ImageFill.FromLeft:
                area.Right -= area.Width * hidden;
                break;
            case ImageFill.FromRight:
                area.Left += area.Width * hidden;
                break;
            case ImageFill.FromBottom:
                area.Top += area.Height * hidden;
                break;
            default:
                area.Bottom -= area.Height * hidden;
                break;
        }

        canvas.ClipRect(area);
    }

    private void PaintSprite(Brush brush, Sprite shown, SKRect area)
    {
        var rect = shown.Rect;
        float top = shown.Texture.Height - rect.Max.Y;
        var part = SKRect.Create(rect.X, top, rect.Width, rect.Height);
        var border = shown.Border;
        if (border == default)
        {
            if (covers || !stretches)
            {
                float across = area.Width / rect.Width, up = area.Height / rect.Height, scale = covers ? Math.Max(across, up) : Math.Min(across, up);
                if (covers)
                    brush.Canvas.ClipRect(area);
                area = SKRect.Create(area.MidX - rect.Width * scale / 2, area.MidY - rect.Height * scale / 2, rect.Width * scale, rect.Height * scale);
            }

            brush.DrawTexture(shown.Texture, part, area, Tint, isShadow);
            return;
        }

        // The corners keep their size, edges stretch along, the middle both ways.
        float units = 100 / shown.PixelsPerUnit;
        float[] fromX = [part.Left, part.Left + border.X, part.Right - border.Z, part.Right];
        float[] fromY = [part.Top, part.Top + border.W, part.Bottom - border.Y, part.Bottom];
        float[] toX = [area.Left, area.Left + border.X * units, area.Right - border.Z * units, area.Right];
        float[] toY = [area.Top, area.Top + border.W * units, area.Bottom - border.Y * units, area.Bottom];
        for (int y = 0; y < 3; y++)
        {
            for (int x = 0; x < 3; x++)
                brush.DrawTexture(shown.Texture, new SKRect(fromX[x], fromY[y], fromX[x + 1], fromY[y + 1]), new SKRect(toX[x], toY[y], toX[x + 1], toY[y + 1]), Tint);
        }
    }
}
