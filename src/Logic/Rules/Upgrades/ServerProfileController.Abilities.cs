/*
 * Raises creature abilities, either for a price or along with the creature's level.
 * UpgradeCreatureAbilityAsync sells one level of an ability that has upgrade prices, then saves
 * and sends. UpdateCreaturesBasicAbilities brings unpriced basic abilities up to their creatures'
 * levels and leaves saving to its caller. Both rely on GetOrAddAbility, which starts an unknown
 * ability at level 1.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<bool> UpgradeCreatureAbilityAsync(long creatureDataRef, CreatureAbilityType type)
    {
        if (FindCollected(creatureDataRef) is not { } creature
            || StaticData.S.Creatures.GetValueOrDefault(creatureDataRef)?.GetAbility(type) is not { UpgradePrices: { } prices } data)
        {
            return false;
        }

        int level = creature.GetAbility(type)?.Level ?? 1;
        // With BaseLevel 5, leaving ability level 1 needs creature level 5, and leaving level 3
        // needs 7. The price of a step is at index level - 1, so the end of the list is also the
        // highest level.
        if (level + data.BaseLevel - 1 > creature.Level
            || prices.ItemsList.ElementAtOrDefault(level - 1) is not { } price
            || !price.Resources.TrueForAll(x => ServerProfile.S.GetResource(x.Type) >= x.Amount))
        {
            return false;
        }

        // The resources were all checked above, so nothing is raised or paid halfway.
        GetOrAddAbility(creature, type).Level++;
        price.Resources.ForEach(x => ServerProfile.S.ChangeResource(x.Type, -x.Amount));
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection);
        return true;
    }

    /// <summary>Lets every collected creature's basic ability follow its level; true when one has changed.</summary>
    internal static bool UpdateCreaturesBasicAbilities()
    {
        bool hasChanged = false;
        foreach (var creature in ServerProfile.S.Collection.Creatures)
        {
            if (creature.CollectionState == CreatureCollectionState.Collected
                && StaticData.S.Creatures.TryGetValue(creature.DataRef, out var species))
            {
                // The |= still calls the method once hasChanged is true, so later creatures are
                // not skipped.
                hasChanged |= UpgradeBasicCreatureAbility(species, creature);
            }
        }

        return hasChanged;
    }

    /// <summary>A basic ability that is not for sale has its creature's level; true when it has changed.</summary>
    private static bool UpgradeBasicCreatureAbility(CreatureData creatureData, CollectedCreatureInfo creatureInfo)
    {
        if (creatureData.BasicAbility is not { } basic || creatureInfo.Level < basic.BaseLevel)
            return false;
        var ability = GetOrAddAbility(creatureInfo, CreatureAbilityType.Basic);
        // A basic ability with prices is left to UpgradeCreatureAbilityAsync.
        if (basic.UpgradePrices != null || ability.Level == creatureInfo.Level)
            return false;
        ability.Level = creatureInfo.Level;
        return true;
    }

    private static CreatureAbilityInfo GetOrAddAbility(CollectedCreatureInfo creature, CreatureAbilityType type)
    {
        if (creature.GetAbility(type) is { } known)
            return known;
        var ability = new CreatureAbilityInfo(type, 1);
        // Builds a new collection, so an Abilities reference taken earlier does not contain the
        // added ability.
        creature.Abilities = [.. creature.Abilities, ability];
        return ability;
    }
}
