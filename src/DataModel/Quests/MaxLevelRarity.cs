/*
 * Pairs a creature rarity with a level, as IQuestGeneratedParamsCtx.GetMaxLevels returns them.
 */
namespace RuvAzor.Data;

public class MaxLevelRarity
{
    public CreatureRarityType crType { get; set; }

    public int MaxLevel { get; set; }
}
