using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class BonusesTests
{
    private static ProfileItems Items => ServerProfile.S.Items;

    private static int Gold => ServerProfile.S.GetResource(ResourceType.HardCurrency);

    [Fact]
    public void The_daily_bonus_comes_with_the_new_day_and_starts_again_after_the_last() => TestServer.Run(async server =>
    {
        var table = StaticData.S.DailyBonuses;
        ServerProfile.S.Progress.NextDailyBonusIndex = table.Length - 1;
        WaitForMidnight(server, minutesBefore: 1);
        var last = await server.Rules.TryGetDailyBonusAsync(allowVIPModeBonus: true);
        Assert.Equal(table[^1].DataId, last!.DataRef);
        Assert.Equal([table[^1].Item!.Type, table[^1].VIPItem!.Type], last.Reward.Rewards.Select(x => x.Type));
        Assert.Null(await server.Rules.TryGetDailyBonusAsync(allowVIPModeBonus: true));

        server.Game.Pass(TimeSpan.FromMinutes(1));
        Assert.True(server.Rules.IsDailyBonusReady());
        var first = await server.Rules.TryGetDailyBonusAsync(allowVIPModeBonus: true);
        Assert.Equal((table[0].DataId, 1), (first!.DataRef, first.NextDailyBonusIndex));
        Assert.Single(first.Reward.Rewards);
    });

    [Fact]
    public void Only_guests_of_honour_get_gold_and_once_in_24_hours() => TestServer.Run(async server =>
    {
        int before = Gold;
        Assert.Null(await server.Rules.GetActiveVIPModeDailyRewardAsync());
        Items.ActiveItems.Add(new ConsumableItemInfo { Type = ConsumableItemType.VIP, IsInfiniteDuration = true });

        Assert.NotNull(await server.Rules.GetActiveVIPModeDailyRewardAsync());
        server.Game.Pass(TimeSpan.FromHours(23.9));
        Assert.Null(await server.Rules.GetActiveVIPModeDailyRewardAsync());
        server.Game.Pass(TimeSpan.FromHours(0.1));
        Assert.NotNull(await server.Rules.GetActiveVIPModeDailyRewardAsync());
        Assert.Equal(before + 2 * StaticData.S.Settings.VIPModeDailyGoldRewardAmount, Gold);
    });

    [Fact]
    public void A_long_bonus_is_offered_used_up_and_followed_by_the_other_kind() => TestServer.Run(async server =>
    {
        Assert.Null(await server.Rules.UpdateLongBonusAsync());
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        await server.Rules.UpdateLongBonusAsync();
        Items.LongBonus!.LongBonusType = LongBonusType.DoubleCatchingReward;
        Assert.NotNull(await server.Rules.TryActivateLongBonusAsync());
        Assert.Null(await server.Rules.TryActivateLongBonusAsync());
        server.Game.Log.ExpectError("Long bonus has been already started with type DoubleCatchingReward");

        for (int i = 0; i < 3; i++)
        {
            Assert.Null(await server.Rules.UpdateLongBonusAsync());
            await server.Rules.ApplyBonusRewardsAsync(new RewardList(RewardSourceType.Catched), useVideo: true);
        }

        var settings = StaticData.S.Settings.LongBonusesSettings;
        var rest = await server.Rules.UpdateLongBonusAsync();
        var pause = new TimeSpan(rest!.LongBonus!.EndStateTimeUTC - GameplayTime.UtcTicks);
        Assert.InRange(pause.TotalSeconds / settings.MultiplierOnUse, settings.CooldownTimeSec.min, settings.CooldownTimeSec.max);
        Assert.Null(await server.Rules.TryActivateLongBonusAsync());
        server.Game.Log.ExpectError("Long bonus in cooldown");

        server.Game.Pass(pause + TimeSpan.FromSeconds(1));
        var next = (await server.Rules.UpdateLongBonusAsync())!.LongBonus!;
        Assert.Equal((LongBonusState.Visible, LongBonusType.IncreasedCatchingTime), (next.LongBonusState, next.LongBonusType));
    });

    [Fact]
    public void The_amulet_bonus_comes_once_and_holds_the_long_bonus_back() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        var given = await server.Rules.TryActivateAmuletBonusAsync();
        Assert.Equal(StaticData.S.Settings.AmuletBonusSettings.ActivityAmount, given!.AmuletBonus!.ActivityCounter);
        Assert.Null(await server.Rules.UpdateLongBonusAsync());

        for (int left = given.AmuletBonus.ActivityCounter; left > 0; left--)
        {
            var creature = MapFinds.Lay(new MapCreatureInfo { Id = left, DataRef = 1 });
            await server.Rules.CreatureCatchBeginAsync(new CreatureCatchBeginReq { DataRef = 1, MapInstance = creature });
            ServerMap.S.AllQuads.Clear();
        }

        Assert.Equal(0, Items.AmuletBonus!.ActivityCounter);
        Assert.NotNull(await server.Rules.UpdateLongBonusAsync());
        Assert.Null(await server.Rules.TryActivateAmuletBonusAsync());
        server.Game.Log.ExpectError("Amulet bonus has been already activated!");
    });

    internal static void WaitForMidnight(TestServer server, int minutesBefore = 0) =>
        server.Game.Pass(TimeSpan.FromDays(1) - GameplayTime.UtcNow.TimeOfDay - TimeSpan.FromMinutes(minutesBefore));
}
