/*
 * Pairs a creature rarity with its number of uncollected species, for
 * TameXCreaturesOfYRarityData.CanBeGivenOut.
 */
namespace RuvAzor.Data;

public class UntamedCountByRarity
{
    public CreatureRarityType crType { get; set; }

    public int Count { get; set; }
}
