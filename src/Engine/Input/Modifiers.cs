namespace SceneEngine;

/// <summary>Keys that change what others do in a text.</summary>
[Flags]
public enum Modifiers
{
    None = 0,
    Shift = 1,

    /// <summary>Whatever the system copies and pastes with.</summary>
    Command = 2,
}
