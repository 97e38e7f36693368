using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

// A pack of catches with more time, which every player gets once.
public sealed partial class ServerProfileController
{
    private static bool CanUseAmuletBonus =>
        ServerProfile.S.Tutorial.IsTutorialCompleted && StaticData.S.Settings.AmuletBonusSettings.AvailableToPlayer;

    public async Task<TryActivateAmuletBonusRes?> TryActivateAmuletBonusAsync()
    {
        if (!CanUseAmuletBonus)
            return null;
        var items = ServerProfile.S.Items;
        if (items.AmuletBonus != null)
            return Refuse<TryActivateAmuletBonusRes>("Amulet bonus has been already activated!");

        items.AmuletBonus = new AmuletBonusInfo { ActivityCounter = StaticData.S.Settings.AmuletBonusSettings.ActivityAmount };
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Items);
        return new TryActivateAmuletBonusRes { AmuletBonus = items.AmuletBonus };
    }

    /// <summary>Counts one catch, if the bonus is in effect. The caller announces the part.</summary>
    private static ProfileUpdateFlags TryUseAmuletBonusForCatchingAsync()
    {
        var bonus = ServerProfile.S.Items.AmuletBonus;
        if (!CanUseAmuletBonus || !bonus.IsBonusActive())
            return ProfileUpdateFlags.None;
        bonus!.ActivityCounter--;
        ServerProfile.S.HasUnsavedChanges = true;
        return ProfileUpdateFlags.Items;
    }
}
