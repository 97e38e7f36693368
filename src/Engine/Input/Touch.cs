using System.Numerics;

namespace SceneEngine;

/// <summary>A finger on the screen in this frame. The left mouse button is finger 0.</summary>
/// <param name="Position">Pixels from the lower left corner.</param>
/// <param name="Delta">How far it moved since the last frame.</param>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Delta)
{
    /// <summary>It is on the screen, not just leaving it.</summary>
    public bool IsDown => Phase < TouchPhase.Ended;
}
