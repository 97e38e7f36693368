using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class RewardsTests
{
    /// <summary>Freeze bombs stop at 40, except where a source may go beyond.</summary>
    [Theory]
    [InlineData(RewardSourceType.BattleEnd, 35, 10, 40)]
    [InlineData(RewardSourceType.BattleEnd, 45, 10, 45)]
    [InlineData(RewardSourceType.Chest, 35, 10, 45)]
    [InlineData(RewardSourceType.BattleEnd, 20, -30, 0)]
    public void A_reward_stops_at_what_a_player_can_hold(RewardSourceType source, int held, int amount, int expected) => TestServer.Run(async server =>
    {
        ServerProfile.S.Progress.Resources[ResourceType.FreezeBomb].Amount = held;

        Assert.True(await server.Rules.ApplyBonusRewardsAsync(Give(source, "FreezeBomb", amount), useVideo: false));
        Assert.Equal(expected, ServerProfile.S.GetResource(ResourceType.FreezeBomb));
    });

    [Fact]
    public void Much_experience_raises_several_levels_each_with_its_own_rewards() => TestServer.Run(async server =>
    {
        int bombs = ServerProfile.S.GetResource(ResourceType.ExplosionBomb);
        int needed = StaticData.S.PlayerLevels[3].NeedExpTotal;
        await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.GameUpdateBonus, "Exp", needed), useVideo: false);

        var steps = server.Client.Of<PlayerLevelUpEvent>().ToArray();
        Assert.Equal([2, 3, 4], steps.Select(x => x.NewLevel));
        Assert.Equal(4, ServerProfile.S.Progress.Level);
        Assert.Equal(bombs + steps.Sum(x => x.Rewards.GetAmount(new RewardType("ExplosionBomb"))), ServerProfile.S.GetResource(ResourceType.ExplosionBomb));
        foreach (var kind in steps.GroupBy(x => x.PlayerImprovementType))
        {
            float one = StaticData.S.PlayerLevels[1] is var row && kind.Key == PlayerImprovementType.Damage ? row.AddDamage
                : kind.Key == PlayerImprovementType.TimeSec ? row.AddTimeSec : row.AddCatchDist;
            Assert.Equal(kind.Count() * one, ServerProfile.S.Progress.GetUpgrade(kind.Key), 3);
        }
    });

    [Fact]
    public void Nobody_grows_beyond_the_last_level() => TestServer.Run(async server =>
    {
        await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.Cheat, "Exp", int.MaxValue), useVideo: false);

        Assert.Equal(StaticData.S.PlayerLevels.Length, ServerProfile.S.Progress.Level);
        Assert.Equal(0, ServerProfile.S.Progress.GetUpgrade(PlayerImprovementType.ChestDist));
    });

    [Fact]
    public void What_cannot_be_given_is_named_and_the_rest_is_still_given() => TestServer.Run(async server =>
    {
        var rewards = new RewardList(
            RewardSourceType.Contract,
            new RewardInfo { Type = RewardType.Creature, DataRef = 999_999, Amount = 1 },
            new RewardInfo { Type = RewardType.Chest, DataRef = 2001, Amount = 1 },
            new RewardInfo { Type = RewardType.Creature, DataRef = 3, Amount = 2 });
        await server.Rules.ApplyBonusRewardsAsync(rewards, useVideo: false);

        server.Game.Log.ExpectError("Cannot find creature data for #999999");
        server.Game.Log.ExpectError("Unsupported reward type Chest");
        var creature = Assert.Single(ServerProfile.S.Collection.Creatures);
        Assert.Equal((3, 2, 0, 1), (creature.DataRef, creature.Count, creature.CaughtByHandCount, creature.Level));
        Assert.Equal([3, 0, 0], ServerProfile.S.Collection.BattleTeam);
        Assert.Equal(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Collection, server.Client.Announced);
    });

    [Fact]
    public void A_bonus_that_was_watched_for_needs_no_more_videos() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        var bonus = ServerProfile.S.Items.LongBonus = new LongBonusInfo
        {
            LongBonusType = LongBonusType.DoubleCatchingReward,
            LongBonusState = LongBonusState.ActivatedBonus,
            ActivationTimeUTC = GameplayTime.UtcTicks,
            ActivityCounter = 1,
        };
        int videos = StaticData.S.Settings.MaxRewardedVideos;
        for (int i = 0; i < videos; i++)
            Assert.True(await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.VideoBonus, "SoftCurrency", 1), useVideo: true));
        int money = ServerProfile.S.GetResource(ResourceType.SoftCurrency);

        Assert.True(await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.Catched, "SoftCurrency", 1), useVideo: true));
        Assert.Equal((0, money + 1), (bonus.ActivityCounter, ServerProfile.S.GetResource(ResourceType.SoftCurrency)));
        Assert.False(await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.Catched, "SoftCurrency", 1), useVideo: true));
        server.Game.Pass(TimeSpan.FromDays(1));
        Assert.True(await server.Rules.ApplyBonusRewardsAsync(Give(RewardSourceType.Catched, "SoftCurrency", 1), useVideo: true));
    });

    [Fact]
    public void A_new_restore_time_alone_is_no_news() => TestServer.Run(async server =>
    {
        ServerProfile.S.HasUnsavedChanges = false;
        var change = new ResourceChangeDelta { Type = ResourceType.StoneEnergy, LastRestoreTimeUTC = 5 };
        await server.Rules.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [change] });
        Assert.Equal(5, ServerProfile.S.Progress.GetLastRestoreTimeUTC(ResourceType.StoneEnergy));
        Assert.Empty(server.Client.Events);
        Assert.False(ServerProfile.S.HasUnsavedChanges);

        change.Delta = -100;
        await server.Rules.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [change] });
        Assert.Equal(3500, ServerProfile.S.GetResource(ResourceType.StoneEnergy));
        Assert.Equal(ProfileUpdateFlags.Progress, server.Client.Announced);
        Assert.True(ServerProfile.S.HasUnsavedChanges);
    });

    private static RewardList Give(RewardSourceType source, string type, int amount) =>
        new(source, new RewardInfo { Type = new RewardType(type), Amount = amount });
}
