using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class AdvertsTests
{
    private static ProfileItems Items => ServerProfile.S.Items;

    [Fact]
    public void A_prize_waits_for_its_time_and_the_next_follows_it() => TestServer.Run(async server =>
    {
        Assert.Null(await server.Rules.TryGetAdsPrizeAsync());
        server.Game.Log.ExpectError("Ads prize is not ready for getting");
        await server.Rules.CheatAsync("change-resources", $"Exp,{StaticData.S.PlayerLevels[2].NeedExpTotal}");
        var wait = new TimeSpan(Items.NextAdsPrizeTimeUTC - GameplayTime.UtcTicks);
        Assert.InRange(wait.TotalHours, 20, 28);

        server.Game.Pass(wait - TimeSpan.FromSeconds(1));
        Assert.Null(await server.Rules.TryGetAdsPrizeAsync());
        server.Game.Log.ExpectError("Ads prize is not ready for getting");
        server.Game.Pass(TimeSpan.FromSeconds(1));
        var prize = await server.Rules.TryGetAdsPrizeAsync();
        Assert.Equal(2, prize!.Rewards.GetAmount(RewardType.HardCurrency));
        Assert.True(prize.NextAdsPrizeTimeUTC >= GameplayTime.UtcTicks + 20 * TimeSpan.TicksPerHour);
        Assert.Equal(StaticData.S.AdsPrizes[0].DataId, Items.AdsPrizeDataRef);
    });

    [Fact]
    public void The_first_slot_of_a_gift_is_free_and_a_new_gift_comes_some_hours_later() => TestServer.Run(async server =>
    {
        ServerProfile.S.Progress.Level = 2;
        Assert.False((await server.Rules.TryGenerateNewAdsGiftAsync()).IsGenerated);
        ServerProfile.S.Progress.Level = 3;
        var gift = (await server.Rules.TryGenerateNewAdsGiftAsync()).AdsGift;
        Assert.Equal(3, gift!.Slots.Length);
        server.Game.Pass(TimeSpan.FromDays(3));
        Assert.False((await server.Rules.TryGenerateNewAdsGiftAsync()).IsGenerated);

        Assert.True(await Open(AdsGiftSlotType.Slot2, isForVideo: false));
        Assert.False(await Open(AdsGiftSlotType.Slot1, isForVideo: false));
        server.Game.Log.ExpectError("Only one slot can be rewarded without video watching");
        Assert.False(await Open(AdsGiftSlotType.Slot2, isForVideo: true));
        server.Game.Log.ExpectError("Slot 1 has been already rewarded");
        Assert.False(await Open(0, isForVideo: true));
        server.Game.Log.ExpectError("Slot index -1 is not valid");
        Assert.True(await Open(AdsGiftSlotType.Slot1, isForVideo: true));
        Assert.True(await Open(AdsGiftSlotType.Slot3, isForVideo: true));
        Assert.False(await Open(AdsGiftSlotType.Slot3, isForVideo: true));
        server.Game.Log.ExpectError("All rewards has been received");

        server.Game.Pass(TimeSpan.FromHours(StaticData.S.Settings.AdsGiftTimeoutInHours));
        Assert.True((await server.Rules.TryGenerateNewAdsGiftAsync()).IsGenerated);
        Assert.DoesNotContain(Items.AdsGift!.Slots, x => x.IsRewarded);

        async Task<bool> Open(AdsGiftSlotType slot, bool isForVideo)
        {
            var request = new TryGetAdsGiftSlotRewardReq { AdsGiftSlotType = slot, IsForWatchingVideo = isForVideo };
            return (await server.Rules.GetAdsGiftSlotRewardAsync(request)).IsSlotRewarded;
        }
    });

    [Fact]
    public void Videos_pay_only_so_often_a_day() => TestServer.Run(async server =>
    {
        var gift = new RewardList(RewardSourceType.VideoBonus, new RewardInfo { Type = RewardType.SoftCurrency, Amount = 1 });
        int limit = StaticData.S.Settings.MaxRewardedVideos;
        for (int i = 0; i < limit; i++)
            Assert.True(await server.Rules.ApplyBonusRewardsAsync(gift, useVideo: true));
        Assert.False(await server.Rules.ApplyBonusRewardsAsync(gift, useVideo: true));
        BonusesTests.WaitForMidnight(server);
        Assert.True(await server.Rules.ApplyBonusRewardsAsync(gift, useVideo: true));
    });

    [Fact]
    public void Two_limited_videos_in_a_close_row_start_a_pause() => TestServer.Run(async server =>
    {
        server.Rules.SetTutorialStep(TutorialStep.Completed);
        Assert.Equal(0, (await server.Rules.ProcessShownLimitedVideoAdAsync()).AdsLimitsLastVideoAdViewUTC);
        server.Game.Pass(TimeSpan.FromDays(1));
        Assert.Equal(0, (await server.Rules.ProcessShownLimitedVideoAdAsync()).AdsLimitEndTimeUtc);
        server.Game.Pass(TimeSpan.FromMinutes(10));
        var shown = await server.Rules.ProcessShownLimitedVideoAdAsync();
        float hours = StaticData.S.RemoteGameData.VideoAdsLimits.CooldownDurationInHours;
        Assert.Equal(TimeSpan.FromHours(hours).Ticks, shown.AdsLimitEndTimeUtc - shown.AdsLimitsLastVideoAdViewUTC);
    });

    [Fact]
    public void Films_for_energy_are_counted_for_some_time_and_no_further_than_they_matter() => TestServer.Run(async server =>
    {
        var settings = StaticData.S.SituationalOffersSettings.EnergyRestoration;
        settings.VideoAdsLimitPerTimeout = 3;
        var counts = new List<long>();
        for (int i = 0; i < 6; i++)
            await WatchAsync();
        server.Game.Pass(TimeSpan.FromSeconds(settings.VideoAdsTimeoutInSeconds));
        await WatchAsync();
        Assert.Equal([1, 2, 3, 4, 4, 4, 1], counts);

        async Task WatchAsync()
        {
            await server.Rules.ProcessEnergyRestoreVideoView();
            counts.Add(ServerProfile.S.Progress.EnergyRestoreVideoCount);
        }
    });

    [Fact]
    public void Used_up_searches_come_back_after_their_time() => TestServer.Run(async server =>
    {
        var settings = StaticData.S.Settings;
        int all = settings.CreatureSearchingFreeAttemptsAmount;
        Assert.Equal(all, (await server.Rules.TryRestoreSearchingAttemptsAsync(force: false))!.FreeSearchingAttempts);
        for (int left = all - 1; left >= 0; left--)
            Assert.Equal(left, await server.Rules.TryUseSearchingAttemptAsync());
        Assert.Equal(-1, await server.Rules.TryUseSearchingAttemptAsync());
        server.Game.Log.ExpectError("Error! There aren't available searching attempts");
        Assert.Null(await server.Rules.TryRestoreSearchingAttemptsAsync(force: false));

        server.Game.Pass(TimeSpan.FromHours(settings.CreatureSearchingTimePeriodHours));
        Assert.NotNull(await server.Rules.TryRestoreSearchingAttemptsAsync(force: false));
        server.Game.Pass(TimeSpan.FromHours(settings.CreatureSearchingTimePeriodHours));
        Items.FreeSearchingAttempts = 1;
        Assert.Equal(all, await server.Rules.TryUseSearchingAttemptAsync());
    });
}
