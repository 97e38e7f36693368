using System.Text;
using LibCore.Running;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <summary>
/// Brings the player to the lobby and back to it whenever the connection is lost. Until then, and without a lobby, the profile on this device
/// is played.
/// </summary>
public sealed partial class ConnectionManager(IRemoteServerConnection connection)
{
    private static readonly TimeSpan MaintenancePause = TimeSpan.FromSeconds(1);
    private static readonly LogCat Log = new("Lobby");

    private CancellationTokenSource? cts;
    private Task reconnecting = Task.CompletedTask;
    private bool wasEverConnected;
    private bool isAtHome;

    /// <summary>Brings what the session ends with.</summary>
    private TaskCompletionSource<NetworkResult> sessionEnd = new();

    /// <summary>What the lobby's requests have failed with since the last frame.</summary>
    private NetworkErrorException? networkError;

    /// <summary>Trying again makes no sense.</summary>
    public event Action<NetworkResult>? OnFatalError;

    public event Action? OnConnected;

    public event Action? OnConnectionLost;

    public IRemoteServerConnection Connection => connection;

    public ConnectionStatus Status => connection.Status == ConnectionStatus.Disconnected && !reconnecting.IsCompleted
        ? ConnectionStatus.Disconnecting
        : connection.Status;

    public bool IsConnected => connection.IsConnected;

    /// <summary>The game goes on with the profile on this device, without a lobby.</summary>
    public bool IsUsingOfflineProfile { get; private set; }

    /// <summary>A player is there; what he does must not be undone by any profile from elsewhere.</summary>
    private static bool IsPlaying => ClientProfile.S.IsLoggedIn;

    /// <summary>Ends when the player can play, be it with the lobby or without; the lobby is tried on and on.</summary>
    public async Task<NetworkResult> BeginConnectAsync(ILocalServerConnection localServer, ConnectionConfig config, ILobbyRequestObserver requestObserver)
    {
        cts?.Cancel();
        await reconnecting;
        if (config.Urls.TrueForAll(string.IsNullOrWhiteSpace))
        {
            LoadProfileFromLocal(localServer);
            return NetworkResult.OK;
        }

        IsUsingOfflineProfile = false;
        isAtHome = HomeLobby.IsMeantBy(config);
        cts = CancellationTokenSource.CreateLinkedTokenSource(config.CancellationToken);
        var firstOutcome = new TaskCompletionSource<NetworkResult>();
        reconnecting = StayConnectedAsync(localServer, config, requestObserver, firstOutcome, cts.Token);
        return await firstOutcome.Task;
    }

    public void Disconnect()
    {
        cts?.Cancel();
        cts = null;
        LoseConnection();
    }

    /// <summary>A request of the present session has failed.</summary>
    public void ReportNetworkError(NetworkErrorException lastError)
    {
        Log.LogWarning($"ReportNetworkError: {lastError.Message}");
        networkError ??= lastError;
    }

    /// <summary>Called once a frame.</summary>
    public void ProcessPendingEvents()
    {
        if (networkError == null)
            return;
        sessionEnd.TrySetResult(networkError.Code);
        networkError = null;
    }

    public void ReportDebugInfo(StringBuilder builder) => connection.ReportDebugInfo(builder);

    private async Task StayConnectedAsync(
        ILocalServerConnection localServer,
        ConnectionConfig config,
        ILobbyRequestObserver observer,
        TaskCompletionSource<NetworkResult> firstOutcome,
        CancellationToken ct)
    {
        Log.Log("ReconnectThreadAsync started");
        try
        {
            while (true)
            {
                var result = await TryConnectAsync(localServer, config, observer, ct);
                if (result == NetworkResult.OK)
                {
                    firstOutcome.TrySetResult(result);
                    result = await sessionEnd.Task.WaitAsync(ct);
                    LoseConnection();
                    if (result != NetworkResult.AnotherSessionConnected)
                        continue;
                }

                connection.Disconnect();
                bool isFatal = result.IsFatalError() || result == NetworkResult.AnotherSessionConnected;
                if (isFatal)
                {
                    Log.LogWarning($"Fatal error={result}");
                    OnFatalError.TellEach(result);
                }
                else if (!IsPlaying)
                {
                    LoadProfileFromLocal(localServer);
                }

                firstOutcome.TrySetResult(result);
                if (isFatal || result == NetworkResult.ProfileDuplication)
                    return;

                // Whoever has heard of the outcome may have ended the game at once.
                ct.ThrowIfCancellationRequested();
                bool wasAsked = result == NetworkResult.MaintenanceMode && wasEverConnected;
                await MainThread.Current.Delay(wasAsked ? MaintenancePause : TimeSpan.FromMilliseconds(Client.S.Settings.betweenReconnectTimeoutMs), ct);
            }
        }
        catch (OperationCanceledException)
        {
            firstOutcome.TrySetCanceled(ct);
        }
        catch (Exception ex)
        {
            // Whoever still waits for the first outcome tells the player.
            if (!firstOutcome.TrySetException(ex))
                Log.LogError(ex);
        }
        finally
        {
            Log.Log("ReconnectThreadAsync stopped");
        }
    }

    private async Task<NetworkResult> TryConnectAsync(
        ILocalServerConnection localServer, ConnectionConfig config, ILobbyRequestObserver observer, CancellationToken ct)
    {
        try
        {
            var result = await connection.ConnectAsync(config, observer, ct);
            if (result == NetworkResult.OK)
                result = await LogInAsync(localServer, observer, ct);
            var system = Client.S.SystemData;
            if (result == NetworkResult.OK)
            {
                await observer.CancelInputBlockAsync().WaitAsync(ct);
                connection.Status = ConnectionStatus.Connected;
                system.LastOnlineBuildVersion = system.BuildVersion;
                IsUsingOfflineProfile = false;
                wasEverConnected = true;
                sessionEnd = new TaskCompletionSource<NetworkResult>();
                networkError = null;
                OnConnected.TellEach();
            }
            else if (!result.IsFatalError() && system.LastOnlineBuildVersion > system.BuildVersion)
            {
                Log.LogWarning(
                    $"Disable playing game due to version mismatch BuildVersion={system.BuildVersion} LastOnlineBuildVersion={system.LastOnlineBuildVersion}");
                return NetworkResult.NeedUpdateClient;
            }
            else if (result == NetworkResult.MaintenanceMode && wasEverConnected)
            {
                await observer.ProcessMaintenanceModeAsync().WaitAsync(ct);
            }
            else
            {
                // Who has read of the maintenance is waiting since. This lobby may not come back, so he goes on without it.
                await observer.CancelInputBlockAsync().WaitAsync(ct);
            }

            return result;
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Log.LogError("Error in ReconnectThreadAsync");
            Log.LogError(ex);
            return NetworkResult.NetTransportError;
        }
    }

    private void LoseConnection()
    {
        connection.Disconnect();
        OnConnectionLost.TellEach();
    }

    private void LoadProfileFromLocal(ILocalServerConnection localServer)
    {
        GameplayTime.UpdateServer(GameplayTime.LocalClientUtcNowTicks, fromRemote: false);
        var profile = GetLocalProfile(localServer) ?? localServer.CreateLocalProfile(save: false);
        localServer.SetRemoteServerPlayerId(0);
        Install(localServer.InitFromRemoteProfile(profile, autoCreateNew: true));
        IsUsingOfflineProfile = true;
    }

    /// <summary>During play the live profile is newer than the file.</summary>
    private static ProfilePackedInfo? GetLocalProfile(ILocalServerConnection localServer)
    {
        if (IsPlaying)
            return localServer.TrySaveProfile(force: true, out _, out _, out _);
        var profile = localServer.LoadLocalProfile();
        if (profile != null)
            UnsettleWhenOlder(profile);
        return profile;
    }

    /// <summary>Updates that still wait speak of the profile before.</summary>
    private static void Install(ProfileFullInfo profile)
    {
        Client.S.GameEventQueue.Clear(x => x is ProfileUpdatedEvent or ResourcesChangedEvent);
        ClientProfile.S.Init(profile);
    }
}
