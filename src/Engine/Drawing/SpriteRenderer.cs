using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a sprite as a flat picture in the world, in the node's xy plane.</summary>
public sealed class SpriteRenderer : Renderer
{
    public Sprite? Sprite { get; set; }

    public Color Color { get; set; } = Color.White;

    /// <summary>The picture's rectangle in the node's space.</summary>
    public Rect LocalRect
    {
        get
        {
            if (Sprite == null)
                return default;
            var size = Sprite.Rect.Size / Sprite.PixelsPerUnit;
            return new Rect(-size * Sprite.Pivot, size);
        }
    }

    public override Bounds Bounds => new Bounds(new Vector3(LocalRect.Min, 0), new Vector3(LocalRect.Max, 0)).Transform(Node.ToWorld);
}
