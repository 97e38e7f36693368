using SkiaSharp;

namespace SceneEngine;

/// <summary>How a text is written.</summary>
public sealed record TextStyle(FontFace Face)
{
    public const string Default = "body";

    public float Size { get; init; } = 36;

    /// <summary>One colour, or a gradient from the top of the capitals down.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];

    public SKColor OutlineColor { get; init; }

    /// <summary>The width of the stroke; half of it is covered by the letter.</summary>
    public float OutlineWidth { get; init; }

    public SKColor ShadowColor { get; init; }

    /// <summary>How far below the text its shadow lies; 0 for none.</summary>
    public float ShadowDrop { get; init; }

    /// <summary>Additional room between letters.</summary>
    public float Tracking { get; init; }

    /// <summary>From line to line, in sizes.</summary>
    public float LineHeight { get; init; } = 1.14f;
}
