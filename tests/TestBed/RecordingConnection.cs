using RuvAzor.Data;
using RuvAzor.Host;

namespace TestBed;

/// <summary>Keeps every event of the rules, in the order of arrival.</summary>
public sealed class RecordingConnection : IServerResponseConnection
{
    public List<IGameEvent> Events { get; } = [];

    /// <summary>The parts of the profile announced since the last <see cref="Forget"/>.</summary>
    public ProfileUpdateFlags Announced =>
        Of<ProfileUpdatedEvent>().Aggregate(ProfileUpdateFlags.None, (flags, x) => flags | x.Profile.Changes);

    public IEnumerable<T> Of<T>()
        where T : IGameEvent => Events.OfType<T>();

    public void Forget() => Events.Clear();

    /// <summary>Whoever waits for it goes on a turn later, so that operations started together interleave.</summary>
    public async Task QueueGameEventAsync(IGameEvent ev)
    {
        Events.Add(ev);
        await Task.Yield();
    }

    public void ProcessGameEvent(IGameEvent ev) => Events.Add(ev);
}
