using ClientLogicTests.Lobby.Peer;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Lobby;

/// <summary>What a player finds who names no lobby.</summary>
public class HomeLobbyTests
{
    [Fact]
    public void Whoever_is_alone_meets_made_up_duelists_and_leads_a_list_that_brings_nothing() => TestGame.Run(async game =>
    {
        using var client = await StartAsync(game);
        Assert.Equal((NetworkResult.OK, true, false), (client.StartResult, Client.S.Lobby.IsConnected, Client.S.Lobby.IsUsingOfflineProfile));
        var duelist = await client.Profile.SearchRemoteDuelistBattleDataAsync();
        Assert.StartsWith("Player_", DataProtection.Decrypt(duelist!.Nickname));
        Assert.Contains(duelist.Character_Data_Id, StaticData.S.Characters.Keys);

        ServerProfile.S.Tutorial.TutorialStep = ClientProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        ServerProfile.S.ChangeResource(ResourceType.Rating, 10);
        Client.S.ApplicationActive = Client.S.Leaderboards.AllowExtrapolation = true;
        await client.Pass(TimeSpan.FromMinutes(1));
        Assert.Single(Client.S.Leaderboards[LeaderboardTypes.Global].Rows);
        Assert.True(Client.S.Leaderboards.GetLeaderboardResetTime(LeaderboardTypes.Global, out var end));
        Assert.Equal(default, end);
    });

    [Fact]
    public void What_was_earned_in_a_season_is_kept_at_home_and_goes_back_with_the_player() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        lobby.Told["GlobalLeaderboardIteration"] = 3;
        var device = await LobbyGame.PlayAloneAsync(game, coins: 0);
        using (await LobbyGame.StartAsync(game, lobby, device))
            ServerProfile.S.ChangeResource(ResourceType.Rating, 50);
        using (await StartAsync(game, device))
            ServerProfile.S.ChangeResource(ResourceType.Rating, 5);
        using var client = await LobbyGame.StartAsync(game, lobby, device);
        Assert.Equal((0, 55), (client.Observer.Questions, ClientProfile.S.GetResource(ResourceType.Rating)));
    });

    /// <summary>Of the lobby's profiles only that from another computer has something that this one's lacks.</summary>
    [Fact]
    public void Whoever_comes_and_goes_leaves_no_files_behind() => TestGame.Run(async game =>
    {
        using var lobby = new RawLobby(game);
        var device = await LobbyGame.PlayAloneAsync(game, coins: 100);
        for (int stays = 1; stays <= 4; stays++)
        {
            using (await LobbyGame.StartAsync(game, lobby, device))
                ServerProfile.S.ChangeResource(ResourceType.Exp, 10);
            Assert.Equal(stays == 4 ? 1 : 0, device.Files.Keys.Count(x => x.EndsWith(".bak", StringComparison.Ordinal)));
            if (stays == 3)
                await LobbyGame.PlayElsewhereAsync(game, lobby, device, ResourceType.Exp, 500);
            game.Clock.Advance(TimeSpan.FromHours(1));
            using var home = await StartAsync(game, device);
            ServerProfile.S.ChangeResource(ResourceType.Exp, 600);
            await home.Pass(TimeSpan.FromMinutes(2));
        }
    });

    [Fact]
    public void The_common_event_goes_on_alone_where_a_lobby_has_left_it() => TestGame.Run(async game =>
    {
        var device = new MemorySystemData();
        device.Files["cooperativeEvents.cache"] = Convert.FromHexString("0100000064000000040000001E000000");
        using var client = await StartAsync(game, device);
        ServerProfile.S.Tutorial.TutorialStep = ClientProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        Client.S.ApplicationActive = true;
        foreach (var progress in new[] { ServerProfile.S.Progress, ClientProfile.S.Progress })
            (progress.Level, progress.ExorcismGlobalEventCounter) = (7, 2);
        await client.Pass(TimeSpan.FromMinutes(2));
        Assert.Equal(2, Client.S.CooperativeEvents.ExorcsimGlobalEventProgress);
    });

    private static Task<TestClient> StartAsync(TestGame game, MemorySystemData? device = null) =>
        TestClient.StartAsync(game, device, new RemoteServerConnection(), new ConnectionConfig { Urls = [HomeLobby.Address] });
}
