namespace SceneEngine;

/// <summary>The outline of a surface.</summary>
public enum SkinShape
{
    /// <summary>A rectangle with round corners.</summary>
    Round,
    Pill,
    Circle,

    /// <summary>A ribbon with notched ends.</summary>
    Flag,
    Hex,
    Shield,
}
