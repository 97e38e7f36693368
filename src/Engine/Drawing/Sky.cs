using System.Numerics;

namespace SceneEngine;

/// <summary>What cameras see behind everything; at the horizon it has the colour of the fog.</summary>
public sealed record Sky
{
    public Color Top { get; init; } = new(0.31f, 0.66f, 0.93f);

    public Color Middle { get; init; } = new(0.66f, 0.86f, 0.96f);

    /// <summary>Round the light, near the horizon.</summary>
    public Color Glow { get; init; } = new(1, 0.94f, 0.8f);

    public float Stars { get; init; }

    /// <summary>Half the moon's width in degrees; 0 for none.</summary>
    public float Moon { get; init; }

    public Vector3 ToMoon { get; init; } = Vector3.UnitZ;
}
