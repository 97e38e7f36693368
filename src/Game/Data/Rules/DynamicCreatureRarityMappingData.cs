/*
 * Collects creature ids for one rarity value; the list starts empty.
 */
namespace OrvikClient.Data;

public sealed class DynamicCreatureRarityMappingData
{
    public List<long> CreatureIdVariantsList { get; } = [];
}
