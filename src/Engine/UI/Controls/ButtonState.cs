namespace SceneEngine;

public enum ButtonState
{
    Normal,

    /// <summary>The mouse is over it; a finger never is.</summary>
    Highlighted,
    Pressed,
    Disabled,
}
