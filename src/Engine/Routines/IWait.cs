namespace SceneEngine;

/// <summary>Something a routine can wait for: asked once a frame, goes on when it says false.</summary>
public interface IWait
{
    bool KeepWaiting { get; }
}
