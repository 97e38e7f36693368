namespace SceneEngine;

public enum TouchPhase
{
    Began = 0,
    Moved = 1,
    Stationary = 2,
    Ended = 3,

    /// <summary>The window lost the finger; nothing was meant by it.</summary>
    Canceled = 4,
}
