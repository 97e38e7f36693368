using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public async Task<int> TryUseSearchingAttemptAsync()
    {
        var items = ServerProfile.S.Items;
        if (items.FreeSearchingAttempts < 1)
            return Refuse("Error! There aren't available searching attempts", -1);
        items.FreeSearchingAttempts--;
        TryRestoreSearchingAttempts(false);
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items);
        return items.FreeSearchingAttempts;
    }

    public async Task<TrySearchingFreeAttemptsUpdateRes?> TryRestoreSearchingAttemptsAsync(bool force)
    {
        var changes = TryRestoreSearchingAttempts(force);
        if (changes == ProfileUpdateFlags.None)
            return null;

        await SaveAndSendProfileChangesAsync(changes);
        var items = ServerProfile.S.Items;
        return new TrySearchingFreeAttemptsUpdateRes
        {
            FreeSearchingAttempts = items.FreeSearchingAttempts,
            NextSearchingAttemptsTimeUTC = items.NextSearchingAttemptsTimeUTC,
        };
    }

    /// <summary>Refills used-up attempts, but once a period only. The caller announces the part.</summary>
    private static ProfileUpdateFlags TryRestoreSearchingAttempts(bool force)
    {
        var items = ServerProfile.S.Items;
        if (!force && (items.FreeSearchingAttempts > 0 || GameplayTime.UtcTicks < items.NextSearchingAttemptsTimeUTC))
            return ProfileUpdateFlags.None;
        var settings = StaticData.S.Settings;
        items.FreeSearchingAttempts = settings.CreatureSearchingFreeAttemptsAmount;
        items.NextSearchingAttemptsTimeUTC = GameplayTime.UtcTicks + settings.CreatureSearchingTimePeriodHours * TimeSpan.TicksPerHour;
        return ProfileUpdateFlags.Items;
    }
}
