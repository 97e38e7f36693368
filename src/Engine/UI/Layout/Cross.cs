namespace SceneEngine;

/// <summary>Where elements stand across the direction of their row or column.</summary>
public enum Cross
{
    Start,
    Center,
    End,

    /// <summary>From edge to edge.</summary>
    Fill,
}
