using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>Comes right before the profile update that carries the new amounts.</summary>
public sealed class ResourcesChangedEvent : IGameEvent
{
    public ResourceChangeRecord[] Changes { get; set; } = [];
}
