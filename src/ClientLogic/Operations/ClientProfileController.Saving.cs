using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>Every change is on the disk a second later, and some time after that at the lobby.</summary>
public sealed partial class ClientProfileController
{
    private long lastServerUploadTime;
    private long serverUploadTimePeriod;
    private Task uploading = Task.CompletedTask;
    private bool wereProfilesRemoved;

    /// <summary>What the lobby doesn't know yet.</summary>
    private UpdateProfileReq dataForServer = new();

    private bool CanUpload => HasLobby && !Client.S.SystemData.ForbidProfileUpload && !wereProfilesRemoved;

    /// <summary>Saves and uploads at once; an upload under way comes first, or the older profile could arrive last.</summary>
    public async Task ForceSaveProfileAsync()
    {
        Log.Log("ForceSaveProfileAsync");
        while (!uploading.IsCompleted)
            await uploading;
        SaveProfile(force: true);
        await (uploading = TryUploadProfileAsync(CancellationToken.None));
    }

    /// <summary>Deletes all profiles on this device. The game is to end now; it writes no more of them.</summary>
    public bool RemoveSavedProfiles() => wereProfilesRemoved = localConnection.RemoveSavedProfiles();

    private void StartSaving(CancellationToken ct)
    {
        lastServerUploadTime = 0;
        dataForServer = new UpdateProfileReq();
        serverUploadTimePeriod = StaticData.S.Settings.System.ProfileUploadIntervalSec * TimeSpan.TicksPerSecond;
        RunEverySecondAsync("SaveProfileToServerThread", SaveAsync, ct).RunInParrallel(configureAwait: true);

        Task SaveAsync()
        {
            // Saving goes on while an upload takes its time. What has waited for its turn goes up as it is by now.
            // The last upload lies ahead when the clock has been put right since.
            bool isTurn = uploading.IsCompleted && CanUpload && Math.Abs(GameplayTime.UtcTicks - lastServerUploadTime) >= serverUploadTimePeriod;
            SaveProfile(force: isTurn && dataForServer.Profile != null);
            if (isTurn)
                (uploading = TryUploadProfileAsync(ct)).RunInParrallel(configureAwait: true);
            return Task.CompletedTask;
        }
    }

    private void SaveProfile(bool force)
    {
        if (wereProfilesRemoved)
            return;
        dataForServer.Profile = localConnection.TrySaveProfile(
            force, out bool wasRankedChanged, out bool wasDuelsChanged, out bool wasArenaChanged) ?? dataForServer.Profile;
        dataForServer.WasRankedDataChanged |= wasRankedChanged;
        dataForServer.WasDuelsDataChanged |= wasDuelsChanged;
        dataForServer.WasGladiatorArenaDataChanged |= wasArenaChanged;
    }

    /// <summary>Sends what was just saved. A profile that didn't get through goes up with the next login or its next change.</summary>
    private async Task TryUploadProfileAsync(CancellationToken ct)
    {
        var request = dataForServer;
        if (request.Profile == null || !CanUpload)
            return;

        long now = GameplayTime.UtcTicks;
        var (system, settled) = (Client.S.SystemData, Client.S.Lobby.Settle(ClientProfile.S.PlayerId, request.Profile, request.Profile.UpdateTimeUTC));
        Log.Log("DoSaveProfileAsync: saving changes to server");
        dataForServer = new UpdateProfileReq();
        try
        {
            await remoteConnection.PostAsync(request, OperationType.Background, ct);
            system.SettledLobbyProfile = settled;
            lastServerUploadTime = now;
        }
        catch (Exception ex) when (ex is NetworkException or OperationCanceledException)
        {
            // The connection has reported it.
            dataForServer.WasRankedDataChanged |= request.WasRankedDataChanged;
            dataForServer.WasDuelsDataChanged |= request.WasDuelsDataChanged;
            dataForServer.WasGladiatorArenaDataChanged |= request.WasGladiatorArenaDataChanged;
        }
    }
}
