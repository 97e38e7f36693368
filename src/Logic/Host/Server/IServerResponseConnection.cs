using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The client's ear for what happens in the rules. Both ways do nothing as long as there is no client.</summary>
public interface IServerResponseConnection
{
    /// <summary>Puts the event at the end of the client's queue; ends when it is queued, not when it is applied.</summary>
    Task QueueGameEventAsync(IGameEvent ev);

    /// <summary>Applies the event at once, on the calling thread.</summary>
    void ProcessGameEvent(IGameEvent ev);
}
