using LibCore.Running;
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Rules;

namespace RuvAzor.Host;

/// <summary>The game's server, which lives inside the game. It owns rules, static data, profile and map.</summary>
public sealed class Server
{
    private static readonly PerGame<Server?> Instance = new(() => null);

    private readonly IServerResponseConnection connection;
    private readonly ServerProfileController profileController;

    private Server(ISystemDataProvider systemData, IServerResponseConnection connection)
    {
        this.connection = connection;
        SystemData = systemData;
        Files = new PlayerFiles(systemData);
        profileController = new ServerProfileController();
    }

    public static Server S => Instance.Value!;

    public ISystemDataProvider SystemData { get; }

    public PlayerFiles Files { get; }

    public ILocalServerConnection ServerConnection => profileController;

    public IGameplayLogic Logic => profileController.GameplayLogic;

    public ILogicConditionCtx ConditionCtx => profileController.ConditionCtx;

    public IServerMap Map => ServerMap.S;

    /// <summary>Whether the player is looking at the game.</summary>
    public bool ApplicationActive { get; set; }

    public static void Create(ISystemDataProvider systemData, IServerResponseConnection connection)
    {
        Instance.Value = new Server(systemData, connection);
        StaticData.Create();
        ServerProfile.Create();
        ServerMap.Create();
    }

    /// <summary>Saves nothing itself, but whatever is still being written gets to the disk.</summary>
    public static void Destroy()
    {
        if (S == null)
            return;
        S.profileController.StopBgWorkers();
        S.Files.Finish();
        Instance.Value = null;
        ServerMap.Destroy();
        ServerProfile.Destroy();
        StaticData.Destroy();
    }

    /// <exception cref="BinSerializationException">It is of another version or broken.</exception>
    public void LoadStaticData(byte[] dataFile) => LoadStaticData(new GameDataFile(dataFile));

    public void LoadStaticData(GameDataFile file) => StaticData.S.Set(file);

    /// <summary>Takes the built events, news, offers and prizes for games without a lobby.</summary>
    public void LoadDefaultRemoteData(byte[] dataFile, bool isAtHome = false) => StaticData.S.SetDefaultRemoteGameData(
        FastSerializer.DeserializeStatic<GameDataInfo>(dataFile) ?? throw new BinSerializationException("The remote game data is empty"), isAtHome);

    /// <summary>Hands the event to the client for immediate handling, one turn of the main thread later.</summary>
    public void ProcessGameEvent(IGameEvent ev) =>
        MainThread.Current.Post(_ => connection.ProcessGameEvent(ev), null);

    /// <summary>Puts the event into the client's queue. The client's failure to take it is no failure of the rules.</summary>
    public async Task QueueGameEventAsync(IServerResponse? ev)
    {
        if (ev == null)
            return;
        try
        {
            await connection.QueueGameEventAsync(ev);
        }
        catch (Exception ex)
        {
            DebugEx.DefaultLog.LogError("Error while posting message " + ev.GetType().Name);
            DebugEx.DefaultLog.LogError(ex);
        }
    }
}
