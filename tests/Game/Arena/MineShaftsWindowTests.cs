using GameTests.Map;
using OrvikClient.Arena;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Arena;

public class MineShaftsWindowTests
{
    private static readonly MineShaftData Data = new()
    {
        DataId = 9,
        PrefabName = "MineShaft",
        MiningTimeDurationHours = 24,
        MiningPeriodHours = 5,
        Rewards = new RewardDataList(
            [new RewardData { Type = RewardType.SoftCurrency, TierCounts = new TierCounts { TierCounts1 = new Range(10, 20) }, Probability = 100 }]),
    };

    [Fact]
    public void Working_mines_are_listed_and_collected_once() => MapGame.Run(map =>
    {
        StaticData.S.MineShafts[Data.DataId] = Data;
        long now = GameplayTime.UtcTicks;
        Add("elsewhere", MineShaftStates.PendingRemoval);
        map.Stage.Seconds(2);
        Assert.False(map.IsSeen("MineShaftIcon"));
        var mine = Add("mine", MineShaftStates.Active);
        map.Stage.Seconds(2);
        var icon = map.Find<MineShaftIndicatorsController>("MineShaftIcon");
        Assert.NotNull(icon.Waiting);
        icon.OnIndicatorItemClick();
        map.Stage.Seconds(1);
        var rows = WindowManager.S.GetWindow<MineShaftsWindow>()!.Owner.GetComponentsInChildren<MineShaftsListItem>();
        Assert.Equal(StaticData.S.Settings.CapturedMineShaftsLimit, rows.Count);

        // Two of the four whole periods have passed.
        Assert.Equal(("20", "20"), (map.Read("lbActiveStateAvailableResourcesAmount"), map.Read("lbActiveStateRemainingResourcesAmount")));
        int coins = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        Press();
        Press();
        map.Stage.Seconds(2);
        Assert.InRange(ServerProfile.S.GetResource(ResourceType.SoftCurrency) - coins, 20, 40);
        Assert.Equal("0", map.Read("lbActiveStateAvailableResourcesAmount"));

        // One that is done leaves with its last yield, and isn't asked again.
        mine.ExpirationTimeUtc = GameplayTime.UtcTicks;
        mine.NextMiningPeriodUtc = now;
        map.Stage.Seconds(1);
        Press();
        Press();
        map.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(2);
        Assert.False(icon.IsShown);

        void Press() => map.Stage.Engine.Interface.Pointer.Send(map.Find<Button>("btCollectResources").Owner, PointerEventKind.Click, new PointerData(PointerData.Mouse));

        MapCapturedMineShaftState Add(string uid, MineShaftStates state)
        {
            var shaft = new MapCapturedMineShaftState(uid, Data.DataId, MapLayerType.Ground)
            {
                State = state,
                ExpirationTimeUtc = now + TimeSpan.FromHours(13).Ticks,
                NextMiningPeriodUtc = now - TimeSpan.FromHours(6).Ticks,
            };
            ((ServerMap)Server.S.Map).CapturedMineShafts.Add(shaft);
            return shaft;
        }
    });

    /// <summary>Data from elsewhere may have such a mine.</summary>
    [Fact]
    public void A_mine_without_a_period_yields_nothing() => TestServer.Run(_ =>
    {
        var broken = new MineShaftData { MiningTimeDurationHours = 24, Rewards = Data.Rewards };
        var state = new MapCapturedMineShaftState("mine", 0, MapLayerType.Ground) { State = MineShaftStates.Active, ExpirationTimeUtc = 1000, NextMiningPeriodUtc = 0 };
        Assert.Equal((0, 0), state.GetAmounts(broken, now: 500));
        Assert.Equal(0, state.FindPeriodEnd(broken, now: 500));
    });
}
