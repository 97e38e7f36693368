namespace SceneEngine;

/// <summary>Where the elements of a row or column gather along its direction.</summary>
public enum Along
{
    Start,
    Center,
    End,

    /// <summary>The first and the last at the edges, the others between them.</summary>
    Between,
}
