using LibCore.Running;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LobbyTests;

public class RobotsInALobbyTests
{
    private const int Robots = 4, Days = 3;

    /// <summary>They take turns and play as players do, by the real rules; the lobby's clock goes along with theirs.</summary>
    [Fact]
    public async Task What_robots_have_reached_is_what_the_lobby_says()
    {
        await using var lobby = await TestLobby.StartAsync();
        lobby.SetGameData($$"""
            { "GameEvents": { "6003": { "EventId": 6003, "StartDateUtc": "2025-01-01T00:00:00Z", "DurationHours": 262800 } },
              "Settings": { "ExorcismGlobalEventIteration": 1, "ExorcismGlobalEventGoal": {{Robots * Days}} } }
            """);
        var reached = new (long Id, int Rating, int Freed)[Robots];
        TestGame.Run(async game =>
        {
            using var together = game.Clock.CreateTimer(
                _ => lobby.Clock.Advance(game.Clock.GetUtcNow() - lobby.Clock.GetUtcNow()), null, TimeSpan.Zero, TimeSpan.FromSeconds(1));
            var devices = Enumerable.Range(0, Robots).Select(x => new MemorySystemData { DeviceId = $"robot {x}", CanShowDuelists = false }).ToArray();
            for (int day = 0; day < Days; day++)
            {
                for (int i = 0; i < Robots; i++)
                    reached[i] = await PlayAsync(game, lobby, devices[i], isFirst: day == 0, fights: 1 + i, freed: 1 + (i % 2));
            }
        });

        lobby.Clock.Advance(TimeSpan.FromHours(2));
        var guest = await TestPlayer.JoinAsync(lobby, "guest", x => x.WasTutorialCompleted = false);
        var page = (await guest.AskAsync<GlobalLeaderboardDataRes>(new GlobalLeaderboardDataReq())).GlobalLeaderboardData!;
        Assert.Equal(
            reached.Where(x => x.Rating > 0).OrderByDescending(x => x.Rating).Select(x => x.Rating), page.TopPlayersDataList!.Select(x => x.Rating));
        Assert.All(page.TopPlayersDataList!, row => Assert.Contains(reached, x => x.Id == row.Id && x.Rating == row.Rating));
        Assert.Equal(Robots, page.TopPlayersDataList!.Count);
        var total = (await guest.AskAsync<ExorcsimGlobalEventInfoRes>(new ExorcsimGlobalEventInfoReq())).Data!;
        Assert.Equal((Robots, reached.Sum(x => x.Freed)), (total.PlayersCount, total.Progress));
        Assert.Equal(Days * 6, total.Progress);
    }

    private static async Task<(long Id, int Rating, int Freed)> PlayAsync(TestGame game, TestLobby lobby, MemorySystemData device, bool isFirst, int fights, int freed)
    {
        await MainThread.Current.Delay(TimeSpan.FromHours(6));
        var config = new ConnectionConfig { Mode = UrlConnectionMode.LocalUrl, Urls = [lobby.Http.BaseAddress!.ToString().TrimEnd('/')] };
        using var client = await TestClient.StartAsync(game, device, new RemoteServerConnection(), config);
        Assert.Equal((NetworkResult.OK, 0), (client.StartResult, client.Observer.Questions));
        var robot = new Robot(client, new Skill(), []);
        if (isFirst)
        {
            await robot.TakeFirstStepsAsync();
            await client.Server.Rules.CheatAsync("change-creatures", "0,5");
            await client.Server.Rules.CheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(10)!.NeedExpTotal}");
            await client.HearAllAsync();
        }

        for (int i = 0; i < fights; i++)
            Assert.True(await robot.FightInArenaAsync());
        ServerProfile.S.ChangeResource(ResourceType.ExorcismAmulet, freed);
        for (int i = 0; i < freed; i++)
        {
            var haunted = StaticData.S.Creatures[11];
            await client.Profile.CreatureCatchCompletedAsync(haunted.DataId, CatchType.ExorcismGlobalEvent, [], true, MapCreatureMode.ExorcismGlobalEvent, false);
        }

        await client.Pass(TimeSpan.FromMinutes(5));
        await client.Profile.ForceSaveProfileAsync();
        return (ClientProfile.S.ServerPlayerId, ClientProfile.S.GetResource(ResourceType.Rating), ClientProfile.S.Progress.ExorcismGlobalEventCounter);
    }
}
