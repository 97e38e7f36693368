using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>
    /// The rewards are there for a species that is new to the collection; the caller applies and announces them.
    /// The collection itself has changed when this first waits.
    /// </summary>
    private async Task<AddCollectedCreatureRes> AddCreatureToCollectionAsync(CreatureData dataForAdd, int count, bool isCaughtByHand)
    {
        var collection = ServerProfile.S.Collection;
        var creature = collection.GetCreature(dataForAdd.DataId);
        if (creature == null)
            collection.Creatures = [.. collection.Creatures, creature = new CollectedCreatureInfo { DataRef = dataForAdd.DataId }];
        creature.Count += count;
        if (isCaughtByHand)
            creature.CaughtByHandCount += count;
        TryAddCreatureToTeam(BattleTeamType.Arena, dataForAdd.DataId);

        var result = new AddCollectedCreatureRes { Creature = creature };
        if (creature.CollectionState == CreatureCollectionState.Collected)
            return result;

        creature.CollectionState = CreatureCollectionState.Collected;
        creature.Level = 0;
        result.Rewards = DrawRewards(dataForAdd.RewardsForFirstAdd);
        if (await UpgradeCreatureAsync(dataForAdd.DataId, wasCollected: true) is { } upgrade)
            result.Rewards.AddRange(upgrade.Rewards.Rewards);
        return result;
    }

    /// <summary>To be asked before the creature joins the collection.</summary>
    private ProfileUpdateFlags CountNewSpecies(CreatureData species) =>
        FindCollected(species.DataId) == null ? Quests.OnCreatureCollected(species.Rarity) : ProfileUpdateFlags.None;
}
