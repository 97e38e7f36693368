/*
 * Raises a creature's star rating for resources and trades spare copies of a creature for rewards.
 * Both public methods first find the creature in the collection and pass it to
 * FindCollectedSpecies for the checks they share. They then run their own checks, change the
 * profile in memory, and save and send last. Each refusal happens before the first change and
 * carries a prefix naming the operation.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<bool> IncreaseCreatureStarRating(long creatureDataRef)
    {
        const string refusal = "Can't increase creature star rating - ";
        var profile = ServerProfile.S;
        int maxStars = StaticData.S.Settings.MaxCreatureStars;
        if (profile.Collection.GetCreature(creatureDataRef) is not { } creature)
            return Refuse<bool>($"{refusal}creature #{creatureDataRef} was not found in player collection!");
        if (creature.Stars >= maxStars)
            return Refuse<bool>($"{refusal}max star rating {maxStars} is already reached!");
        if (FindCollectedSpecies(creature, refusal) is not { } species)
            return false;

        long presetId = species.StarRatingPresetId;
        // Settings are looked up for the rating to be reached: a creature with 2 stars needs the
        // entry for 3.
        int stars = creature.Stars + 1;
        if (!StaticData.S.CreatureStarRatingPresetsSettings.PresetsMap.TryGetValue(presetId, out var preset))
            return Refuse<bool>($"{refusal}star rating preset with id {presetId} doesn't exist!");
        if (preset.GetStarRatingSettings(stars) is not { } settings)
            return Refuse<bool>($"{refusal}preset #{presetId} doesn't contain settings for star rating {stars}");

        var price = settings.RequiredItems;
        // Finds the first resource the player is short of, so the message names one shortage even
        // if there are more. An empty price finds none and passes.
        if (Array.Find(price, x => profile.GetResource(x.Type) < x.Amount) is { } missing)
        {
            return Refuse<bool>(
                $"{refusal}not enough items - {missing.Amount} instances of resource {missing.Type} are required, "
                + $"while player has only {profile.GetResource(missing.Type)}");
        }

        creature.Stars = stars;
        price.ForEach(x => profile.ChangeResource(x.Type, -x.Amount));
        // Without a price no resource has changed, so Collection alone is announced.
        await SaveAndSendProfileChangesAsync(
            price.IsEmpty() ? ProfileUpdateFlags.Collection : ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection);
        return true;
    }

    public async Task<RewardList?> ExchangeCreatureForItems(long creatureDataRef)
    {
        const string refusal = "Can't exchange creature for items - ";
        if (ServerProfile.S.Collection.GetCreature(creatureDataRef) is not { } creature)
            return Refuse<RewardList>($"{refusal}creature #{creatureDataRef} was not found in player collection!");
        if (FindCollectedSpecies(creature, refusal) is not { } species)
            return null;
        // The pattern turns away both a missing list and an empty one.
        if (species.RewardsForExchange is not { IsEmpty: false } possible)
            return Refuse<RewardList>($"{refusal}no valid exchange rewards list for creature with id {creatureDataRef}!");
        if (creature.Count < 1)
            return Refuse<RewardList>($"{refusal}no available creatures with id {creatureDataRef}!");

        // Only the spare count drops; the creature stays in the collection with its level and
        // stars, even when Count goes from 1 to 0.
        creature.Count--;
        var rewards = GenerateRewards(possible, RewardSourceType.CreatureExchange);
        // ApplyRewardsLogic runs while the argument is being worked out, so the rewards are in the
        // profile before it is saved.
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Collection | ApplyRewardsLogic(rewards));
        return rewards;
    }

    /// <summary>
    /// Returns the static data of a creature that may be worked on, or null after a refusal, which
    /// callers must check. A level equal to the player's passes: at player level 7 a creature of
    /// level 7 is accepted and one of level 8 refused.
    /// </summary>
    private static CreatureData? FindCollectedSpecies(CollectedCreatureInfo creature, string refusal)
    {
        if (creature.CollectionState != CreatureCollectionState.Collected)
            return Refuse<CreatureData>($"{refusal}wrong state: creature is not collected!");
        if (creature.Level > ServerProfile.S.Progress.Level)
            return Refuse<CreatureData>($"{refusal}creature will become available only on player level {creature.Level}!");
        return StaticData.S.Creatures.GetValueOrDefault(creature.DataRef)
            ?? Refuse<CreatureData>($"{refusal}no creature data with id {creature.DataRef}!");
    }
}
