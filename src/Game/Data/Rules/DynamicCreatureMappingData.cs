using RuvAzor.Data;

namespace OrvikClient.Data;

/// <summary>The possible opponents of the player's creatures of one type, by the rarity's value minus 1.</summary>
public sealed class DynamicCreatureMappingData
{
    public DynamicCreatureRarityMappingData[] CreatureIdVariantsDataByRarityType { get; } =
        [.. Enum.GetValues<CreatureRarityType>().Select(_ => new DynamicCreatureRarityMappingData())];
}
