using GameTests.Map;
using OrvikClient.Gatherings;
using OrvikClient.Gifts;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Gifts;

public class GiftsTests
{
    /// <summary>After the last entry the first follows, and a finished circle is shown until the day is over.</summary>
    [Theory]
    [InlineData(1, 0, true, 0, 0)]
    [InlineData(0, 1, false, 0, 0)]
    [InlineData(0, 5, false, 0, 4)]
    [InlineData(1, 5, true, 5, 0)]
    [InlineData(0, 0, false, 15, 4)]
    public void The_circle_of_today_is_shown(int daysAway, int next, bool isOffered, int first, int today) => MapGame.Run(map =>
    {
        foreach (var progress in new[] { ServerProfile.S.Progress, ClientProfile.S.Progress })
            (progress.LastDailyBonusUTC, progress.NextDailyBonusIndex) = (GameplayTime.UtcNow.AddDays(-daysAway).Ticks, next);
        WindowManager.S.PushWindow<DailyBonusWindow>();
        map.Stage.Seconds(1);
        var days = WindowManager.S.GetWindow<DailyBonusWindow>()!.Owner.GetComponentsInChildren<DailyBonusItem>();
        Assert.Equal(isOffered, map.IsSeen("btGet"));
        Assert.Equal(Enumerable.Range(0, 5).Select(x => x == today), days.Select(x => IsOn(x, "pReady")));
        Assert.Equal(!isOffered, IsOn(days[today], "completedMark"));
        Assert.Equal($"x{StaticData.S.DailyBonuses[first].Item!.Amount}", days[0].Node.FindRecursive("lbAmount")!.Owner.GetComponent<Text>()!.Value);

        // First the gift, then the way out.
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Equal(isOffered, WindowManager.S.IsTopWindow<DailyBonusWindow>());
        WindowManager.S.GetWindow<DailyBonusWindow>()?.OnGetClick();
        map.Stage.Seconds(3);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());

        static bool IsOn(Component day, string name) => day.Node.FindRecursive(name)!.Owner.ActiveSelf;
    });

    [Fact]
    public void The_first_gift_is_free_and_the_others_cost_a_whole_film_each() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("reset-adsgifts", "", OperationType.BlockInputSilently));
        map.Stage.Until(() => AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob));
        ServerProfile.S.Progress.Level = ClientProfile.S.Progress.Level = 3;
        map.Stage.Until(() => ClientProfile.S.Items.AdsGift != null);
        WindowManager.S.PushWindow<AdsGiftWindow>();
        map.Stage.Seconds(1);
        var gifts = WindowManager.S.GetWindow<AdsGiftWindow>()!.Owner.GetComponentsInChildren<AdsGiftItem>();
        gifts[1].OnApplyClick();
        gifts[0].OnApplyClick();
        TakeRewards(1);

        gifts[0].OnWatchVideoClick();
        map.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Equal(1, CountTaken());

        gifts[0].OnWatchVideoClick();
        map.Stage.Seconds(11);
        TakeRewards(2);

        // What the rules refuse after the film is told.
        ServerProfile.S.Items.AdsGift!.Slots[2].IsRewarded = true;
        gifts[2].OnWatchVideoClick();
        map.Stage.Seconds(12);
        Assert.True(DialogOverlay.S.IsDialogVisible);
        map.Log.ExpectError("All rewards has been received");

        int CountTaken() => ServerProfile.S.Items.AdsGift!.Slots.Count(x => x.IsRewarded);

        void TakeRewards(int taken)
        {
            map.Stage.Until(() => WindowManager.S.IsTopWindow<GainRewardWindow>());
            Assert.Equal(taken, CountTaken());
            map.Stage.Seconds(1);
            WindowManager.S.OnBackButtonPressed();
            map.Stage.Seconds(1);
        }
    });

    [Fact]
    public void An_offer_of_help_ends_while_the_player_looks() => MapGame.Run(map =>
    {
        foreach (var items in new[] { ServerProfile.S.Items, ClientProfile.S.Items })
        {
            items.AmuletBonus = new AmuletBonusInfo { ActivityCounter = 1 };
            items.LongBonus = OfferHelp(seconds: 5);
        }

        WindowManager.S.PushWindow<LongBonusWindow>();
        map.Stage.Seconds(2);
        Assert.True(WindowManager.S.IsTopWindow<LongBonusWindow>());
        map.Stage.Seconds(6);
        Assert.False(WindowManager.S.IsInStack<LongBonusWindow>());
    });

    [Fact]
    public void Who_watches_a_film_for_help_gets_it_though_the_offer_ends_meanwhile() => MapGame.Run(map =>
    {
        map.Stage.Until(() => AdsManager.CanShowVideoAd(AdVideoType.RewardedLimited, AdSource.AdMob));
        foreach (var (player, items) in new[] { (ServerProfile.S.Base, ServerProfile.S.Items), (ClientProfile.S.Base, ClientProfile.S.Items) })
        {
            (player.SessionsCount, player.GameStartTicks) = (50, 1);
            items.AmuletBonus = new AmuletBonusInfo();
            items.LongBonus = OfferHelp(seconds: 3);
        }

        WindowManager.S.PushWindow<LongBonusWindow>().OnGetClick();
        map.Stage.Seconds(25);
        Assert.Equal(LongBonusState.ActivatedBonus, ServerProfile.S.Items.LongBonus!.LongBonusState);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    /// <summary>In the common event all players count together, and who has not helped gets nothing.</summary>
    [Theory]
    [InlineData(false, 7, 0, "7/10", false, false)]
    [InlineData(false, 10, 0, "10/10", true, false)]
    [InlineData(true, 0, 0, "0%", false, false)]
    [InlineData(true, 45, 0, "45%", false, false)]
    [InlineData(true, 100, 0, "100%", true, false)]
    [InlineData(true, 100, 1, "100%", false, true)]
    public void An_event_tells_how_far_it_is(bool isCommon, int done, int taken, string expected, bool isReady, bool isOver) => MapGame.Run(_ =>
    {
        var data = StaticData.S.GatheringEvents[0];
        data.IsCooperativeEvent = isCommon;
        var info = new PlayerEventInfo { EventDataRef = data.DataId, CurrentStage = 2, SlotResourcesDataRefs = [1, 1, 1], WasCooperativeEventRewardReceived = taken > 0 };
        var settings = StaticData.S.RemoteGameData.Settings;
        (settings.ExorcismGlobalEventGoal, settings.ExorcismGlobalEventIteration) = (100, 1);
        (ClientProfile.S.Progress.ExorcismGlobalEventCounter, ClientProfile.S.Progress.ExorcismGlobalEventIteration) = (done, 1);
        ClientProfile.S.Progress.Resources[ResourceType.PegasusFeather] = new ProfileResourceInfo { Amount = done };
        var progress = GatheringProgress.Of(data, info);
        Assert.Equal((expected, isReady, isOver), (progress.Text, progress.IsReady, progress.IsOver));
    });

    private static LongBonusInfo OfferHelp(int seconds) => new()
    {
        LongBonusState = LongBonusState.Visible,
        LongBonusType = LongBonusType.DoubleCatchingReward,
        EndStateTimeUTC = GameplayTime.UtcTicks + seconds * TimeSpan.TicksPerSecond,
    };
}
