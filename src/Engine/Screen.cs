using System.Numerics;

namespace SceneEngine;

/// <summary>The picture's size in pixels, set by whoever draws. Without a window it is a telephone's upright screen.</summary>
public sealed class Screen
{
    public event Action? Resized;

    public int Width { get; private set; } = 1080;

    public int Height { get; private set; } = 1920;

    /// <summary>Pixels an inch.</summary>
    public float Dpi { get; private set; } = 160;

    public Vector2 Size => new(Width, Height);

    /// <summary>Nearly half as wide again as high, or broader.</summary>
    public bool IsBroad => Width >= 1.45f * Height;

    /// <summary>What draws, by its own name.</summary>
    public string Device { get; set; } = "";

    /// <summary>How much the picture may cost: 0 little, 1 more, 2 as beautiful as it gets.</summary>
    public int QualityLevel { get; set; } = 2;

    /// <summary>Frames a second that are enough.</summary>
    public int FrameRate { get; set; } = 60;

    public void Resize(int width, int height, float dpi)
    {
        // A minimised window has no size, but what is computed from it must stay usable.
        (width, height) = (Math.Max(width, 1), Math.Max(height, 1));
        if (width == Width && height == Height && dpi == Dpi)
            return;
        (Width, Height, Dpi) = (width, height, dpi);
        Resized?.Invoke();
    }
}
