using System.Text;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LobbyTests;

/// <summary>A game as the lobby sees it.</summary>
internal sealed class TestPlayer(Func<HttpClient> http, TimeProvider time, string device)
{
    public TestPlayer(TestLobby lobby, string device)
        : this(() => lobby.Http, lobby.Clock, device)
    {
    }

    private readonly LobbyCaller caller = new(http);

    public NetOperationSessionData? Session
    {
        get => caller.Session;
        set => caller.Session = value;
    }

    public long Id => Session!.PlayerId;

    /// <summary>What the game would upload.</summary>
    public ProfilePackedInfo Profile { get; } = new()
    {
        Nickname = Encoding.UTF8.GetBytes(device),
        Level = 5,
        MaxBattlePower = 100,
        CharacterDataId = 1,
        WasTutorialCompleted = true,
        TeamData = [1, 2, 3],
    };

    /// <summary>The seasons that the game knows of.</summary>
    public SProfileBase Base { get; } = new();

    public static async Task<TestPlayer> JoinAsync(TestLobby lobby, string device, Action<ProfilePackedInfo>? change = null)
    {
        var player = new TestPlayer(lobby, device);
        change?.Invoke(player.Profile);
        await player.LogInAsync();
        return player;
    }

    /// <summary>As the game does it: whoever isn't known introduces himself.</summary>
    public async Task<NewConnectionRes> LogInAsync()
    {
        Session = null;
        var answer = await AskAsync<NewConnectionRes>(new NewConnectionReq { DeviceId = device });
        if (answer.Profile == null)
            answer = await AskAsync<NewConnectionRes>(new CreateProfileReq { DeviceId = device, Profile = Pack() });
        Session = answer.Session;
        (Base.GlobalLeaderboardIteration, Base.DuelistsLeaderboardIteration, Base.GladiatorArenaIteration) =
            (answer.Profile!.GlobalLeaderboardIteration, answer.Profile.DuelIteration, answer.Profile.GladiatorArenaIteration);
        return answer;
    }

    public async Task UploadAsync(Action<ProfilePackedInfo>? change = null)
    {
        change?.Invoke(Profile);
        Assert.Empty((await SendAsync(new UpdateProfileReq { Profile = Pack(), WasRankedDataChanged = true })).Result!);
    }

    public async Task<T> AskAsync<T>(NetOperationRequest request)
        where T : NetOperationResult => Assert.IsType<T>(Assert.Single((await SendAsync(request)).Result!));

    public async Task<ConnectionFailedReason> AskInVainAsync(NetOperationRequest request)
    {
        var answer = await caller.AskAsync(request);
        Assert.False(answer.Success);
        return Assert.IsType<ConnectionFailedError>(answer.ErrorReport).Reason;
    }

    public Task<HttpResponseMessage> PutAsync(NetOperationRequest request) => caller.PutAsync(request);

    private async Task<NetOperationResultMsg> SendAsync(NetOperationRequest request)
    {
        var answer = await caller.AskAsync(request);
        Assert.True(answer.Success, answer.ErrorReport?.Message);
        return answer;
    }

    private ProfilePackedInfo Pack()
    {
        Profile.UpdateTimeUTC = time.GetUtcNow().UtcTicks;
        Profile.ClientData = ProfilePackedDataHelper.Serialize(new SLocalDataStorage { BuildVersion = 131, Profile = new() { Base = Base } });
        return Profile;
    }
}
