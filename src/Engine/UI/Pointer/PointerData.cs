using System.Numerics;

namespace SceneEngine;

/// <summary>One finger or the mouse on its way over the interface; the same object from press to release.</summary>
public sealed class PointerData(int id)
{
    /// <summary>The mouse's left button as a pointer.</summary>
    public const int Mouse = -1;

    /// <summary><see cref="Mouse"/>, or the finger's number.</summary>
    public int Id { get; } = id;

    /// <summary>Pixels from the lower left corner.</summary>
    public Vector2 Position { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>The way since the last frame, in pixels.</summary>
    public Vector2 Delta { get; set; }

    /// <summary>Notches of the mouse wheel.</summary>
    public float Wheel { get; set; }

    /// <summary>The press has become a drag: no click follows.</summary>
    public bool IsDragging { get; internal set; }

    /// <summary>What the pointer is over.</summary>
    public SceneObject? Over { get; internal set; }

    /// <summary>What it was pressed on.</summary>
    public SceneObject? Pressed { get; internal set; }

    /// <summary>Who gets the drag. Whoever hands a drag on sets it.</summary>
    public SceneObject? Dragged { get; set; }
}
