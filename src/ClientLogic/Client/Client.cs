using System.Reflection;
using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace OrvikClient.Logic;

/// <summary>
/// The way into the client's logic: windows and scenes ask <see cref="Profile"/> for everything the player does, read
/// <see cref="ClientProfile"/> and listen to <see cref="GameEvents"/>. The game calls <see cref="Update"/> and then
/// <see cref="Logic.GameEventQueue.ProcessNextEvent"/> once a frame.
/// </summary>
public sealed class Client
{
    private static readonly PerGame<Client?> Instance = new(() => null);

    private readonly ILocalServerConnection localServer;
    private float nextSecondTick = -1;

    private Client(
        ClientSettingsData settings,
        ISystemDataProvider systemData,
        ILocalServerConnection connection,
        IRemoteServerConnection lobby,
        Assembly[] extraAssemblies)
    {
        Settings = settings;
        SystemData = systemData;
        localServer = connection;
        RegisterSerializer(extraAssemblies);
        ClientProfile.Create();
        GameEvents = new GameEvents(ClientProfile.S);
        GameEventQueue = new GameEventQueue(GameEvents);
        Lobby = new ConnectionManager(lobby);
        Lobby.OnConnected += UpdateKeepAlive;
        Lobby.OnConnectionLost += UpdateKeepAlive;
        Profile = new ClientProfileController(lobby, localServer);
        OnApplicationActivate();
    }

    public static Client S => Instance.Value!;

    public ClientSettingsData Settings { get; }

    public ISystemDataProvider SystemData { get; }

    public ConnectionManager Lobby { get; }

    public GameEvents GameEvents { get; }

    public GameEventQueue GameEventQueue { get; }

    public ClientProfileController Profile { get; }

    public ClientLeaderboardsController Leaderboards { get; } = new();

    public CooperativeEventsController CooperativeEvents { get; } = new();

    /// <summary>Where the lobby is looked for; empty without one.</summary>
    public string LobbyServerURL { get; set; } = "";

    /// <summary>Whether the player is looking at the game.</summary>
    public bool ApplicationActive { get; set; }

    /// <summary>Called once, after the server was created.</summary>
    /// <param name="settings">The product's.</param>
    /// <param name="systemData">The device.</param>
    /// <param name="connection">The rules.</param>
    /// <param name="lobby">The way to the lobby.</param>
    /// <param name="extraAssemblies">Their records can be part of a profile.</param>
    public static void Create(
        ClientSettingsData settings,
        ISystemDataProvider systemData,
        ILocalServerConnection connection,
        IRemoteServerConnection lobby,
        params Assembly[] extraAssemblies) =>
        Instance.Value = new Client(settings, systemData, connection, lobby, extraAssemblies);

    /// <summary>Saves the profile if the server is still there; so the client goes first. One that failed while it was created leaves nothing either.</summary>
    public static void Destroy()
    {
        S?.Disconnect();
        Instance.Value = null;
        ClientProfile.Destroy();
    }

    /// <summary>Installs the player's profile and starts what goes on by itself. Can be called again during play.</summary>
    public async Task<NetworkResult> BeginConnectAsync(ConnectionConfig config, ILobbyRequestObserver requestInfo)
    {
        var result = await Lobby.BeginConnectAsync(localServer, config, requestInfo);
        StartBgWorkers();
        return result;
    }

    /// <summary>Whoever plays on is saved, whatever the lobby has said. Running workers are replaced.</summary>
    public void StartBgWorkers()
    {
        if (ClientProfile.S is not { IsLoggedIn: true })
            return;
        Profile.StartBgWorkers();
        localServer.StartBgWorkers();
        localServer.OnSessionLogin();
        Leaderboards.StartBgWorkers();
        CooperativeEvents.StartBgWorkers();
    }

    public void Disconnect()
    {
        Leaderboards.StopBgWorkers();
        CooperativeEvents.StopBgWorkers();
        localServer.StopBgWorkers();
        Profile.StopBgWorkers();
        Lobby.Disconnect();
        LobbyServerURL = "";
    }

    /// <param name="currentClientTimeSec">Seconds since the game started; they go on while the game is paused.</param>
    public void Update(float currentClientTimeSec)
    {
        if (currentClientTimeSec >= nextSecondTick)
        {
            nextSecondTick = currentClientTimeSec + 1;
            GameEvents.DoSecondsTimerTick();
        }

        Lobby.ProcessPendingEvents();
    }

    public void OnApplicationActivate() => SetActive(true);

    public void OnApplicationDeactivate() => SetActive(false);

    /// <summary>Runs a developer's command.</summary>
    public Task SendGlobalCheatAsync(string cheat, string args, OperationType opType)
    {
        if (cheat == "reset-hints")
        {
            var tutorial = ClientProfile.S.Tutorial;
            tutorial.DuskMovementHintShown = 0;
            tutorial.CompletedHints = TutorialHintType.None;
            tutorial.CompletedHints2 = TutorialHintType2.None;
        }

        return localServer.CheatAsync(cheat, args);
    }

    private static void RegisterSerializer(Assembly[] extraAssemblies)
    {
        try
        {
            Assembly[] modules =
                [.. extraAssemblies, typeof(Client).Assembly, typeof(Serializer).Assembly, typeof(ProfileFullInfo).Assembly];
            Serializer.RegisterSerializer(
                modules.Distinct(), [new GlobalCoordinatesSerializer(), new ResourceTypeSerializer(), new RewardTypeSerializer()]);
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogError(ex);
            throw;
        }
    }

    private void SetActive(bool isActive)
    {
        ApplicationActive = isActive;
        Server.S.ApplicationActive = isActive;
        UpdateKeepAlive();
    }

    /// <summary>A game that nobody looks at lets its session go.</summary>
    private void UpdateKeepAlive()
    {
        if (Lobby.IsConnected && ApplicationActive)
            Lobby.Connection.StartKeepAliveThread(StaticData.S.Settings.System.KeepAlivePeriodSec);
        else
            Lobby.Connection.StopKeepAliveThread();
    }
}
