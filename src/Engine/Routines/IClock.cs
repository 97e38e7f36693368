namespace SceneEngine;

/// <summary>A clock that scenes run by. Besides the frame's own (<see cref="FrameTime"/>) a scene has clocks it can pause.</summary>
public interface IClock
{
    /// <summary>Seconds on this clock.</summary>
    float Time { get; }

    /// <summary>Seconds that the current frame lasts on this clock; 0 while it is paused.</summary>
    float DeltaTime { get; }

    bool IsPaused { get; }
}
