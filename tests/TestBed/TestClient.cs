using OrvikClient.Logic;
using RuvAzor.Rules;

namespace TestBed;

/// <summary>
/// The client on the real rules and the real game data. Its frames pass as the game's clock does, so whatever waits sees them go by.
/// The project that uses it imports <c>content/Use.targets</c>.
/// </summary>
public sealed class TestClient : IDisposable
{
    private static readonly TimeSpan Frame = TimeSpan.FromSeconds(0.1);

    private readonly ITimer frames;

    private TestClient(TestGame game, MemorySystemData? system, IRemoteServerConnection? connection)
    {
        Server = TestServer.Start(game, system, new ServerLocalConnection());
        Rules = RulesProbe.Create(Server.Rules);
        Client.Create(new ClientSettingsData(), Server.System, (ILocalServerConnection)(object)Rules, connection ?? Lobby);
        frames = game.Clock.CreateTimer(_ => Step(), null, Frame, Frame);
    }

    public TestServer Server { get; }

    /// <summary>What the client asks of the rules.</summary>
    public RulesProbe Rules { get; }

    /// <summary>Where the client is given no other connection.</summary>
    public ScriptedLobby Lobby { get; } = new();

    public TestObserver Observer { get; private init; } = new();

    /// <summary>How the start has ended.</summary>
    public NetworkResult StartResult { get; private set; }

    public ClientProfileController Profile => Client.S.Profile;

    /// <summary>Plays with a new player.</summary>
    public static void Run(Func<TestClient, Task> play, int seed = 1) => TestGame.Run(
        async game =>
        {
            using var client = await StartAsync(game);
            await play(client);
        },
        seed);

    public static void Run(Action<TestClient> play, int seed = 1) => Run(
        client =>
        {
            play(client);
            return Task.CompletedTask;
        },
        seed);

    /// <summary>Starts the game. The files of an earlier start make it a restart.</summary>
    public static Task<TestClient> StartAsync(TestGame game, MemorySystemData? system = null) =>
        StartAsync(game, system, connection: null, new ConnectionConfig());

    /// <summary>Starts the game with a lobby.</summary>
    public static async Task<TestClient> StartAsync(
        TestGame game, MemorySystemData? system, IRemoteServerConnection? connection, ConnectionConfig config, TestObserver? observer = null)
    {
        var client = new TestClient(game, system, connection) { Observer = observer ?? new TestObserver() };
        client.StartResult = await Client.S.BeginConnectAsync(config, client.Observer);
        return client;
    }

    /// <summary>Lets the client hear all that has happened.</summary>
    public async Task HearAllAsync()
    {
        do
            await Pass(Frame);
        while (!Client.S.GameEventQueue.IsEmpty);
    }

    public Task Pass(TimeSpan time) => LibCore.Running.MainThread.Current.Delay(time);

    /// <summary>The player closes the window.</summary>
    public void Dispose()
    {
        frames.Dispose();
        Client.Destroy();
        Server.Dispose();
    }

    private void Step()
    {
        Client.S.Update(Server.System.GameTime);
        Client.S.GameEventQueue.ProcessNextEvent();
    }
}
