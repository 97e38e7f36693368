using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <summary>
/// Decides whose profile is played: the one on this device, or the lobby's. Without a connection to a lobby the game is played alone.
/// </summary>
public sealed class ConnectionManager(IRemoteServerConnection? connection)
{
    private static readonly LogCat Log = new("Lobby");

    private bool isFirstConnection = true;

    public IRemoteServerConnection? Connection => connection;

    public ConnectionStatus Status => connection?.Status ?? ConnectionStatus.Disconnected;

    public bool IsConnected => Status == ConnectionStatus.Connected;

    /// <summary>The game goes on with the profile on this device, without a lobby.</summary>
    public bool IsUsingOfflineProfile { get; private set; }

    public Task<NetworkResult> BeginConnectAsync(
        ILocalServerConnection localServer, ConnectionConfig config, ILobbyRequestObserver? requestObserver)
    {
        LoadProfileFromLocal(localServer);
        IsUsingOfflineProfile = true;
        isFirstConnection = false;
        if (config.Urls.TrueForAll(string.IsNullOrWhiteSpace))
            return Task.FromResult(NetworkResult.OK);
        Log.LogWarning($"No way to reach a lobby: {config}");
        return Task.FromResult(NetworkResult.NetTransportError);
    }

    public void Disconnect() => connection?.Disconnect();

    private void LoadProfileFromLocal(ILocalServerConnection localServer)
    {
        GameplayTime.UpdateServer(GameplayTime.LocalClientUtcNowTicks, fromRemote: false);

        // During play the live profile is newer than the file.
        var profile = (isFirstConnection ? localServer.LoadLocalProfile() : localServer.TrySaveProfile(force: true, out _, out _, out _))
            ?? localServer.CreateLocalProfile(save: false);
        localServer.SetRemoteServerPlayerId(0);
        Install(localServer.InitFromRemoteProfile(profile, autoCreateNew: true));
    }

    /// <summary>Updates that still wait speak of the profile before.</summary>
    private static void Install(ProfileFullInfo profile)
    {
        Client.S.GameEventQueue.Clear(x => x is ProfileUpdatedEvent or ResourcesChangedEvent);
        ClientProfile.S.Init(profile);
    }
}
