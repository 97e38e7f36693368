using RuvAzor.Data;
using RuvAzor.Host;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public ProfilePackedInfo? LoadLocalProfile() => ProfileSerialization.LoadFromDisk()?.ToRemote(checkNickname: true);

    public ProfilePackedInfo CreateLocalProfile(bool save)
    {
        ServerProfile.S.CreateProfile(this);
        if (save)
        {
            ProfileSerialization.KeepCopy();
            DoSaveProfile();
        }

        return ExportForStorage().ToRemote(checkNickname: true);
    }

    public ProfileFullInfo InitFromRemoteProfile(ProfilePackedInfo info, bool autoCreateNew)
    {
        try
        {
            ServerProfile.S.InitProfile(ProfileSerialization.FromRemote(info), this);
        }
        catch (Exception ex) when (autoCreateNew)
        {
            Log.LogError("Error loging to server - reset current profile!");
            Log.LogError(ex);
            ProfileSerialization.KeepDamaged();
            ServerProfile.S.CreateProfile(this);
        }

        // A map that fails costs nobody his profile: it ends the start, and the files stay as they are.
        PrepareInstalledProfile();
        DoSaveProfile();
        return ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All);
    }

    public ProfilePackedInfo? TrySaveProfile(
        bool force, out bool wasRankingDataChanged, out bool wasDuelistDataChanged, out bool wasGladiatorArenaDataChanged)
    {
        wasRankingDataChanged = wasDuelistDataChanged = wasGladiatorArenaDataChanged = false;

        // A game that ends while it loads has no profile yet; the one on the disk is the player's.
        if (ServerProfile.S is not { Id: not 0 } profile)
            return null;

        // The profile comes first: a game killed between the two has a find twice rather than not at all.
        var packed = force || profile.HasUnsavedChanges ? DoSaveProfile() : null;
        ServerMap.S.SaveChanges();
        if (packed == null)
            return null;
        wasRankingDataChanged = profile.LastKnownRankingData.UpdateData(packed);
        wasDuelistDataChanged = profile.LastKnownDuelistData.UpdateData(packed);
        wasGladiatorArenaDataChanged = profile.LastKnownGladiatorArenaData.UpdateData(packed);
        return packed;
    }

    public bool RemoveSavedProfiles() => ProfileSerialization.RemoveSavedProfiles();

    private static SLocalDataStorage ExportForStorage() =>
        SLocalDataStorage.FromClientInfo(ServerProfile.S.ExportClientProfile(ProfileUpdateFlags.All));

    /// <summary>It is written once, for the disk and for the lobby: that takes longer than all else that follows a change.</summary>
    private static ProfilePackedInfo DoSaveProfile()
    {
        var profile = ServerProfile.S;
        profile.Base.UpdateTimeUTC = GameplayTime.UtcTicks / TimeSpan.TicksPerSecond * TimeSpan.TicksPerSecond;
        var storage = ExportForStorage();
        byte[] text = ProfilePackedDataHelper.ToText(storage);
        ProfileSerialization.SaveLocal(text).RunInParrallel(configureAwait: true);
        profile.HasUnsavedChanges = false;
        return storage.ToRemote(checkNickname: false, text);
    }

    /// <summary>
    /// What belongs to a profile that has just become the live one, in this order. Nobody is told. A slip in the game data, which may come from a lobby,
    /// must not cost the player his profile.
    /// </summary>
    private void PrepareInstalledProfile()
    {
        ServerMap.S.LoadOrCreateLocal(forceClear: false);
        Log.Try(() =>
        {
            TryActivateShopItems();
            TryGenerateNewAdsPrize(forceGenerate: false);
            TryRestoreSearchingAttempts(force: false);
        });
    }
}
