using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>A texture stretched over the rectangle, such as what a camera sees.</summary>
public sealed class RawImage : Control
{
    private Texture? texture;
    private Rect part = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => texture;
        set => Show(ref texture, value);
    }

    /// <summary>The part that is shown, 0 to 1 from the lower left corner; beyond that the picture repeats.</summary>
    public Rect Part
    {
        get => part;
        set => Show(ref part, value);
    }

    /// <summary>It keeps its proportions and fills the rectangle; what does not fit is cut off.</summary>
    public bool Covers { get; set; }

    /// <summary>A camera's picture changes without anybody telling.</summary>
    protected internal override void OnLateUpdate()
    {
        if (texture is RenderTarget)
            Interface.MarkChanged();
    }

    protected override Vector2 MeasureContent(float available) => texture == null ? Vector2.Zero : new Vector2(texture.Width, texture.Height);

    protected override void Paint(Brush brush, SKRect area)
    {
        if (texture == null)
            return;
        var shown = SKRect.Create(part.X * texture.Width, (1 - part.Max.Y) * texture.Height, part.Width * texture.Width, part.Height * texture.Height);
        if (Covers)
            shown = shown.AspectFit(area.Size);
        if (new SKRect(0, 0, texture.Width, texture.Height).Contains(shown))
            brush.DrawTexture(texture, shown, area, Color);
        else
            brush.DrawTiles(texture, area, SKMatrix.CreateTranslation(-shown.Left, -shown.Top).PostConcat(SKMatrix.CreateScale(area.Width / shown.Width, area.Height / shown.Height)).PostConcat(SKMatrix.CreateTranslation(area.Left, area.Top)), Color);
    }
}
