using System.Diagnostics;
using RuvAzor.Data;
using TestBed;

namespace Bench.Lobby;

/// <summary>
/// Sends what a game sends, in its rhythm. When the line is lost, it comes back at once, then every 15 seconds, each time to the next lobby.
/// </summary>
internal sealed class LoadPlayer(int number, ProfilePackedInfo profile, string[] addresses)
{
    private static readonly (string Kind, int Seconds)[] Rhythm = [("keep-alive", 15), ("duelist", 30), ("upload", 60), ("page", 60)];

    private readonly Random random = new(number);
    private HttpClient http = new();
    private LobbyCaller? caller;
    private bool isConnected;
    private int tries;

    /// <summary>How often the player has lost his session and got a new one.</summary>
    public int Logins { get; private set; }

    /// <summary>When a lobby has last answered.</summary>
    public long LastAnswer { get; private set; }

    /// <summary>How many uploads were acknowledged.</summary>
    public int Uploads { get; private set; }

    /// <summary>What the last one of them said.</summary>
    public long LastUpload { get; private set; }

    /// <summary>What the player has done for the common event, as far as a lobby has heard of it.</summary>
    public int Contribution { get; private set; }

    public async Task PlayAsync(Answers answers, CancellationToken end)
    {
        await WaitAsync(random.NextDouble() * 30, end);
        while (!end.IsCancellationRequested)
        {
            try
            {
                await answers.TimeAsync("login", LogInAsync);
                (isConnected, Logins) = (true, Logins + 1);
                await PlayOnAsync(answers, end);
            }
            catch (Exception ex) when (ex is HttpRequestException or OperationCanceledException)
            {
                if (!isConnected)
                    await WaitAsync(15, end);
                isConnected = false;
            }
        }
    }

    /// <summary>Whether a lobby still has what was acknowledged last.</summary>
    public async Task<bool> IsSafeAsync()
    {
        var known = await LogInAsync();
        return known.UpdateTimeUTC >= LastUpload;
    }

    /// <summary>What all players have done for the common event.</summary>
    public async Task<int> AskForEventAsync() =>
        ((ExorcsimGlobalEventInfoRes)(await AskAsync(new ExorcsimGlobalEventInfoReq())).Result![0]).Data!.Progress;

    private static async Task WaitAsync(double seconds, CancellationToken end)
    {
        if (seconds > 0)
            await Task.Delay(TimeSpan.FromSeconds(seconds), TimeProvider.System, end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
    }

    private async Task PlayOnAsync(Answers answers, CancellationToken end)
    {
        var time = TimeProvider.System;
        var next = Rhythm.ToDictionary(x => x.Kind, x => time.GetUtcNow().AddSeconds(random.NextDouble() * x.Seconds));
        while (!end.IsCancellationRequested)
        {
            var (kind, due) = next.MinBy(x => x.Value);
            await WaitAsync((due - time.GetUtcNow()).TotalSeconds, end);
            next[kind] = due.AddSeconds(Rhythm.First(x => x.Kind == kind).Seconds);
            foreach (var request in RequestsOf(kind))
                await answers.TimeAsync(kind, () => AskAsync(request));
        }
    }

    private NetOperationRequest[] RequestsOf(string kind) => kind switch
    {
        "keep-alive" => [new KeepAliveReq()],
        "duelist" => [new DuelistDataReq { VariantIndex = (short)random.Next(1000), FallbackVariantIndex = (short)random.Next(1000) }],
        "upload" => [new UpdateProfileReq { Profile = NewProfile(Contribution + 1), WasRankedDataChanged = true }],
        _ => [new GlobalLeaderboardDataReq(), new DuelistsLeaderboardDataReq(), new GladiatorArenaLeaderboardDataReq()],
    };

    /// <summary>Each has a line of his own, to the next of the lobbies.</summary>
    private async Task<ProfilePackedInfo> LogInAsync()
    {
        http.Dispose();
        http = LobbyCaller.NewClient(addresses[(number + tries++) % addresses.Length]);
        http.Timeout = TimeSpan.FromSeconds(30);
        caller = new LobbyCaller(() => http);
        string device = $"device {number}";
        var answer = (NewConnectionRes)(await AskAsync(new NewConnectionReq { DeviceId = device })).Result![0];
        if (answer.Profile == null)
            answer = (NewConnectionRes)(await AskAsync(new CreateProfileReq { DeviceId = device, Profile = NewProfile(0) })).Result![0];
        caller.Session = answer.Session;
        Contribution = answer.Profile!.ExorcismGlobalEventCounter;
        return answer.Profile;
    }

    private async Task<NetOperationResultMsg> AskAsync(NetOperationRequest request)
    {
        var answer = await caller!.AskAsync(request);
        if (!answer.Success)
            throw new HttpRequestException(answer.ErrorReport!.Message);
        LastAnswer = Stopwatch.GetTimestamp();
        if (request is UpdateProfileReq upload)
            (Uploads, LastUpload, Contribution) = (Uploads + 1, upload.Profile!.UpdateTimeUTC, upload.Profile.ExorcismGlobalEventCounter);
        return answer;
    }

    /// <summary>With each upload the player has done one thing more for the common event.</summary>
    private ProfilePackedInfo NewProfile(int contribution) => new()
    {
        Nickname = profile.Nickname,
        TeamData = profile.TeamData,
        ClientData = profile.ClientData,
        WasTutorialCompleted = true,
        Level = 10,
        MaxBattlePower = number % 20000,
        Rating = random.Next(3000),
        VictoriesCount = random.Next(100),
        DuelistPoints = random.Next(500),
        DuelVictoriesCount = number % 2,
        GladiatorPoints = random.Next(100),
        ExorcismGlobalEventIteration = 1,
        ExorcismGlobalEventCounter = contribution,
        UpdateTimeUTC = TimeProvider.System.GetUtcNow().UtcTicks,
    };
}
