using OrvikClient.Logic;
using RuvAzor.Data;

namespace ClientLogicTests.Operations;

public class BattlesTests
{
    private static readonly MapItemDesc Item = new(3, 4);
    private static readonly MissionDesc Mission = new(5, 6);
    private static readonly List<long> Killed = [7];

    private static readonly (Func<ClientProfileController, Task> Complete, BattleCompletedReq Request)[] Kinds =
    [
        (x => x.BattleCompletedAsync(true, 8), new() { BattleType = BattleType.Arena, RatingDelta = 8 }),
        (x => x.GladiatorArenaBattleCompletedAsync(true, Killed),
            new() { BattleType = BattleType.GladiatorArena, GladiatorArenaKilledCreaturesList = Killed }),
        (x => x.BattleDuelCompletedAsync(true, 9, Item), new() { BattleType = BattleType.Duel, DuelistPointsDelta = 9, MapItem = Item }),
        (x => x.BattleEnemyAssaultCompletedAsync(true, 9), new() { BattleType = BattleType.EnemyAssault, DuelistPointsDelta = 9 }),
        (x => x.BattleAmuletCompletedAsync(true, 10), new() { BattleType = BattleType.Amulet, BossDataId = 10 }),
        (x => x.BattleCompletedAsync(true, CampaignTypes.Mixed, Mission),
            new() { BattleType = BattleType.Mission, CampaignType = CampaignTypes.Mixed, Mission = Mission }),
        (x => x.BossBattleCompletedAsync(true, 11, Item), new() { BattleType = BattleType.BossBattle, BossBattleDataId = 11, MapItem = Item }),
        (x => x.MineShaftBattleCompletedAsync(true, Item), new() { BattleType = BattleType.MineShaftCapture, MapItem = Item }),
        (x => x.PointOfInterestBossBattleCompletedAsync(true, PointOfInterestType.museum, Item),
            new() { BattleType = BattleType.PointOfInterestBossBattle, POIType = PointOfInterestType.museum, MapItem = Item }),
        (x => x.BattleChaosDungeonCompletedAsync(true), new() { BattleType = BattleType.ChaosDungeon }),
    ];

    [Fact]
    public void Each_kind_of_battle_reports_what_it_knows() => TestClient.Run(async client =>
    {
        client.Rules.Failing.Add("BattleCompletedAsync");
        foreach (var (complete, request) in Kinds)
        {
            request.IsWin = true;
            await Assert.ThrowsAsync<InvalidOperationException>(() => complete(client.Profile));
            Assert.Equivalent(request, client.Rules.Last<BattleCompletedReq>(), strict: true);
        }
    });

    /// <summary>The rewards are granted by then, so the battle ends well even when the amulet is not there any more.</summary>
    [Fact]
    public void A_victory_over_an_amulet_s_boss_takes_one_amulet() => TestClient.Run(async client =>
    {
        long boss = RuvAzor.Host.StaticData.S.Bosses.Keys.First();
        client.Rules.Failing.Add("UseConsumableItemAsync");

        Assert.False((await client.Profile.BattleAmuletCompletedAsync(isWin: false, boss)).IsWin);
        Assert.True((await client.Profile.BattleAmuletCompletedAsync(isWin: true, boss)).IsWin);
        client.Server.Game.Log.ExpectError("UseConsumableItemAsync fails");
        Assert.Equal([ResourceType.Amulet], client.Rules.Calls.Where(x => x.Operation == "UseConsumableItemAsync").Select(x => x.Arguments[0]));
    });
}
