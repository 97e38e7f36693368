/*
 * Raises creatures by a level and records which species the player has seen. UpgradeCreatureAsync
 * checks the limits, then lets RaiseToBaseLevel or BuyLevel change the creature; None from either
 * means that nothing changed and ends the call with null. After a change the basic ability
 * follows, rewards are generated, and the profile is saved and sent before the level-up check.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<UpgradeCreatureRes?> UpgradeCreatureAsync(long dataRef, bool wasCollected)
    {
        var creature = FindCollected(dataRef);
        // A creature at level 4 needs a player of at least level 5 and a price at index 4 of
        // CreatureLevels. NumUpgrades caps the level only from 1 up; 0 means no cap. These checks
        // also hold for a newly collected creature, which pays nothing.
        if (creature == null
            || creature.Level >= ServerProfile.S.Progress.Level
            || !StaticData.S.Creatures.TryGetValue(dataRef, out var species)
            || (species.NumUpgrades >= 1 && creature.Level >= species.NumUpgrades)
            || StaticData.S.CreatureLevels.ElementAtOrDefault(creature.Level)?.GetUpgradeLevelData(species.Rarity) is not { } price)
        {
            return null;
        }

        var changes = wasCollected ? RaiseToBaseLevel(creature, species) : BuyLevel(creature, price);
        if (changes == ProfileUpdateFlags.None)
            return null;

        // The result can be dropped, because both ways of raising the level already announce
        // Collection.
        UpgradeBasicCreatureAbility(species, creature);
        var rewards = GenerateRewards(species.RewardsForLevelUp, RewardSourceType.Upgrade);
        // Only a bought level applies its rewards here; otherwise they are just returned and
        // passed to the level-up check.
        if (!wasCollected)
            changes |= ApplyRewardsLogic(rewards);
        await SaveAndSendProfileChangesAsync(changes);
        await CheckLevelUpAsync(rewards);
        return new UpgradeCreatureRes { Creature = creature, Rewards = rewards };
    }

    public async Task ViewCreatureAsync(long dataRef)
    {
        if (!StaticData.S.Creatures.ContainsKey(dataRef))
        {
            Log.LogError($"Data #{dataRef} not found!");
            return;
        }

        var collection = ServerProfile.S.Collection;
        var creature = collection.GetCreature(dataRef);
        // Runs before the null check, so IsViewed has to take a null creature as not viewed.
        if (creature.IsViewed())
            return;
        if (creature == null)
            collection.Creatures = [.. collection.Creatures, creature = new CollectedCreatureInfo { DataRef = dataRef }];
        creature.CollectionState = CreatureCollectionState.NotCollected;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Collection);
    }

    private static CollectedCreatureInfo? FindCollected(long dataRef) =>
        ServerProfile.S.Collection.GetCreature(dataRef) is { CollectionState: CreatureCollectionState.Collected } creature ? creature : null;

    private static ProfileUpdateFlags RaiseToBaseLevel(CollectedCreatureInfo creature, CreatureData species)
    {
        // A level equal to the base still counts as raised; only a higher one gives None.
        if (creature.Level > species.BaseLevel)
            return ProfileUpdateFlags.None;
        creature.Level = species.BaseLevel;
        return ProfileUpdateFlags.Collection;
    }

    private static ProfileUpdateFlags BuyLevel(CollectedCreatureInfo creature, UpgradeLevelData price)
    {
        // Both costs are checked before either is taken. With 5 spare copies and a price of 3, 2
        // remain.
        if (creature.Count < price.Creatures || ServerProfile.S.GetResource(price.MoneyType) < price.Price)
            return ProfileUpdateFlags.None;
        creature.Count -= price.Creatures;
        creature.Level++;
        ServerProfile.S.ChangeResource(price.MoneyType, -price.Price);
        return ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection;
    }
}
