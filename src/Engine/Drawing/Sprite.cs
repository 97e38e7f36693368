using System.Numerics;

namespace SceneEngine;

/// <summary>A part of a texture shown as a flat picture.</summary>
public sealed class Sprite : IAsset
{
    public Sprite(Texture texture, Rect? rect = null)
    {
        Texture = texture;
        Name = texture.Name;
        Rect = rect ?? new Rect(0, 0, texture.Width, texture.Height);
    }

    public string Name { get; set; }

    public Texture Texture { get; }

    /// <summary>In pixels of the texture, from its lower left corner.</summary>
    public Rect Rect { get; }

    /// <summary>The widths that keep their size when the picture is stretched: left, bottom, right, top, in pixels.</summary>
    public Vector4 Border { get; init; }

    /// <summary>0 to 1 of the rectangle.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>Empty edges that were cut off to save room: left, bottom, right, top, in pixels.</summary>
    public Vector4 Padding { get; init; }

    /// <summary>Its outline, when it shares its texture with others that reach into its rectangle.</summary>
    public SpriteOutline? Outline { get; init; }
}
