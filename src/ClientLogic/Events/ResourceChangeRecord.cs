using RuvAzor.Data;

namespace OrvikClient.Logic;

public sealed record ResourceChangeRecord(ResourceType ResourceType, int OldValue, int NewValue)
{
    public int Delta => NewValue - OldValue;

    public override string ToString() => $"[{ResourceType} {OldValue}->{NewValue}]";
}
