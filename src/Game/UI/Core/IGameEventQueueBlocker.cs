namespace Core;

/// <summary>A window or overlay that can keep the game's events waiting, so that nothing changes behind its back.</summary>
public interface IGameEventQueueBlocker
{
    bool IsEventBlocked { get; }
}
