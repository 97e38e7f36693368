using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

/// <summary>The crystal mine works for a day and pays 30 coins every six hours.</summary>
public class MineShaftsTests
{
    private const string Uid = "here";

    private static int Money => ServerProfile.S.GetResource(ResourceType.SoftCurrency);

    /// <summary>Hours of the claims, coins that each brings, and whether the mine shaft is gone in the end.</summary>
    [Theory]
    [InlineData(new double[] { 5.9, 6, 6.1 }, new[] { 0, 30, 0 }, false)]
    [InlineData(new double[] { 8, 25 }, new[] { 30, 90 }, true)]
    [InlineData(new double[] { 24, 24.1 }, new[] { 120, 0 }, true)]
    [InlineData(new double[] { 900 }, new[] { 120 }, true)]
    public void A_captured_mine_shaft_pays_for_full_periods(double[] hours, int[] coins, bool isGone) => TestServer.Run(async server =>
    {
        var mine = await Capture(server);
        var start = GameplayTime.UtcNow;
        for (int i = 0; i < hours.Length; i++)
        {
            server.Game.Pass(start.AddHours(hours[i]) - GameplayTime.UtcNow);
            int before = Money;
            var rewards = await server.Rules.ClaimMineShaftRewards(mine);
            Assert.Equal(coins[i], rewards.GetAmount(RewardType.SoftCurrency));
            Assert.True(Money >= before + coins[i]);
        }

        Assert.Equal(isGone ? 0 : 1, ServerMap.S.CapturedMineShafts.Count);
        Assert.Equal(isGone ? 0 : 1, ServerMap.S.AllQuads.Sum(x => x.Dynamic.MineShafts.Count));
    });

    [Fact]
    public void From_another_world_a_mine_shaft_still_pays_and_goes_when_its_world_is_back() => TestServer.Run(async server =>
    {
        await Capture(server);
        ServerMap.S.AllQuads.Single().Dynamic.UsedPoints[0] = true;
        ServerMap.S.SaveStaticLocal();
        ServerMap.S.SetLayer(MapLayerType.StoneWorld);
        server.Game.Pass(TimeSpan.FromHours(6));
        Assert.NotNull(await server.Rules.ClaimMineShaftRewards(Uid));
        server.Game.Pass(TimeSpan.FromHours(20));
        Assert.NotNull(await server.Rules.ClaimMineShaftRewards(Uid));
        Assert.Null(await server.Rules.ClaimMineShaftRewards(Uid));
        server.Game.Log.ExpectError("Invalid mine shaft state: PendingRemoval");

        ServerMap.S.SetLayer(MapLayerType.Ground);
        Assert.Empty(ServerMap.S.CapturedMineShafts);
        var content = ServerMap.S.AllQuads.Single().Dynamic;
        Assert.Empty(content.MineShafts);
        Assert.DoesNotContain(true, content.UsedPoints);
    });

    [Fact]
    public void A_mine_shaft_whose_work_has_been_forgotten_can_be_won_again() => TestServer.Run(async server =>
    {
        var mine = await Capture(server);
        ServerMap.S.SaveStaticLocal();
        ServerMap.S.SaveDynamicLocal();
        server.System.Unreadable.Add("map_dynamic_shared.data");
        ServerMap.S.LoadOrCreateLocal(forceClear: false);
        Assert.Empty(ServerMap.S.CapturedMineShafts);

        await server.Rules.BattleCompletedAsync(new BattleCompletedReq { BattleType = BattleType.MineShaftCapture, IsWin = true, MapItem = mine });
        Assert.Single(ServerMap.S.CapturedMineShafts);
    });

    private static async Task<MapItemDesc> Capture(TestServer server)
    {
        var mine = MapFinds.Lay(new MapMineShaftInfo { Id = 5, DataRef = 3101, GeneratedMineShaftUID = Uid });
        var battle = new BattleCompletedReq { BattleType = BattleType.MineShaftCapture, IsWin = true, MapItem = mine };
        await server.Rules.BattleCompletedAsync(battle);
        await server.Rules.BattleCompletedAsync(battle);
        server.Game.Log.ExpectError("Invalid mine shaft state: Active");
        Assert.Single(ServerMap.S.CapturedMineShafts);
        return mine;
    }
}
