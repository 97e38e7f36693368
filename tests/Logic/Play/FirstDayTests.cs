using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Play;

/// <summary>A first day with the real game data: what any player does, and all of it is still there after a restart.</summary>
public class FirstDayTests
{
    private const double Metres = 2000;
    private const double Stride = 25;
    private const int SecondsAStride = 18;

    private static IEnumerable<MapQuadDynamicInfo> Quads => ServerMap.S.AllQuads.Select(x => x.Dynamic);

    [Fact]
    public void A_day_of_play_outlives_the_game() => TestGame.Run(async game =>
    {
        var system = new MemorySystemData();
        string evening;
        using (var server = TestServer.Start(game, system))
        {
            var rules = server.Rules;
            rules.InitFromRemoteProfile(rules.CreateLocalProfile(save: true), autoCreateNew: false);
            rules.SetTutorialStep(TutorialStep.Completed);
            rules.StartBgWorkers();
            rules.OnSessionLogin();

            await Walk(server);
            await Catch(server, 5);
            await OpenChests(server, 3);
            await WinBoss(server);
            await Buy(server);
            rules.TrySaveProfile(force: false, out _, out _, out _);
            evening = Everything();
        }

        using var next = TestServer.Start(game, system);
        next.Rules.InitFromRemoteProfile(next.Rules.LoadLocalProfile()!, autoCreateNew: false);
        Assert.Equal(evening, Everything());
    });

    private static async Task Walk(TestServer server)
    {
        var start = server.System.LastPlayerPosition!.Value.ToVector2();
        for (double way = 0; way <= Metres; way += Stride)
        {
            var here = (start + new Position2(way, way / 2)).ToGlobal();
            server.System.LastPlayerPosition = here;
            server.Rules.LoadQuadsForLocations([here]);
            await LibCore.Running.MainThread.Current.Delay(TimeSpan.FromSeconds(SecondsAStride));
        }

        Assert.InRange(ServerMap.S.AllQuads.Count, 7, 15);
    }

    private static async Task Catch(TestServer server, int count)
    {
        foreach (var creature in Quads.SelectMany(x => x.Creatures).Take(count).ToArray())
        {
            var begin = await server.Rules.CreatureCatchBeginAsync(
                new CreatureCatchBeginReq { DataRef = creature.DataRef, MapInstance = creature.ToDesc() });
            Assert.True(begin.IsStarted);
            var end = await server.Rules.CreatureCatchCompletedAsync(
                new CreatureCatchCompletedReq { DataRefToReward = creature.DataRef, DataRefToAdd = creature.DataRef, IsCatched = true });
            Assert.True(end.IsCatched);
        }

        Assert.Equal(count, ServerProfile.S.Progress.MapCatchWins);
        Assert.Equal(count, ServerProfile.S.Collection.Creatures.Sum(x => x.Count));
    }

    private static async Task OpenChests(TestServer server, int count)
    {
        foreach (var chest in Quads.SelectMany(x => x.Chests).Take(count).ToArray())
            Assert.NotEmpty((await server.Rules.OpenChestAsync(chest.ToDesc()))!.Rewards.Rewards);
        Assert.Equal(count, ServerProfile.S.Progress.NumChestsOpened);
    }

    private static async Task WinBoss(TestServer server)
    {
        await LibCore.Running.MainThread.Current.Delay(TimeSpan.FromHours(1));
        var boss = Quads.SelectMany(x => x.Bosses).First();
        server.Rules.UpdateBossTeam(boss);
        Assert.NotEmpty(boss.BossTeamGeneratedData);
        var result = await server.Rules.BattleCompletedAsync(
            new BattleCompletedReq { BattleType = BattleType.BossBattle, BossBattleDataId = boss.DataRef, MapItem = boss.ToDesc(), IsWin = true });
        Assert.NotEmpty(result.Rewards.Rewards);
        Assert.Equal(1, ServerProfile.S.Progress.BossBattleWins);
    }

    private static async Task Buy(TestServer server)
    {
        Assert.True(await server.Rules.CheckAndUpdateShopItemsAsync());
        int money = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        var item = StaticData.S.ShopItems.Values.Where(x => x.Price?.Type == PriceType.SoftCurrency && x.Price.Amount <= money).MaxBy(x => x.Price!.Amount)!;
        Assert.NotNull(await server.Rules.PurchaseItemAsync(item.DataId, videoViewed: false));
        Assert.Equal(money - item.Price!.Amount, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    }

    private static string Everything()
    {
        // What a file cannot tell: the team's power is counted anew, improvements that don't exist yet have no place,
        // and a creature that never was caught by hand looks like one of an old file, which all were.
        var profile = ServerProfile.S;
        profile.Base.MaxBattlePower = 0;
        profile.Progress.Upgrades = [.. Enums.Values<PlayerImprovementType>().Select(profile.Progress.GetUpgrade)];
        foreach (var creature in profile.Collection.Creatures.Where(x => x.CaughtByHandCount == 0))
            creature.CaughtByHandCount = creature.Count;
        using var map = new MemoryStream();
        foreach (var quad in Quads)
            quad.Write(new BinaryWriter(map));
        return JsonConvert.SerializeObject(profile.ExportClientProfile(ProfileUpdateFlags.All), Formatting.Indented) + Convert.ToBase64String(map.ToArray());
    }
}
