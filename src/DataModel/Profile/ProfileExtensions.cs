/*
 * Reads and changes a profile's resources, and looks up creatures, pets, events and upgrades by
 * reference or type. Resource reads go straight to the dictionary and treat a missing entry as 0
 * or null, while both setters go through GetOrAddResource. The overloads on ProfileFullInfo only
 * forward to those on its Progress.
 */
namespace RuvAzor.Data;

/// <summary>The profile helpers that the rules and the windows share. Reading never creates an entry, changing always does.</summary>
public static class ProfileExtensions
{
    /// <summary>
    /// Progress must be present: in a partial profile without it, this and the matching
    /// ChangeResource throw.
    /// </summary>
    public static int GetResource(this ProfileFullInfo profile, ResourceType res) => profile.Progress!.GetResource(res);

    public static int GetResource(this ProfileProgress profile, ResourceType res) =>
        profile.Resources.GetValueOrDefault(res)?.Amount ?? 0;

    public static int ChangeResource(this ProfileFullInfo profile, ResourceType res, int delta) =>
        profile.Progress!.ChangeResource(res, delta);

    /// <summary>The only way to change an amount; more than there is empties the resource. Returns the new amount.</summary>
    public static int ChangeResource(this ProfileProgress profile, ResourceType res, int delta)
    {
        var entry = profile.GetOrAddResource(res);
        // The sum is made in long so that it cannot wrap before the clamp. With 5 held, a delta of
        // -8 gives 0; near int.MaxValue, a large gain stops at int.MaxValue.
        entry.Amount = (int)Math.Clamp((long)entry.Amount + delta, 0, int.MaxValue);
        // The record follows the clamped amount and only rises: losing rating leaves it as it was.
        if (res == ResourceType.Rating)
            profile.HighestRating = Math.Max(profile.HighestRating, entry.Amount);
        return entry.Amount;
    }

    public static long? GetLastRestoreTimeUTC(this ProfileProgress profile, ResourceType res) =>
        profile.Resources.GetValueOrDefault(res)?.LastRestoreTimeUTC;

    /// <summary>
    /// Creates the entry with amount 0 if there is none, even when the time given is null.
    /// </summary>
    public static void SetLastRestoreTimeUTC(this ProfileProgress profile, ResourceType res, long? restoreTimeUTC) =>
        profile.GetOrAddResource(res).LastRestoreTimeUTC = restoreTimeUTC;

    /// <summary>
    /// Improvement values start at 1 but the array at 0, so value 1 reads Upgrades[0]. Value 0
    /// becomes index -1, which gives 0, as does an index past the end.
    /// </summary>
    public static float GetUpgrade(this ProfileProgress progress, PlayerImprovementType t) =>
        progress.Upgrades.ElementAtOrDefault((int)t - 1);

    public static bool IsCreatureUnavailableForGladiatorArena(this ProfileProgress progress, long dataRef) =>
        progress.SequentialGladiatorArenaUnavailableCreaturesList.Contains(dataRef);

    public static void GladiatorArenaRegisterUnavailableCreature(this ProfileProgress progress, long dataRef) =>
        progress.SequentialGladiatorArenaUnavailableCreaturesList.Add(dataRef);

    public static CollectedCreatureInfo? GetCreature(this ProfileCollection collection, long dataRef) =>
        collection.Creatures.Find(dataRef, static x => x.DataRef);

    public static CollectedPetInfo? GetPet(this ProfileCollection collection, long dataRef) =>
        collection.Pets.Find(dataRef, static x => x.DataRef);

    public static bool IsViewed(this CollectedCreatureInfo? c) => c != null && c.CollectionState != CreatureCollectionState.Unknown;

    public static PlayerEventInfo? GetEventInfo(this ProfileItems items, long dataRef) =>
        items.PlayerEvents.Find(dataRef, static x => x.EventDataRef);

    /// <summary>
    /// Not an extension method; it forwards to the one in ProfileQuestsExtention.
    /// </summary>
    public static IEnumerable<QuestItemInfo> GetActive(ProfileQuests quests, params QuestType[] types) => quests.GetActive(types);

    private static ProfileResourceInfo GetOrAddResource(this ProfileProgress profile, ResourceType res)
    {
        if (!profile.Resources.TryGetValue(res, out var entry))
            profile.Resources.Add(res, entry = new ProfileResourceInfo());
        return entry;
    }
}
