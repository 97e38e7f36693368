using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>One thing drawn on a surface.</summary>
public sealed record SkinLayer(SkinLayerKind Kind)
{
    /// <summary>One colour or a gradient.</summary>
    public SKColor[] Colors { get; init; } = [SKColors.White];

    /// <summary>How far inside the surface's edges it lies: left, top, right, bottom.</summary>
    public Vector4 Inset { get; init; }

    /// <summary>Its own radii; else the surface's, less the inset.</summary>
    public float[]? Radii { get; init; }

    public SkinShape? Shape { get; init; }

    /// <summary>The width of a line, or the size of a star.</summary>
    public float Width { get; init; } = 2;

    public Vector2 Offset { get; init; }

    public float Blur { get; init; }

    /// <summary>The share of the height it takes up, from the top.</summary>
    public float Height { get; init; } = 1;

    /// <summary>How many stars or rays.</summary>
    public int Count { get; init; } = 12;

    public bool IsHorizontal { get; init; }

    public bool IsRadial { get; init; }
}
