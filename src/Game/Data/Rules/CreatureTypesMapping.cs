using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The types that an opponent may have against one of the player's.</summary>
public sealed class CreatureTypesMapping
{
    public CreatureType SourceCreatureType { get; set; }

    public CreatureType[] TargetCreatureTypes { get; set; } = [];
}
