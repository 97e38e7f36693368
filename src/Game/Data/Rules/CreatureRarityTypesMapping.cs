using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The rarities that an opponent may have against one of the player's.</summary>
public sealed class CreatureRarityTypesMapping
{
    public CreatureRarityType SourceCreatureRarirty { get; set; }

    public CreatureRarityType[] TargetCreatureRarities { get; set; } = [];
}
