using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>What has happened and is still to be shown. The game applies one event a frame, when its windows are ready for it.</summary>
public sealed class GameEventQueue(IEventConverter converter)
{
    private readonly Lock guard = new();
    private Queue<IGameEvent> events = new();

    public bool IsEmpty => events.Count == 0;

    public Task AddEventAsync(IGameEvent ev, CancellationToken ct)
    {
        if (ct.IsCancellationRequested)
            return Task.FromCanceled(ct);
        AddEvent(ev);
        return Task.CompletedTask;
    }

    /// <summary>Events may come from any thread.</summary>
    public void AddEvent(IGameEvent ev)
    {
        lock (guard)
            converter.AddToQueue(ev, events);
    }

    /// <summary>False when there is no event, or the filter holds the first one back.</summary>
    public bool ProcessNextEvent(Func<IGameEvent, bool>? processFilter = null)
    {
        IGameEvent? next;
        lock (guard)
        {
            if (!events.TryPeek(out next) || processFilter?.Invoke(next) == false)
                return false;
            events.Dequeue();
        }

        Client.S.GameEvents.ApplyEvent(next);
        return true;
    }

    /// <summary>Whether such an event waits, at any place.</summary>
    public bool NextEventTypeIs<T>()
        where T : IGameEvent => HasEvents(x => x is T);

    public bool HasEvents(Func<IGameEvent, bool> selector)
    {
        lock (guard)
            return events.Any(selector);
    }

    /// <summary>Forgets the events that are meant; all of them without a selector.</summary>
    public void Clear(Func<IGameEvent, bool>? selector = null)
    {
        lock (guard)
            events = new Queue<IGameEvent>(events.Where(x => selector?.Invoke(x) == false));
    }
}
