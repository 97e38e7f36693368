/*
 * Sets the player's collected creatures against the static data and gives levels and numbers by
 * rarity for quests. No result is kept, so each call reads ServerProfile.S and StaticData.S anew.
 */
using RuvAzor.Data;
using RuvAzor.Utils;

namespace RuvAzor.Host;

/// <summary>What quests ask about the live profile's creatures.</summary>
internal sealed class QuestGeneratedParametersCtx(Random rand) : IQuestGeneratedParamsCtx
{
    public Random Rand => rand;

    /// <summary>
    /// Creatures unknown to the static data are left out, since RarityOf has to look each one up
    /// there.
    /// </summary>
    private static IEnumerable<CollectedCreatureInfo> Collected =>
        ServerProfile.S.Collection.Creatures.Where(
            x => x.CollectionState == CreatureCollectionState.Collected && StaticData.S.Creatures.ContainsKey(x.DataRef));

    public int GetCreatureLevel(long dataRef) => Collected.FirstOrDefault(x => x.DataRef == dataRef)?.Level ?? 0;

    /// <summary>
    /// Lowest rarity value first; a rarity with nothing collected has no entry.
    /// </summary>
    public IEnumerable<MaxLevelRarity> GetMaxLevels(CreatureRarityType[] rarities) =>
        Collected.GroupBy(RarityOf).OrderBy(x => x.Key).Select(x => new MaxLevelRarity { crType = x.Key, MaxLevel = x.Max(c => c.Level) });

    /// <summary>
    /// Of 10 available and 4 collected, 6 are left. Collected creatures needn't be among the
    /// available ones, so 10 and 12 would give -2, which becomes 0.
    /// </summary>
    public IEnumerable<UntamedCountByRarity> GetUntamedCount(CreatureRarityType[] rarities) => rarities.Select(
        rarity => new UntamedCountByRarity
        {
            crType = rarity,
            Count = Math.Max(
                0, StaticData.S.Creatures.AvailableToPlayer().Count(x => x.Rarity == rarity) - Collected.Count(x => RarityOf(x) == rarity)),
        });

    public int GetAllUntamedCount() => Math.Max(0, StaticData.S.Creatures.AvailableToPlayer().Count() - Collected.Count());

    private static CreatureRarityType RarityOf(CollectedCreatureInfo creature) => StaticData.S.Creatures[creature.DataRef].Rarity;
}
