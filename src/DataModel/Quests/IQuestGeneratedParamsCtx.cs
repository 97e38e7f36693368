namespace RuvAzor.Data;

/// <summary>What a quest may know of the player it is given to.</summary>
public interface IQuestGeneratedParamsCtx
{
    Random Rand { get; }

    /// <summary>0 without a creature of the species.</summary>
    int GetCreatureLevel(long dataRef);

    /// <summary>Leaves out rarities of which the player has no creature.</summary>
    IEnumerable<MaxLevelRarity> GetMaxLevels(CreatureRarityType[] rarities);

    /// <summary>How many species of each rarity the player hasn't collected yet.</summary>
    IEnumerable<UntamedCountByRarity> GetUntamedCount(CreatureRarityType[] rarities);

    int GetAllUntamedCount();
}
