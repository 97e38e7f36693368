namespace OrvikClient.Fx;

/// <summary>A clock of a scene that can be paused.</summary>
public interface IUpdateController : IClock
{
    event PauseChangedEvent? OnPauseChanged;
}
