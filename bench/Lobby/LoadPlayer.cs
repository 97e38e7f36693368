using System.Diagnostics;
using RuvAzor.Data;
using TestBed;

namespace Bench.Lobby;

/// <summary>Sends what a game sends, in its rhythm. When the line is lost, it comes back at once, then every 15 seconds.</summary>
internal sealed class LoadPlayer(int number, ProfilePackedInfo profile)
{
    private static readonly (string Kind, int Seconds)[] Rhythm = [("keep-alive", 15), ("duelist", 30), ("upload", 60), ("page", 60)];

    private readonly Random random = new(number);
    private HttpClient http = new();
    private LobbyCaller? caller;
    private bool isConnected;

    /// <summary>How often the player has lost his session and got a new one.</summary>
    public int Logins { get; private set; }

    /// <summary>When the lobby has last answered.</summary>
    public long LastAnswer { get; private set; }

    public async Task PlayAsync(Func<string> address, Answers answers, CancellationToken end)
    {
        // Each has a line of his own.
        await WaitAsync(random.NextDouble() * 30, end);
        while (!end.IsCancellationRequested)
        {
            try
            {
                http.Dispose();
                http = LobbyCaller.NewClient(address());
                caller = new LobbyCaller(() => http);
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

        http.Dispose();
    }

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
        "upload" => [new UpdateProfileReq { Profile = NewProfile(), WasRankedDataChanged = true }],
        _ => [new GlobalLeaderboardDataReq(), new DuelistsLeaderboardDataReq(), new GladiatorArenaLeaderboardDataReq()],
    };

    private async Task<NetOperationResultMsg> LogInAsync()
    {
        string device = $"device {number}";
        var answer = await AskAsync(new NewConnectionReq { DeviceId = device });
        if (((NewConnectionRes)answer.Result![0]).Profile == null)
            answer = await AskAsync(new CreateProfileReq { DeviceId = device, Profile = NewProfile() });
        caller!.Session = ((NewConnectionRes)answer.Result![0]).Session;
        return answer;
    }

    private async Task<NetOperationResultMsg> AskAsync(NetOperationRequest request)
    {
        var answer = await caller!.AskAsync(request);
        if (!answer.Success)
            throw new HttpRequestException(answer.ErrorReport!.Message);
        LastAnswer = Stopwatch.GetTimestamp();
        return answer;
    }

    private ProfilePackedInfo NewProfile() => new()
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
        UpdateTimeUTC = TimeProvider.System.GetUtcNow().UtcTicks,
    };
}
