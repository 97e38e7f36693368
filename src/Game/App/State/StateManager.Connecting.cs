using LibCore.Running;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <content>Brings rules, client and profile together at the start, and to the lobby.</content>
public sealed partial class StateManager
{
    private static readonly TimeSpan DisconnectingPause = TimeSpan.FromSeconds(1);

    /// <summary>Makes the game's connection to the lobby.</summary>
    public static PerGame<Func<IRemoteServerConnection>> LobbyConnection { get; } = new(static () => static () => new RemoteServerConnection());

    /// <summary>Used again when the game connects anew.</summary>
    public ConnectionConfig? LastConnectionConfig { get; private set; }

    /// <summary>Called once, when the game manager is there.</summary>
    public async Task InitAsync()
    {
        if (Client.S != null)
            return;
        Log.Log("StateManager.Init");
        await ProgressIndicator.StepAsync(2, "Init: begin");
        var settings = GlobalSettings.S;
        StaticData.IsMoneyAccepted = !BuildConfigManager.Config.IsPublicBuild;
        Server.Create(settings.SystemDataProvider, new ServerLocalConnection());
        Server.S.Files.OnWriteFailed += static () => GameManager.TellAsync("Start/CannotSave", Engine.Current.DataFolder).RunInParrallel(configureAwait: true);
        Client.Create(
            settings.Settings,
            settings.SystemDataProvider,
            Server.S.ServerConnection,
            LobbyConnection.Value(),
            typeof(StateManager).Assembly,
            typeof(Server).Assembly);
        GameManager.S.InitGameEventsProcessor();
        await ProgressIndicator.StepAsync(3, "Init: rules and client");
        await settings.CreateLocalDBAsync();
        settings.PrepareMappingData();
        EnemyAssaultManager.Initialize();
        await ConnectToServerAsync(isReconnect: false);
        if (Client.S!.Lobby.IsUsingOfflineProfile)
            EntryPoint.S?.ShouldShowOfflineModeWarning = true;
        await ProgressIndicator.StepAsync(3, "Init: game data and profile");
        IAPController.S?.Initialize(force: false);
        await ProgressIndicator.StepAsync(2, "Init: shop");
        GameManager.S.DoPlayerLoggedIn();
        await Client.S.Profile.CheckAndUpdateShopItemsAsync();
        await settings.PreloadDataAsync();
        await ProgressIndicator.StepAsync(2, "Init: end");
        Log.Log("StateManager.Init OK");
    }

    /// <summary>The player's profile and, where there is one, the lobby are asked for anew.</summary>
    public async Task ReconnectAsync()
    {
        Log.Log("StateManager.ReconnectAsync");
        await ConnectToServerAsync(isReconnect: true);
        GameManager.S.DoPlayerLoggedIn();
        await Client.S.Profile.CheckAndUpdateShopItemsAsync();
        Log.Log("StateManager.ReconnectAsync OK");
    }

    public async Task ConnectToServerAsync(bool isReconnect)
    {
        if (!GameManager.S.StartedFromInit)
            return;
        var config = await ChooseServerAsync(isReconnect);
        if (config != null)
        {
            if (await BeginConnectToServerAsync(config))
                GlobalSettings.S.SystemDataProvider.SaveGameDataVersion();
            if (ClientProfile.S.IsLoggedIn)
                return;
        }

        // Nobody plays without a profile: the one on this computer is always there.
        await BeginConnectToServerAsync(new ConnectionConfig { CancellationToken = exitCts.Token });
        if (!ClientProfile.S.IsLoggedIn)
            throw new InvalidOperationException($"The profile in {Engine.DataFolder} can't be opened: another program holds it, or its rights are wrong");
        GlobalSettings.S.SystemDataProvider.SaveGameDataVersion();

        // Whoever tries again means the lobby.
        LastConnectionConfig = config ?? LastConnectionConfig;
    }

    /// <summary>True when the lobby has answered, or the game is played without one.</summary>
    public async Task<bool> BeginConnectToServerAsync(ConnectionConfig connectionConfig)
    {
        LastConnectionConfig = connectionConfig;
        try
        {
            while (Client.S.Lobby.Status != ConnectionStatus.Disconnected)
            {
                Client.S.Disconnect();
                await MainThread.Current.Delay(DisconnectingPause);
            }

            // Until it has ended, this attempt tells the player itself.
            var lobby = Client.S.Lobby;
            lobby.OnFatalError -= Lobby_OnFatalError;
            NetworkResult result;
            try
            {
                result = await Client.S.BeginConnectAsync(connectionConfig, ConnectionMonitor.S);
            }
            finally
            {
                lobby.OnFatalError += Lobby_OnFatalError;
            }

            exitCts.Token.ThrowIfCancellationRequested();
            if (result.IsFatalError())
                await ConnectionMonitor.S.ProcessFatalErrorAsync(result);
            else if (result == NetworkResult.AnotherSessionConnected)
                await ConnectionMonitor.S.TellOfAnotherSessionAsync();
            return result == NetworkResult.OK;
        }
        catch (Exception ex) when (ex is not OperationCanceledException)
        {
            Log.LogError(ex);

            // What the player does from now on is saved all the same.
            Client.S?.StartBgWorkers();
            await ConnectionMonitor.S.ProcessFatalErrorAsync(NetworkResult.UnknownError);
            return false;
        }
    }

    private static void Lobby_OnFatalError(NetworkResult reason) =>
        ConnectionMonitor.S.ProcessFatalErrorAsync(reason).RunInParrallel(configureAwait: true);

    /// <summary>Where the lobby is; none when a tester wants to play without one.</summary>
    private async Task<ConnectionConfig?> ChooseServerAsync(bool isReconnect)
    {
        if (isReconnect)
            return LastConnectionConfig;
        var settings = GlobalSettings.S.Settings;
        if (!settings.enableRemoteServer)
            return new ConnectionConfig { Urls = [HomeLobby.Address], CancellationToken = exitCts.Token };
        if (!BuildConfigManager.Config.IsPublicBuild)
        {
            var chosen = await NetworkOverlay.S.ShowConfigPanelAsync();
            if (chosen is not { Urls.Count: > 0 })
            {
                settings.enableRemoteServer = false;
                return null;
            }

            chosen.CancellationToken = exitCts.Token;
            return chosen;
        }

        int index = BuildConfigManager.Config.BattleServerAddressIndex;
        string address = settings.remoteAddress.ElementAtOrDefault(index) ?? "";
        if (address.Length > 0)
            Log.Log($"Server address: {address}");
        else
            Log.LogError($"Invalid client settings! Can't retrieve server address for index {index}!!!");
        return new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [address], CancellationToken = exitCts.Token };
    }
}
