using System.Text;
using RuvAzor.Data;

namespace LobbyTests;

public class LeaderboardTests
{
    private const string Rhythm = """
        { "Settings": {
            "GlobalLeaderboardUpdatePeriod": 60, "GlobalLeaderboardUpdateTimeDelta": 0, "GlobalLeaderboardResetPeriod": 600, "GlobalLeaderboardPlacesLimit": 3
          },
          "GlobalLeaderboardRewards": [
            { "MaxPlace": 3, "RewardsList": [{ "RewardType": "SoftCurrency", "Amount": 30 }] },
            { "MaxPlace": 1, "RewardsList": [{ "RewardType": "HardCurrency", "Amount": 10 }] }
          ] }
        """;

    [Theory, InlineData(false), InlineData(true)]
    public async Task A_season_ends_with_prizes_for_the_best(bool onPostgres)
    {
        await using var lobby = await TestLobby.StartAsync(onPostgres);
        lobby.SetGameData(Rhythm);
        var best = await JoinAsync("best", x => (x.Rating, x.VictoriesCount, x.DefeatsCount) = (50, 3, 1));
        await JoinAsync("equal, but lost more", x => (x.Rating, x.VictoriesCount, x.DefeatsCount) = (50, 3, 2));
        await JoinAsync("learning", x => (x.Rating, x.WasTutorialCompleted) = (70, false));
        var last = await JoinAsync("last", x => x.Rating = 20);
        await JoinAsync("below the last place", x => x.Rating = 10);
        var none = await JoinAsync("unranked", x => x.Rating = 0);

        var page = await PageAsync(last);
        Assert.Equal((1, 4, 3, null), (page.CurrentIteration, page.PlayersCount, page.PlacesLimit, page.RewardDataUpdate));
        Assert.Equal(["best", "equal, but lost more", "last"], page.TopPlayersDataList!.Select(x => Encoding.UTF8.GetString(x.Nickname!)));
        Assert.Equal((0.75f, best.Id), (page.TopPlayersDataList![0].Win_Rating, page.TopPlayersDataList[0].Id));
        Assert.Equal(5, (await last.AskAsync<GlobalLeaderboardPlayerDetailsRes>(new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = 3 })).Data!.Level);
        Assert.Null((await last.AskAsync<GlobalLeaderboardPlayerDetailsRes>(new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = 4 })).Data);
        Assert.Equal(RewardsClaimingResults.PlayerNotFound, await ClaimAsync(best, 1));

        // The page stays as it is for a minute, then the last one leads.
        await last.UploadAsync(x => x.Rating = 90);
        Assert.Equal(50, (await PageAsync(last)).TopPlayersDataList![0].Rating);
        lobby.Clock.Advance(page.NextLeaderboardDataUpdateTime - lobby.Clock.GetUtcNow().UtcDateTime);
        Assert.Equal(90, (await PageAsync(last)).TopPlayersDataList![0].Rating);

        // Nobody is there when the season ends; the next one begins with whoever comes first.
        lobby.Clock.Advance(page.LeaderboardResetTime - lobby.Clock.GetUtcNow().UtcDateTime + TimeSpan.FromHours(10));
        await lobby.RestartAsync();
        Assert.Equal(ConnectionFailedReason.ConnectionTimeout, await best.AskInVainAsync(new KeepAliveReq()));
        var profile = (await best.LogInAsync()).Profile!;
        Assert.Equal(2, profile.GlobalLeaderboardIteration);
        Assert.Equal((1, 2, 3, RewardTypes.SoftCurrency), ReadBlock(profile.GlobalLeaderboardRewardData!));
        Assert.Null((await none.LogInAsync()).Profile!.GlobalLeaderboardRewardData);

        // Who still brings last season's score isn't ranked with it; who has heard of the new season is.
        last.Session = (await new TestPlayer(lobby, "last").LogInAsync()).Session;
        await last.UploadAsync();
        await best.UploadAsync(x => x.Rating = 5);
        page = await PageAsync(last);
        Assert.Equal((2, 5), (page.CurrentIteration, Assert.Single(page.TopPlayersDataList!).Rating));
        Assert.Equal((1, 1, 1, RewardTypes.HardCurrency), ReadBlock(page.RewardDataUpdate!));

        Assert.Equal(RewardsClaimingResults.TryAgainLater, await ClaimAsync(last, 1));
        Assert.Equal(RewardsClaimingResults.Success, await ClaimAsync(last, 2));
        Assert.Equal(RewardsClaimingResults.Success, await ClaimAsync(last, 2));
        Assert.Null((await PageAsync(last)).RewardDataUpdate);
        Assert.Null((await last.LogInAsync()).Profile!.GlobalLeaderboardRewardData);

        async Task<TestPlayer> JoinAsync(string name, Action<ProfilePackedInfo> change)
        {
            lobby.Clock.Advance(TimeSpan.FromSeconds(1));
            return await TestPlayer.JoinAsync(lobby, name, change);
        }
    }

    [Theory]
    [InlineData("3", false)]
    [InlineData("2", true)]
    public async Task A_season_gives_prizes_only_when_enough_players_were_ranked(string least, bool hasPrize)
    {
        await using var lobby = await TestLobby.StartAsync("--LeastRanked", least);
        lobby.SetGameData(Rhythm);
        var best = await TestPlayer.JoinAsync(lobby, "best", x => x.Rating = 50);
        await TestPlayer.JoinAsync(lobby, "other", x => x.Rating = 20);
        lobby.Clock.Advance((await PageAsync(best)).LeaderboardResetTime - lobby.Clock.GetUtcNow().UtcDateTime);
        Assert.Equal(hasPrize, (await best.LogInAsync()).Profile!.GlobalLeaderboardRewardData != null);
    }

    [Fact]
    public async Task Whoever_claims_late_gets_the_prizes_of_both_seasons()
    {
        await using var lobby = await TestLobby.StartAsync("--LeastRanked", "1");
        lobby.SetGameData(Rhythm);
        var player = await TestPlayer.JoinAsync(lobby, "one", x => x.Rating = 50);
        var waiting = new List<string>();
        for (int season = 1; season <= 3; season++)
        {
            lobby.Clock.Advance(TimeSpan.FromSeconds(600));
            var prize = new LeaderboardPrize();
            prize.Read(new BinaryReader(new MemoryStream((await player.LogInAsync()).Profile!.GlobalLeaderboardRewardData!)));
            waiting.Add($"{prize.Iteration}: {string.Join(' ', prize.RewardsList.Select(x => x.Amount))}");
            if (season == 2)
                Assert.Equal(RewardsClaimingResults.Success, await ClaimAsync(player, 3));
            await player.UploadAsync();
        }

        Assert.Equal(["1: 10", "2: 10 10", "3: 10"], waiting);
    }

    /// <summary>Several lobbies never agree about the moment when a season ends. What has just been won must not pass for claimed.</summary>
    [Fact]
    public async Task A_prize_that_the_player_has_not_heard_of_stays_when_he_claims_the_one_before()
    {
        string database = Postgres.NewDatabase();
        await using var late = await TestLobby.StartAsync("--LeastRanked", "1", "--Database", database);
        await using var early = await TestLobby.StartAsync("--LeastRanked", "1", "--Database", database);
        late.SetGameData(Rhythm);
        early.SetGameData(Rhythm);
        var player = await TestPlayer.JoinAsync(late, "one", x => x.Rating = 50);
        late.Clock.Advance(TimeSpan.FromSeconds(600));
        await player.LogInAsync();
        await player.UploadAsync();
        early.Clock.Advance(TimeSpan.FromSeconds(1201));
        late.Clock.Advance(TimeSpan.FromSeconds(599));
        await player.LogInAsync();
        await TestPlayer.JoinAsync(early, "other");

        Assert.Equal(RewardsClaimingResults.TryAgainLater, await ClaimAsync(player, 2));
        Assert.Equal((2, 1, 1, RewardTypes.HardCurrency), ReadBlock((await PageAsync(player)).RewardDataUpdate!));
        Assert.Equal(RewardsClaimingResults.Success, await ClaimAsync(player, 3));
    }

    [Fact]
    public async Task Whoever_comes_while_the_first_page_is_made_waits_for_it()
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one", x => x.Rating = 50);
        var pages = await Task.WhenAll(Enumerable.Range(0, 20).Select(_ => PageAsync(player)));
        Assert.All(pages, x => Assert.Single(x.TopPlayersDataList!));
    }

    /// <summary>So that not all games ask in the same moment. A place names the player whom its page shows there.</summary>
    [Fact]
    public async Task Each_player_has_his_own_moment_for_the_next_page()
    {
        await using var lobby = await TestLobby.StartAsync();
        lobby.SetGameData("""{ "Settings": { "GlobalLeaderboardUpdatePeriod": 3600, "GlobalLeaderboardUpdateTimeDelta": 600 } }""");
        await TestPlayer.JoinAsync(lobby, "the first of the season");
        lobby.Clock.Advance(TimeSpan.FromHours(1));
        var players = new List<TestPlayer>();
        for (int i = 0; i < 8; i++)
            players.Add(await TestPlayer.JoinAsync(lobby, $"{i}", x => (x.Rating, x.Level) = (1, 5)));
        var next = new Dictionary<TestPlayer, DateTime>();
        foreach (var player in players)
            next[player] = (await PageAsync(player)).NextLeaderboardDataUpdateTime;
        Assert.InRange(next.Values.Max() - next.Values.Min(), TimeSpan.FromSeconds(10), TimeSpan.FromSeconds(600));

        var (early, late) = (next.MinBy(x => x.Value).Key, next.MaxBy(x => x.Value).Key);
        lobby.Clock.Advance(next[early] - lobby.Clock.GetUtcNow().UtcDateTime);
        await early.LogInAsync();
        await late.LogInAsync();
        await early.UploadAsync(x => (x.Rating, x.Level) = (100, 9));
        Assert.Equal((100, 9), await FirstAsync(early));
        Assert.Equal((1, 5), await FirstAsync(late));
        Assert.Equal(next[late], (await PageAsync(late)).NextLeaderboardDataUpdateTime);
        lobby.Clock.Advance(next[late] - lobby.Clock.GetUtcNow().UtcDateTime);
        await late.LogInAsync();
        Assert.Equal((100, 9), await FirstAsync(late));

        async Task<(int Rating, int Level)> FirstAsync(TestPlayer x) => (
            (await PageAsync(x)).TopPlayersDataList![0].Rating,
            (await x.AskAsync<GlobalLeaderboardPlayerDetailsRes>(new GlobalLeaderboardPlayerDetailsReq { PlayerPlace = 1 })).Data!.Level);
    }

    /// <summary>It would be nearly empty for an hour otherwise.</summary>
    [Fact]
    public async Task A_season_s_first_pages_hold_for_a_minute()
    {
        await using var lobby = await TestLobby.StartAsync();
        lobby.SetGameData("""{ "Settings": { "GlobalLeaderboardUpdatePeriod": 3600, "GlobalLeaderboardUpdateTimeDelta": 0 } }""");
        var player = await TestPlayer.JoinAsync(lobby, "one", x => x.Rating = 1);
        var (seen, next) = (new List<int>(), new List<double>());
        foreach (int minute in new[] { 0, 1, 58, 2, 58, 1 })
        {
            lobby.Clock.Advance(TimeSpan.FromMinutes(minute));
            await player.LogInAsync();
            var page = await PageAsync(player);
            seen.Add(page.PlayersCount);
            next.Add((page.NextLeaderboardDataUpdateTime - lobby.Clock.GetUtcNow().UtcDateTime).TotalMinutes);
            await TestPlayer.JoinAsync(lobby, $"{seen.Count}", x => x.Rating = 1);
        }

        Assert.Equal([1, 2, 3, 4, 4, 6], seen);
        Assert.Equal([1, 1, 1, 59, 1, 60], next);
    }

    [Fact]
    public async Task Each_leaderboard_ranks_by_its_own_score()
    {
        await using var lobby = await TestLobby.StartAsync();
        var player = await TestPlayer.JoinAsync(lobby, "one", x => (x.DuelistPoints, x.DuelVictoriesCount, x.GladiatorPoints) = (7, 2, 9));
        await TestPlayer.JoinAsync(lobby, "as good after more duels", x => (x.DuelistPoints, x.DuelVictoriesCount, x.DuelDefeatsCount) = (7, 2, 1));
        var duelists = (await player.AskAsync<DuelistsLeaderboardDataRes>(new DuelistsLeaderboardDataReq())).DuelistsLeaderboardData!.TopPlayersDataList!;
        Assert.Equal(2, duelists.Count);
        var duelist = duelists[1];
        Assert.Equal((7, 2, 0), (duelist.Duelist_Points, duelist.Duel_Victories_Count, duelist.Duel_Defeats_Count));
        var gladiators = (await player.AskAsync<GladiatorArenaLeaderboardDataRes>(new GladiatorArenaLeaderboardDataReq())).GladiatorArenaLeaderboardData!;
        Assert.Equal(9, Assert.Single(gladiators.TopPlayersDataList!).Gladiator_Points);
        Assert.Equal(lobby.Clock.GetUtcNow().UtcDateTime.AddDays(14), gladiators.LeaderboardResetTime);
        Assert.Empty((await PageAsync(player)).TopPlayersDataList!);
    }

    private static async Task<GlobalLeaderboardPackedInfo> PageAsync(TestPlayer player) =>
        (await player.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;

    private static async Task<RewardsClaimingResults> ClaimAsync(TestPlayer player, int iteration) =>
        (await player.AskAsync<LeaderboardRewardsClaimingDataRes>(new LeaderboardRewardsClaimingDataReq { IterationIndex = iteration })).Result;

    private static (int Iteration, int Place, int MaxPlace, RewardTypes First) ReadBlock(byte[] block)
    {
        var reader = new BinaryReader(new MemoryStream(block));
        reader.ReadByte();
        var (iteration, place) = (reader.ReadInt32(), reader.ReadInt32());
        var rewards = new LeaderboardPlacesRangeRewardsInfo();
        rewards.Read(reader);
        return (iteration, place, rewards.MaxPlace, rewards.RewardsList[0].RewardType);
    }
}
