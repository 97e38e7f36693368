/*
 * Runs the egg incubator on three values in the profile: the start time, the seconds credited as
 * spent, and the start of the pause after a speed-up. GetIncubationSecondsLeft combines the first
 * two with the clock. EndIncubationTimes, called through UpdateIncubationAsync, clears a pause
 * that is over and marks a finished incubation, and GetIncubatedPetAsync then empties the
 * incubator and adds the pet. SetIncubation resets all three values together, so they can't
 * contradict each other.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// An incubation runs while it has a start time. A finished one has none, and all its time is spent; so it waits for the player.
public sealed partial class ServerProfileController
{
    public async Task SetLastIncubationTimeUTC()
    {
        // Only the start time changes; seconds already credited still count.
        ServerProfile.S.Base.LastIncubationTimeUTCTicks = GameplayTime.UtcTicks;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
    }

    /// <summary>Begins an incubation anew by the device's clock.</summary>
    public async Task ActivateEggItem(PetEggItemData? eggData)
    {
        if (eggData == null)
            Log.LogError("Cannot get egg data");
        ServerProfile.S.Base.LastIncubationTimeUTCTicks = GameplayTime.LocalClientUtcNowTicks;
        ServerProfile.S.Base.IncubationTimeSpendSeconds = 0;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
    }

    public async Task UpdateIncubationAsync() =>
        await SaveAndSendProfileChangesAsync(EndIncubationTimes() ? ProfileUpdateFlags.Base : ProfileUpdateFlags.None);

    public async Task SpeedUpIncubationAsync()
    {
        if (FindEggInIncubator() is not { } egg)
            return;
        var player = ServerProfile.S.Base;
        // The credit is added to what was spent before, and the start time stays: 1800 seconds
        // plus a session of 2 hours gives 9000. Time on the clock goes on counting beside it.
        player.IncubationTimeSpendSeconds =
            (float)(DataTime.Seconds(player.IncubationTimeSpendSeconds) + DataTime.Hours(egg.IncubationSessionTimeHours)).TotalSeconds;
        player.StartIncubationSpeedUpTimeUTCTicks = GameplayTime.UtcTicks;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base);
    }

    public async Task<bool> GetIncubatedPetAsync()
    {
        var profile = ServerProfile.S;
        if (profile.Base.LastIncubationEggTypeId is not { } eggId)
        {
            Log.LogError("No last incubation egg type id: ");
            return false;
        }

        // Egg and pet are looked up before anything changes, so an unknown one leaves the
        // incubator as it was.
        if (StaticData.S.GetPetEggItemData(eggId) is not { } egg || StaticData.S.GetPetData(egg.PetId) is not { } pet)
        {
            Log.LogError($"No available egg data with egg type id: {eggId}");
            return false;
        }

        profile.Base.LastIncubationEggTypeId = null;
        SetIncubation(0);
        int count = profile.ChangeResource(pet.PetType, 1);
        // The pet's count is set to what ChangeResource returns, which keeps the collection in
        // line with the resource.
        GetOrAddPet(pet).Count = count;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection);
        return true;
    }

    public float GetIncubationSecondsLeft(PetEggItemData eggData)
    {
        var player = ServerProfile.S.Base;
        // For a total of 8 hours, started 3 hours ago with 2 hours credited, 3 hours or 10800
        // seconds are left. This needs a running incubation: a start time of 0 would count all
        // ticks of the calendar as spent.
        var spent = TimeSpan.FromTicks(GameplayTime.UtcTicks - player.LastIncubationTimeUTCTicks) + DataTime.Seconds(player.IncubationTimeSpendSeconds);
        return (float)(DataTime.Hours(eggData.IncubationTotalTimeHours) - spent).TotalSeconds;
    }

    /// <summary>What is over by now: the incubation, or the pause before the egg can be warmed again. True when it was one of them.</summary>
    internal bool EndIncubationTimes()
    {
        if (FindEggInIncubator() is not { } egg)
            return false;

        var player = ServerProfile.S.Base;
        long now = GameplayTime.UtcTicks;
        // A start of 0 means that there is no pause.
        bool isCool = player.StartIncubationSpeedUpTimeUTCTicks > 0
            && now - player.StartIncubationSpeedUpTimeUTCTicks >= DataTime.Hours(egg.IncubationSpeedUpCoolDownTimeHours).Ticks;
        if (isCool)
            player.StartIncubationSpeedUpTimeUTCTicks = 0;

        var total = DataTime.Hours(egg.IncubationTotalTimeHours);
        // The start time must be set, which also keeps a finished incubation from being reported
        // on each later call, since SetIncubation clears it.
        bool isReady = player.LastIncubationTimeUTCTicks > 0
            && (GetIncubationSecondsLeft(egg) <= 0 || now - player.LastIncubationTimeUTCTicks >= total.Ticks);
        if (isReady)
            SetIncubation((float)total.TotalSeconds);
        return isCool || isReady;
    }

    /// <summary>Starts an incubation again of which only the spent time is known; true when it did.</summary>
    internal static bool ResetIncubationTimeSpendSeconds()
    {
        var player = ServerProfile.S.Base;
        // Leaves alone an incubation with nothing spent, one that runs, and one whose pet waits to
        // be taken out.
        if (player.IncubationTimeSpendSeconds <= 0 || player.LastIncubationTimeUTCTicks != 0 || IsPetReady())
            return false;
        // Without an active pet the pause is dropped and the restart goes ahead; with one, a pause
        // still set prevents it.
        if (player.PetId == null)
            player.StartIncubationSpeedUpTimeUTCTicks = 0;
        if (player.StartIncubationSpeedUpTimeUTCTicks != 0)
            return false;
        player.LastIncubationTimeUTCTicks = GameplayTime.UtcTicks;
        // The spent time is discarded, so the egg needs its full time again from now.
        player.IncubationTimeSpendSeconds = 0;
        return true;
    }

    private static PetEggItemData? FindEggInIncubator() =>
        ServerProfile.S.Base.LastIncubationEggTypeId is { } eggId ? StaticData.S.GetPetEggItemData(eggId) : null;

    /// <summary>
    /// Both this limit and the value that EndIncubationTimes stores are cast to float from the same
    /// total, so a finished incubation compares as equal despite rounding.
    /// </summary>
    private static bool IsPetReady() =>
        FindEggInIncubator() is { } egg
        && ServerProfile.S.Base.IncubationTimeSpendSeconds >= (float)DataTime.Hours(egg.IncubationTotalTimeHours).TotalSeconds;

    /// <summary>An incubation that does not run, with so much of its time spent.</summary>
    private static void SetIncubation(float spentSeconds)
    {
        var player = ServerProfile.S.Base;
        player.StartIncubationSpeedUpTimeUTCTicks = 0;
        player.LastIncubationTimeUTCTicks = 0;
        player.IncubationTimeSpendSeconds = spentSeconds;
    }

    private static CollectedPetInfo GetOrAddPet(PetData pet)
    {
        var collection = ServerProfile.S.Collection;
        if (collection.GetPet(pet.DataId) is { } known)
            return known;
        var added = new CollectedPetInfo { DataRef = pet.DataId, Level = pet.BaseLevel };
        // Puts a new list in place with the added pet, and returns that same object so the caller
        // can set its count.
        collection.Pets = [.. collection.Pets, added];
        return added;
    }
}
