using GameTests.Map;
using GameTests.UI;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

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

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_reward_is_doubled_only_when_the_player_has_got_the_double(bool isGranted) => MapGame.Run(map =>
    {
        ServerProfile.S.Progress.RewardedVideoTimeUTC = GameplayTime.UtcTicks;
        ServerProfile.S.Progress.RewardedVideoCount = isGranted ? 0 : StaticData.S.Settings.MaxRewardedVideos;
        ClientProfile.S.Items.LongBonus = new LongBonusInfo
        {
            LongBonusType = LongBonusType.DoubleCatchingReward,
            LongBonusState = LongBonusState.ActivatedBonus,
            ActivationTimeUTC = 1,
            ActivityCounter = 1,
        };
        var window = WindowManager.S.PushWindow<GainRewardWindow>(new GainRewardWindow.WindowArgs());
        map.Stage.Frames(3);
        var rewards = new RewardList(RewardSourceType.Catched) { Rewards = [new RewardInfo { Type = RewardType.SoftCurrency, Amount = 7 }] };
        window.Owner.GetComponentInChildren<RewardsWithVideoBonus>()!.Init(true, rewards, AdSource.AdMob, AdVideoType.RewardedLimited, isLongBonusAvailable: true);
        map.Stage.Seconds(2);
        Assert.Equal(isGranted, map.IsSeen("lbCountX2"));
    });

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_item_is_used_once_and_its_window_goes_even_when_that_fails(bool fails) => MapGame.Run(map =>
    {
        var teleport = new ResourceType("Teleport_L1");
        map.Change(teleport, 2);
        if (fails)
            StaticData.S.ConsumableItems[teleport].ItemData = null;
        int closed = 0;
        var window = WindowManager.S.PushWindow<GainRewardWindow>(new GainRewardWindow.WindowArgs
        {
            Rewards = new RewardList(RewardSourceType.Chest) { Rewards = [new RewardInfo { Type = teleport.ToRewardType(), Amount = 1 }] },
            CanActivateNow = true,
            OnClosed = () => closed++,
        });
        map.Stage.Seconds(1);
        window.OnCloseClick();
        window.OnCloseClick();
        map.Stage.Seconds(1);
        Assert.Equal((1, false, 1), (closed, WindowManager.S.IsInStack(window), ServerProfile.S.GetResource(teleport)));
        if (fails)
            map.Log.ExpectError("NullReferenceException");
    });
}
