using LibCore.Serialization;
using RuvAzor.Host;
using RuvAzor.Rules;

namespace TestBed;

/// <summary>
/// The whole rules with the real game data, without a client: a new player, files in memory, a clock that jumps, seeded luck.
/// The project that uses it imports <c>content/Use.targets</c>.
/// </summary>
public sealed class TestServer : IDisposable
{
    private TestServer(TestGame game, MemorySystemData system, IServerResponseConnection? client)
    {
        Game = game;
        System = system;
        FastSerializer.Init(force: false);
        AsyncHelper.Init(new TestAsyncHelper());
        Localizer.Init(TestResources.Load("_localization"), forceReload: false);
        Server.Create(System, client ?? Client);
        Server.S.ApplicationActive = true;
        Server.S.LoadStaticData(TestResources.Load("_gameData"));
        Server.S.LoadDefaultRemoteData(TestResources.Load("_remoteData"));
    }

    public TestGame Game { get; }

    /// <summary>The device: change what it answers, look into its files.</summary>
    public MemorySystemData System { get; }

    /// <summary>What the rules have told the client.</summary>
    public RecordingConnection Client { get; } = new();

    public ILocalServerConnection Rules => Server.S.ServerConnection;

    /// <summary>The rules themselves, for what the client cannot call.</summary>
    public ServerProfileController Controller => (ServerProfileController)Rules;

    /// <summary>Plays with a new player.</summary>
    public static void Run(Func<TestServer, Task> play, int seed = 1) => TestGame.Run(
        async game =>
        {
            using var server = Start(game);
            ServerProfile.S.CreateProfile(server.Controller);
            await play(server);
        },
        seed);

    public static void Run(Action<TestServer> play, int seed = 1) => Run(
        server =>
        {
            play(server);
            return Task.CompletedTask;
        },
        seed);

    /// <summary>Starts the rules without a profile. The files of an earlier start make it a restart.</summary>
    /// <param name="game">The running game.</param>
    /// <param name="system">The device, a new one when missing.</param>
    /// <param name="client">Who hears the rules instead of <see cref="Client"/>.</param>
    public static TestServer Start(TestGame game, MemorySystemData? system = null, IServerResponseConnection? client = null) =>
        new(game, system ?? new MemorySystemData(), client);

    public void Dispose() => Server.Destroy();

    private sealed class TestAsyncHelper : IAsyncHelper
    {
        public SynchronizationContext MainThreadCtx { get; } = LibCore.Running.MainThread.Current;

        public override string ToString() => "#test";
    }
}
