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

    /// <summary>Saves and uploads at once; an upload under way comes first, or the older profile could arrive last.</summary>
    public async Task ForceSaveProfileAsync()
    {
        Log.Log("ForceSaveProfileAsync");
        while (!uploading.IsCompleted)
            await uploading;
        SaveProfile(force: true);
        await (uploading = TryUploadProfileAsync(force: true, CancellationToken.None));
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
            // Saving goes on while an upload takes its time.
            SaveProfile(force: false);
            if (uploading.IsCompleted)
                (uploading = TryUploadProfileAsync(force: false, ct)).RunInParrallel(configureAwait: true);
            return Task.CompletedTask;
        }
    }

    private void SaveProfile(bool force)
    {
        if (wereProfilesRemoved)
            return;
        dataForServer.Profile = localConnection.TrySaveProfile(
            force, out bool wasRankedChanged, out bool wasDuelsChanged, out bool wasArenaChanged);
        dataForServer.WasRankedDataChanged |= wasRankedChanged;
        dataForServer.WasDuelsDataChanged |= wasDuelsChanged;
        dataForServer.WasGladiatorArenaDataChanged |= wasArenaChanged;
    }

    /// <summary>Sends what was just saved. A profile that didn't get through goes up with its next change.</summary>
    private async Task TryUploadProfileAsync(bool force, CancellationToken ct)
    {
        long now = GameplayTime.UtcTicks;
        if (dataForServer.Profile == null || !HasLobby || Client.S.SystemData.ForbidProfileUpload
            || (!force && now - lastServerUploadTime < serverUploadTimePeriod))
            return;

        Log.Log("DoSaveProfileAsync: saving changes to server");
        var request = dataForServer;
        dataForServer = new UpdateProfileReq();
        try
        {
            await remoteConnection.PostAsync(request, OperationType.Background, ct);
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
