using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Puts an event into the queue, with others that follow from it.</summary>
public interface IEventConverter
{
    void AddToQueue(IGameEvent ev, Queue<IGameEvent> gameEventsQueue);
}
