using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>The rules' way to the client. What happens before there is a client, or after, is nobody's business.</summary>
public sealed class ServerLocalConnection : IServerResponseConnection
{
    public Task QueueGameEventAsync(IGameEvent ev) =>
        Client.S?.GameEventQueue.AddEventAsync(ev, CancellationToken.None) ?? Task.CompletedTask;

    public void ProcessGameEvent(IGameEvent ev) => Client.S?.GameEvents.ApplyEvent(ev);
}
