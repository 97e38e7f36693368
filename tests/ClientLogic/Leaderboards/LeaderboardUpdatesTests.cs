using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Leaderboards;

public class LeaderboardUpdatesTests
{
    [Fact]
    public void The_lobby_is_asked_when_it_has_something_new() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        var page = LeaderboardLobby.MakePage(LeaderboardTypes.Global, 3, 3, "30 20 10");
        using (var client = await TestClient.StartAsync(game, device))
        {
            client.Lobby.Connect(LeaderboardLobby.Answer(page));
            await client.Pass(TimeSpan.FromMinutes(5));
            Assert.Equal(0, CountPages(client));

            // The first steps are over.
            LeaderboardLobby.Play(0, 1);
            page.NextLeaderboardDataUpdateTime = ServerTime.UtcNow.AddMinutes(5.5);
            await client.Pass(TimeSpan.FromMinutes(5));
            Assert.Equal(1, CountPages(client));
            page.NextLeaderboardDataUpdateTime = default;
            await client.Pass(TimeSpan.FromMinutes(1));
            Assert.InRange(CountPages(client), 2, 3);

            client.Lobby.Disconnect();
            int asked = CountPages(client);
            await client.Pass(TimeSpan.FromMinutes(1));
            client.Lobby.Connect(LeaderboardLobby.Answer(page));
            Client.S.OnApplicationDeactivate();
            await client.Pass(TimeSpan.FromMinutes(1));
            Assert.Equal(asked, CountPages(client));
            page.NextLeaderboardDataUpdateTime = ServerTime.UtcNow.AddMinutes(3);
            Client.S.OnApplicationActivate();
            await client.Pass(TimeSpan.FromMinutes(1));
        }

        // The same player needs no new page at once, another one does.
        foreach (long player in (long[])[LeaderboardLobby.PlayerId, 78])
        {
            using var client = await TestClient.StartAsync(game, device);
            LeaderboardLobby.Play(0, 1);
            LeaderboardLobby.BeKnownAs(player);
            client.Lobby.Connect(LeaderboardLobby.Answer(page));
            await client.Pass(TimeSpan.FromSeconds(31));
            Assert.Equal(3, Client.S.Leaderboards.GetLeaderboardTotalPlayersCount(LeaderboardTypes.Global));
            Assert.Equal(player == 78 ? 1 : 0, CountPages(client));
        }

        device.Files["global_leaderboard_data.cache"] = device.Files["global_leaderboard_data.cache"][..50];
        using (var client = await TestClient.StartAsync(game, device))
        {
            LeaderboardLobby.Play(0, 1);
            client.Lobby.Connect(_ => Task.FromResult<NetOperationResult[]>([new GlobalLeaderboardDataRes(), new DuelistsLeaderboardDataRes(), new GladiatorArenaLeaderboardDataRes()]));
            device.CanShowDuelists = false;
            await client.Pass(TimeSpan.FromSeconds(31));
            Assert.Null(Client.S.Leaderboards[LeaderboardTypes.Global].Page);
            Assert.False(device.Files.ContainsKey("global_leaderboard_data.cache"));
            game.Log.ExpectError("Failed to update Global leaderboard cache, error: ");
            foreach (var other in Enum.GetValues<LeaderboardTypes>())
                game.Log.ExpectError("Expected 'IGameEvent' type but found");
        }
    });

    /// <summary>A lobby whose clock was ahead may have said that there is nothing new until next year.</summary>
    [Fact]
    public void No_page_holds_for_a_year() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        var page = LeaderboardLobby.MakePage(LeaderboardTypes.Global, 3, 3, "30 20 10");
        for (int start = 0; start < 2; start++)
        {
            using var client = await TestClient.StartAsync(game, device);
            LeaderboardLobby.Play(0, 1);
            page.NextLeaderboardDataUpdateTime = ServerTime.UtcNow.AddYears(1);
            client.Lobby.Connect(LeaderboardLobby.Answer(page));
            await client.Pass(TimeSpan.FromSeconds(31));
            Assert.Equal(1, CountPages(client));
        }
    });

    [Fact]
    public void A_season_that_has_begun_and_a_prize_reach_the_profile_once() => TestClient.Run(async client =>
    {
        LeaderboardLobby.Play(40, 1);
        ServerProfile.S.Base.GlobalLeaderboardIteration = ClientProfile.S.Base.GlobalLeaderboardIteration = 3;
        var page = LeaderboardLobby.MakePage(LeaderboardTypes.Global, 3, 3, "30 20 10");
        (page.CurrentIteration, page.RewardDataUpdate) = (4, [1, 2, 3]);
        client.Lobby.Connect(LeaderboardLobby.Answer(page));
        await client.Pass(TimeSpan.FromSeconds(31));
        Assert.Equal((4, 0), (ServerProfile.S.Base.GlobalLeaderboardIteration, ServerProfile.S.GetResource(ResourceType.Rating)));
        Assert.Equal([1, 2, 3], ServerProfile.S.Base.GlobalLeaderboardRewardData);
        ServerProfile.S.ChangeResource(ResourceType.Rating, 7);
        await client.Pass(TimeSpan.FromSeconds(31));
        Assert.Equal(7, ServerProfile.S.GetResource(ResourceType.Rating));
    });

    [Fact]
    public void Details_are_asked_for_once_a_page() => TestClient.Run(async client =>
    {
        LeaderboardLobby.Play(0, 1);
        var page = LeaderboardLobby.MakePage(LeaderboardTypes.Global, 3, 3, "30 20 10");
        page.NextLeaderboardDataUpdateTime = ServerTime.UtcNow.AddMinutes(2);
        client.Lobby.Connect(LeaderboardLobby.Answer(page));
        await client.Pass(TimeSpan.FromSeconds(31));
        await LookAsync(expected: 1);
        await LookAsync(expected: 1);
        LeaderboardLobby.BeKnownAs(78);
        await LookAsync(expected: 2);
        await client.Pass(TimeSpan.FromMinutes(2));
        await LookAsync(expected: 3);

        async Task LookAsync(int expected)
        {
            Assert.Equal(2, (await Client.S.Leaderboards.GetLeaderboardPlayerDetailsFromCacheOrServerAsync(LeaderboardTypes.Global, 2))!.Level);
            Assert.Equal(expected, client.Lobby.Requests.OfType<GlobalLeaderboardPlayerDetailsReq>().Count());
        }
    });

    private static int CountPages(TestClient client) => client.Lobby.Requests.OfType<GlobalLeaderboardDataReq>().Count();
}
