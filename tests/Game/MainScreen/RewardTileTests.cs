using GameTests.Map;
using GameTests.UI;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.MainScreen;

public class RewardTileTests
{
    [Fact]
    public void Counts_are_written_as_players_expect_them() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var tile = stage.Engine.Resources.Load<InventorySingleItemView>("Parts/InventorySingleItemView")!.Instantiate(stage.Manager.UIRoot);
        tile.Owner.SetActive(true);
        var count = tile.Owner.GetComponentsInChildren<Text>(includeInactive: true).Find(x => x.Owner.Name == "lbCount")!;

        Shows("x5", () => tile.InitSingle("coin", 5, useXSymbol: true));
        Shows("-3", () => tile.InitSingle("coin", -3, useXSymbol: false));
        Shows(null, () => tile.InitSingle("coin", 0, useXSymbol: false));
        Shows("2", () => tile.InitMinMax("coin", 2, 2));
        Shows("1-3", () => tile.InitMinMax("coin", 1, 3));

        void Shows(string? text, Action init)
        {
            init();
            Assert.Equal(text, count.Owner.ActiveSelf ? count.Value : null);
        }
    });

    [Fact]
    public void A_doubled_reward_shows_its_half_first() => MapGame.Run(map =>
    {
        var rewards = new RewardList(RewardSourceType.Chest) { Rewards = [new RewardInfo { Type = RewardType.SoftCurrency, Amount = 7 }], RewardsIncreaseMultiplier = 2 };
        WindowManager.S.PushWindow<GainRewardWindow>(new GainRewardWindow.WindowArgs { Rewards = rewards });
        map.Stage.Frames(3);
        Assert.Equal("3", map.Read("lbCount"));
        map.Stage.Seconds(2);
        Assert.Equal(("7", "X2"), (map.Read("lbCountX2"), map.Read("lbDoubleRewards")));
    });
}
