using System.Security.Cryptography.X509Certificates;
using LibCore.Running;

namespace ClientLogicTests.Lobby.Peer;

/// <summary>
/// A lobby for one player, on a socket of this computer. It keeps to the protocol, byte by byte and without the records' classes, until a test
/// lets it misbehave.
/// </summary>
internal sealed class RawLobby : IDisposable
{
    public const long PlayerId = 77;

    private readonly Lock guard = new();
    private readonly List<RawRequest> requests = [];
    private readonly MainThread game = MainThread.Current;
    private readonly TestGame test;
    private readonly X509Certificate2? certificate;
    private RawServer? server;
    private int port;

    public RawLobby(TestGame test, X509Certificate2? certificate = null)
    {
        this.test = test;
        this.certificate = certificate;
        Start();
        Url = server!.Url;
    }

    public string Url { get; }

    /// <summary>Is asked first; where it has nothing to say, the lobby answers as it should. Called on a thread of the server.</summary>
    public Func<RawRequest, RawAnswer?> Misbehave { get; set; } = static _ => null;

    /// <summary>The player's copy; missing while the lobby doesn't know him.</summary>
    public RawRecord? Profile { get; set; }

    /// <summary>Goes into the copy that a login gets.</summary>
    public Dictionary<string, object> Told { get; } = [];

    /// <summary>The names of all requests so far that have to do with the player's profile.</summary>
    public string[] Names => [.. Requests.Select(x => x.Name).Where(x => x is "NewConnectionReq" or "CreateProfileReq" or "UpdateProfileReq")];

    public RawRequest[] Requests
    {
        get
        {
            lock (guard)
                return [.. requests];
        }
    }

    public void Start()
    {
        server = new RawServer(Answer, certificate, port);
        port = server.Port;
    }

    public void Stop() => server?.Dispose();

    public void Dispose() => Stop();

    private RawAnswer Answer(string head, string protocol, byte[] body)
    {
        Assert.Equal("PUT /lobby HTTP/1.1", head);
        var request = new RawRequest(protocol, body);
        lock (guard)
            requests.Add(request);
        var answer = Misbehave(request) ?? Behave(request);
        if (answer == RawAnswer.Silence)
            game.Post(_ => test.Clock.Advance(TimeSpan.FromSeconds(31)), null);
        return answer;
    }

    private RawAnswer Behave(RawRequest request)
    {
        if (request.Profile != null)
            Profile = request.Profile;
        return request.Name switch
        {
            "NewConnectionReq" or "CreateProfileReq" => RawAnswer.Good(request, "8168787f-2183-40e4-87ea-6e682df17bc5", LogIn),
            "KeepAliveReq" => RawAnswer.Good(request, "b05f7794-6893-4c26-ba87-a333db12ee99", s => s.Write(test.Clock.GetUtcNow().UtcTicks)),
            "GlobalLeaderboardDataReq" => RawAnswer.Good(request, "45ebc55e-9810-49f7-a127-ecd5e50a8ac6", s => s.Write(false)),
            "DuelistsLeaderboardDataReq" => RawAnswer.Good(request, "982284b9-a206-4da7-b5f6-8c97e0795352", s => s.Write(false)),
            "GladiatorArenaLeaderboardDataReq" => RawAnswer.Good(request, "307db096-0868-431b-b469-3d19ee9d4a9b", s => s.Write(false)),
            _ => RawAnswer.Good(request),
        };
    }

    private void LogIn(BinaryWriter s)
    {
        s.Write(Profile != null);
        if (Profile != null)
            new RawRecord("SessionId:guid PlayerId:int64 GameDataVersion:text") { ["SessionId"] = Guid.NewGuid(), ["PlayerId"] = PlayerId }.Write(s);
        s.Write(Profile != null);
        if (Profile?.Copy() is { } copy)
        {
            copy["Id"] = PlayerId;
            foreach (var (name, value) in Told)
                copy[name] = value;
            copy.Write(s);
        }

        s.Write(false);
        s.Write(-1);
        s.Write(test.Clock.GetUtcNow().UtcTicks);
    }
}
