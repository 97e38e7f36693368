using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <content>Opens a session.</content>
public sealed partial class ConnectionManager
{
    private async Task<NetworkResult> LogInAsync(ILocalServerConnection localServer, ILobbyRequestObserver observer, CancellationToken ct)
    {
        try
        {
            var system = Client.S.SystemData;
            var reply = await AskAsync(
                new NewConnectionReq { DeviceId = system.DeviceId, LastGameDataUpdateTime = StaticData.S.RemoteGameData.LastUpdateTime }, ct);
            var local = GetLocalProfile(localServer);
            bool isKnown = reply.Profile != null && CanBeRead(reply.Profile, localServer, isOnly: local == null);
            if (!isKnown)
            {
                Log.Log("No remote profile - upload local profile to server");
                local ??= localServer.CreateLocalProfile(save: false);
                reply = await AskAsync(new CreateProfileReq { DeviceId = system.DeviceId, Profile = local }, ct);
            }

            var remote = reply.Profile ?? throw new RequestFailedException("A login without a profile");
            connection.Session = reply.Session;
            if (RemoteGameDataHelper.Deserialize(reply.CompressedUpdatedGameData) is { } gameData)
                StaticData.S.RemoteGameData = gameData;
            ServerTime.UpdateServer(reply.ServerTimeUTC, fromRemote: true);

            bool isLocal = local != null;
            if (isKnown && local != null)
            {
                if (await IsLocalPlayedAsync(local, remote, localServer, observer, ct) is not { } choice)
                    return NetworkResult.ProfileDuplication;
                isLocal = choice;
            }

            Log.Log(isLocal ? ">>> Loading local profile, uploading it to server" : ">>> Use profile from server");
            if (isLocal)
                await PostAsync(new UpdateProfileReq { Profile = local, WasRankedDataChanged = true }, ct);

            var chosen = isLocal ? local! : remote;
            await PlayAsync(chosen, remote, localServer);

            // The lobby's has just been saved here for the first time.
            long saved = isLocal ? chosen.UpdateTimeUTC : ClientProfile.S.Base.UpdateTimeUTC;
            system.SettledLobbyProfile = Settle(ClientProfile.S.PlayerId, chosen, saved);
            foreach (var ev in reply.PendingEvents ?? [])
                await Client.S.GameEventQueue.AddEventAsync(ev, ct);
            return NetworkResult.OK;
        }
        catch (NetworkErrorException ex)
        {
            return ex.Code;
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Log.LogError(ex);
            return NetworkResult.UnknownError;
        }
    }

    private async Task<NewConnectionRes> AskAsync(NetOperationRequest request, CancellationToken ct) =>
        (await PostAsync(request, ct)).Get<NewConnectionRes>(required: true)!;

    private async Task<ServerResponse> PostAsync(NetOperationRequest request, CancellationToken ct)
    {
        var results = await connection.PostInternalAsync(request, OperationType.Background, reqFullConnection: false, ct);
        ct.ThrowIfCancellationRequested();
        return new ServerResponse(results);
    }

    /// <summary>
    /// A disk may have spoilt the lobby's copy, or a newer game has brought it. Then the player brings what he has, as a newcomer does.
    /// </summary>
    private static bool CanBeRead(ProfilePackedInfo remote, ILocalServerConnection localServer, bool isOnly)
    {
        try
        {
            localServer.ToProfileComparisonInfo(remote);
            ProfileSerialization.FromRemote(remote);
            return true;
        }
        catch (Exception ex)
        {
            Log.LogWarning($"The lobby's profile can't be read: {ex.Message}");
            RequireCopy(ProfileSerialization.KeepUnread(remote, isOnly));
            return false;
        }
    }

    /// <summary>Whichever profile is played, the lobby knows best which seasons are on and what has been won in the last ones.</summary>
    private static async Task PlayAsync(ProfilePackedInfo chosen, ProfilePackedInfo remote, ILocalServerConnection localServer)
    {
        localServer.SetRemoteServerPlayerId(remote.Id);
        var installed = IsPlaying ? null : InstallRules(chosen, localServer);
        await TakeAsync(LeaderboardTypes.Duelists, remote.DuelIteration, remote.DuelistsLeaderboardRewardData);
        await TakeAsync(LeaderboardTypes.GladiatorArena, remote.GladiatorArenaIteration, remote.GladiatorArenaRewardData);
        await TakeAsync(LeaderboardTypes.Global, remote.GlobalLeaderboardIteration, remote.GlobalLeaderboardRewardData);
        if (installed != null)
            Install(installed);
        else
            ClientProfile.S.ServerPlayerId = remote.Id;

        async Task TakeAsync(LeaderboardTypes type, int iteration, byte[]? reward)
        {
            // A prize that waits here may just have been claimed, and the answer lost.
            if (reward is { Length: > 0 })
                await Client.S.Profile.SetLeaderboardRewardData(type, reward);

            // Where no season is on, the player keeps what he has.
            if (iteration > 0)
                await Client.S.Profile.ProcessLeaderboardIterationChange(type, iteration);
        }
    }

    /// <summary>
    /// After one that fails, this device's is tried without the lobby. Should the player have to begin anew, the lobby keeps what he had.
    /// </summary>
    private static ProfileFullInfo InstallRules(ProfilePackedInfo profile, ILocalServerConnection localServer)
    {
        try
        {
            return localServer.InitFromRemoteProfile(profile, autoCreateNew: false);
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
            throw new NetworkErrorException(NetworkResult.NetTransportError, "The profile can't be played");
        }
    }
}
