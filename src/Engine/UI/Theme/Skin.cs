using System.Numerics;

namespace SceneEngine;

/// <summary>The surface of an element: a shape and what is drawn on it, from back to front.</summary>
public sealed record Skin(string Name)
{
    public SkinShape Shape { get; init; }

    /// <summary>The corners' radius: one for all, or top left, top right, bottom right, bottom left.</summary>
    public float[] Radii { get; init; } = [0];

    /// <summary>Room at the edges for what stands on it: left, top, right, bottom.</summary>
    public Vector4 Padding { get; init; }

    public SkinLayer[] Layers { get; init; } = [];

    /// <summary>Nothing shines through it or past its corners.</summary>
    public bool IsOpaque => Shape == SkinShape.Round && Radii.All(x => x == 0)
        && Layers.Any(x => x is { Kind: SkinLayerKind.Fill, Height: 1 } && x.Inset == Vector4.Zero && x.Colors.All(c => c.Alpha == byte.MaxValue));
}
