using RuvAzor.Data;

namespace LobbyTests;

public class OpponentTests
{
    [Fact]
    public async Task Two_alone_in_a_lobby_meet_whatever_their_strength()
    {
        await using var lobby = await TestLobby.StartAsync();
        var weak = await TestPlayer.JoinAsync(lobby, "weak");
        var (nobody, next) = await MeetAsync(weak, 0, 5);
        Assert.Equal((null, 0), (nobody, next));
        Assert.True((await weak.AskAsync<DuelistDataRes>(new DuelistDataReq())).IsUsingFallback);

        await TestPlayer.JoinAsync(lobby, "beginner", x => x.Level = 2);
        var strong = await TestPlayer.JoinAsync(lobby, "strong", x => x.MaxBattlePower = 90000);
        lobby.Clock.Advance(TimeSpan.FromMinutes(10) - TimeSpan.FromSeconds(301));
        await weak.AskAsync<TimeSyncRes>(new KeepAliveReq());
        lobby.Clock.Advance(TimeSpan.FromSeconds(299));
        await weak.AskAsync<TimeSyncRes>(new KeepAliveReq());
        lobby.Clock.Advance(TimeSpan.FromSeconds(2));
        await strong.LogInAsync();
        for (short index = 0; index < 3; index++)
            Assert.Equal((strong.Id, weak.Id), ((await MeetAsync(weak, 0, index)).Id, (await MeetAsync(strong, short.MaxValue, index)).Id));

        // Until somebody has fought a duel, the arena's players fill in.
        var duelist = await weak.AskAsync<DuelistDataRes>(new DuelistDataReq());
        Assert.Equal((strong.Id, true), (duelist.BattleData!.Id, duelist.IsUsingFallback));
        await strong.UploadAsync(x => (x.DuelDefeatsCount, x.DuelistPoints) = (1, 4));
        lobby.Clock.Advance(TimeSpan.FromMinutes(10));
        await weak.LogInAsync();
        duelist = await weak.AskAsync<DuelistDataRes>(new DuelistDataReq());
        Assert.Equal((strong.Id, 4, false), (duelist.BattleData!.Id, duelist.BattleData.Duelist_Points, duelist.IsUsingFallback));
    }

    [Fact]
    public async Task A_pool_is_gone_through_one_by_one_and_then_anew()
    {
        await using var lobby = await TestLobby.StartAsync();
        var players = new List<TestPlayer>();
        for (int i = 0; i < 6; i++)
            players.Add(await TestPlayer.JoinAsync(lobby, $"{i}", x => x.MaxBattlePower = i < 4 ? 100 : 50000));
        var met = new List<long?>();
        int next = 0;
        for (int i = 0; i < 10; i++)
        {
            (long? id, next) = await MeetAsync(players[0], 0, (short)next);
            met.Add(id);
        }

        Assert.Equal(players.Skip(1).Select(x => (long?)x.Id).Order(), met.Take(5).Order());
        Assert.Equal(met.Take(5), met.Skip(5));
    }

    [Theory, InlineData(false), InlineData(true)]
    public async Task Only_a_lobby_of_developers_tells_more(bool isAllowed)
    {
        await using var lobby = await TestLobby.StartAsync("--DeveloperReports", $"{isAllowed}");
        await TestPlayer.JoinAsync(lobby, "other", x => (x.Rating, x.DuelVictoriesCount) = (33, 1));
        var player = await TestPlayer.JoinAsync(lobby, "one");
        int?[] ratings =
        [
            (await player.AskAsync<ArenaMatchmakingBattleDataDebugReportRes>(new ArenaMatchmakingBattleDataDebugReportReq())).DebugData?.Rating,
            (await player.AskAsync<DuelistBattleDataDebugReportRes>(new DuelistBattleDataDebugReportReq())).DebugData?.Rating,
            (await player.AskAsync<ArenaMatchmakingDebugDataRes>(new ArenaMatchmakingDebugDataReq())).DebugData!.DataList.Max(x => (int?)x.BattleDebugData.Rating),
            (await player.AskAsync<DuelistsDebugDataRes>(new DuelistsDebugDataReq())).DebugData!.DataList.Max(x => (int?)x.BattleDebugData.Rating),
        ];
        Assert.All(ratings, x => Assert.Equal(isAllowed ? 33 : null, x));
    }

    private static async Task<(long? Id, int Next)> MeetAsync(TestPlayer player, short group, short index)
    {
        var answer = await player.AskAsync<ArenaMatchmakingDataRes>(new ArenaMatchmakingDataReq { PlayersGroupIndex = group, VariantIndex = index });
        return (answer.BattleData?.Id, answer.NextVariantIndex);
    }
}
