using SkiaSharp;

namespace SceneEngine;

/// <summary>One path of an icon.</summary>
public sealed record IconPart(SKPath Path)
{
    /// <summary>One colour, or a gradient from its top down.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];

    public SKColor OutlineColor { get; init; }

    public float OutlineWidth { get; init; }

    /// <summary>Draws the path as a line so wide instead of filling it.</summary>
    public float LineWidth { get; init; }

    /// <summary>How strongly light falls on it from above.</summary>
    public float Shine { get; init; }
}
