using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class BattlesTests
{
    private const long Nimbram = 1;
    private const long RoamingPack = 3000;

    private static ProfileProgress Progress => ServerProfile.S.Progress;

    /// <summary>Which counters move: arena victories and defeats, their row, and the experience gained.</summary>
    [Theory]
    [InlineData(true, true, 4, 2, 4, 60)]
    [InlineData(true, false, 3, 3, 0, 25)]
    [InlineData(false, true, 3, 2, 3, 60)]
    [InlineData(false, false, 3, 2, 3, 25)]
    public void Arena_battles_count_after_the_tutorial_but_always_pay(
        bool isGraduate, bool isWin, int wins, int losses, int row, int exp) => TestServer.Run(async server =>
        {
            ServerProfile.S.Tutorial.TutorialStep = isGraduate ? TutorialStep.Completed : TutorialStep.NotStarted;
            (Progress.ArenaWins, Progress.ArenaLoses, Progress.SequentialArenaVictories) = (3, 2, 3);
            ServerProfile.S.ChangeResource(ResourceType.Rating, 100);

            var battle = new BattleCompletedReq { BattleType = BattleType.Arena, IsWin = isWin, RatingDelta = -7 };
            var result = await server.Rules.BattleCompletedAsync(battle);
            Assert.Equal((wins, losses, row), (Progress.ArenaWins, Progress.ArenaLoses, Progress.SequentialArenaVictories));
            Assert.Equal((100, wins + losses, exp), (result.OldRating, result.NumArenaBattles, result.Rewards.GetAmount(RewardType.Exp)));
            Assert.Equal(93, ServerProfile.S.GetResource(ResourceType.Rating));
        });

    public static TheoryData<BattleCompletedReq, int, int> OtherKinds => new()
    {
        { new() { BattleType = BattleType.GladiatorArena }, 80, 30 },
        { new() { BattleType = BattleType.ChaosDungeon }, 70, 30 },
        { new() { BattleType = BattleType.EnemyAssault }, 40, 40 },
        { new() { BattleType = BattleType.Duel }, 0, 0 },
        { new() { BattleType = BattleType.MineShaftCapture, MapItem = new MapItemDesc(1, 1) }, 0, 0 },
        { new() { BattleType = BattleType.BossBattle, BossBattleDataId = RoamingPack }, 70, 0 },
        { new() { BattleType = BattleType.Amulet, BossDataId = Nimbram }, -1, 25 },
    };

    [Theory]
    [MemberData(nameof(OtherKinds), DisableDiscoveryEnumeration = true)]
    public void Every_other_kind_pays_its_own_way_and_leaves_the_arena_alone(BattleCompletedReq battle, int expForWin, int expForLoss) =>
        TestServer.Run(async server =>
        {
            ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
            var left = StaticData.S.Creatures[Nimbram].RewardsForBattle?.ItemsList ?? [];
            int guardian = left.FirstOrDefault(x => x.Type == RewardType.Exp)?.Count.min ?? 0;
            battle.IsWin = false;
            Assert.Equal(expForLoss, (await server.Rules.BattleCompletedAsync(battle)).Rewards.GetAmount(RewardType.Exp));
            battle.IsWin = true;
            var won = await server.Rules.BattleCompletedAsync(battle);
            Assert.Equal(expForWin < 0 ? guardian : expForWin, won.Rewards.GetAmount(RewardType.Exp));
            Assert.Equal(0, won.NumArenaBattles);
            if (battle.MapItem != null)
                server.Game.Log.ExpectError("Quad not found [#1-#1]");
        });

    [Fact]
    public void A_row_of_gladiator_victories_outlives_a_defeat_until_it_is_claimed() => TestServer.Run(async server =>
    {
        Assert.False(await server.Rules.ClaimGladiatorArenaReward(payForSavingRewards: false));
        for (int i = 0; i < 6; i++)
        {
            await server.Rules.BattleCompletedAsync(
                new BattleCompletedReq { BattleType = BattleType.GladiatorArena, IsWin = true, GladiatorArenaKilledCreaturesList = [i] });
        }

        await server.Rules.BattleCompletedAsync(new BattleCompletedReq { BattleType = BattleType.GladiatorArena });
        Assert.Equal(6, server.Rules.GetSequentialGladiatorArenaVictories());
        Assert.Equal([0, 1, 2, 3, 4, 5], Progress.SequentialGladiatorArenaUnavailableCreaturesList);

        ServerProfile.S.ChangeResource(ResourceType.HardCurrency, 17 - ServerProfile.S.GetResource(ResourceType.HardCurrency));
        Assert.False(await server.Rules.ClaimGladiatorArenaReward(payForSavingRewards: true));
        server.Game.Log.ExpectError("exceed gladiator arena battles limit 5!");
        ServerProfile.S.ChangeResource(ResourceType.HardCurrency, 1);
        Assert.True(await server.Rules.ClaimGladiatorArenaReward(payForSavingRewards: true));
        server.Game.Log.ExpectError("exceed gladiator arena battles limit 5!");
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.HardCurrency));
        Assert.Equal(25, ServerProfile.S.GetResource(ResourceType.GladiatorPoints));
        Assert.Null(server.Rules.GetCurrentGladiatorArenaRewardData());
        Assert.Empty(Progress.SequentialGladiatorArenaUnavailableCreaturesList);
    });

    [Fact]
    public void Another_opponent_costs_its_price() => TestServer.Run(async server =>
    {
        ServerProfile.S.ChangeResource(ResourceType.SoftCurrency, 30 - ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.False(await server.Rules.ProcessGladiatorArenaOpponentChange());
        Assert.True(await server.Rules.ProcessArenaOpponentChange());
        Assert.False(await server.Rules.ProcessArenaOpponentChange());
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.SoftCurrency));
    });

    [Fact]
    public void A_boss_stays_until_it_is_beaten() => TestServer.Run(async server =>
    {
        var group = StaticData.S.MapGroups.Values.First(x => x.Type == GroupContentType.Bosses);
        var boss = new MapBossInfo { Id = 5, DataRef = RoamingPack, GroupId = 9 };
        var battle = new BattleCompletedReq
        {
            BossBattleDataId = RoamingPack,
            MapItem = MapFinds.Lay(boss, new MapGroupInfo { Id = 9, DataRef = group.DataId }),
        };
        await server.Rules.BattleCompletedAsync(battle);
        Assert.True(boss.PreventSpawnFX);
        Assert.Empty(server.Client.Of<MapQuadsUpdatedEvent>());

        battle.IsWin = true;
        await server.Rules.BattleCompletedAsync(battle);
        Assert.Empty(ServerMap.S.AllQuads[0].Dynamic.Bosses);
        Assert.Single(server.Client.Of<MapQuadsUpdatedEvent>());
        Assert.Equal((1, 1), (Progress.BossBattleWins, Progress.BossBattleLosses));
    });

    [Fact]
    public void A_duelist_is_worth_what_its_group_gives_and_leaves_when_beaten() => TestServer.Run(async server =>
    {
        var group = StaticData.S.MapGroups.Values.First(x => x.Type == GroupContentType.Bosses);
        group.Rewards = StaticData.S.Settings.BattleRewardsLose;
        var battle = new BattleCompletedReq
        {
            BattleType = BattleType.Duel,
            DuelistPointsDelta = 3,
            IsWin = true,
            MapItem = MapFinds.Lay(new MapDuelistInfo { Id = 5, GroupId = 9 }, new MapGroupInfo { Id = 9, DataRef = group.DataId }),
        };
        var favour = new ContractItemInfo { TemplateDataRef = 815, TargetAmount = 1, ExpirationTimeTicks = long.MaxValue, State = QuestState.Active };
        ServerProfile.S.Contracts.Contracts.Add(favour);
        var result = await server.Rules.BattleCompletedAsync(battle);
        Assert.Equal((25, 3), (result.Rewards.GetAmount(RewardType.Exp), result.Rewards.GetAmount(RewardType.DuelistPoints)));
        Assert.Equal(1, server.Rules.GetSequentialDuelVictories());
        Assert.Equal(0, (await server.Rules.BattleCompletedAsync(battle)).Rewards.GetAmount(RewardType.Exp));
        server.Game.Log.ExpectError("Duelist not found [#700-#5]");
        Assert.Equal(QuestState.Completed, favour.State);
    });

    [Fact]
    public void A_beaten_place_rests() => TestServer.Run(async server =>
    {
        var type = StaticData.S.MapPointsOfInterest.First(x => x.Value.LogicalType == PointOfInterestLogicalType.BossBattle).Key;
        var place = new MapPointOfInterestInfo { Id = 5, Type = type };
        var battle = new BattleCompletedReq { POIType = type, MapItem = MapFinds.Lay(place) };
        await server.Rules.BattleCompletedAsync(battle);
        Assert.Equal(0, place.CooldownEndTimeUTC);
        battle.IsWin = true;
        Assert.NotEmpty((await server.Rules.BattleCompletedAsync(battle)).Rewards.Rewards);
        float seconds = StaticData.S.MapPointsOfInterest[type].CooldownSeconds;
        Assert.Equal(seconds, new TimeSpan(place.CooldownEndTimeUTC - GameplayTime.UtcTicks).TotalSeconds);
        await server.Rules.BattleCompletedAsync(battle);
        server.Game.Log.ExpectError("cooldown is not yet finished!");
    });

    [Fact]
    public void A_search_given_up_costs_rating() => TestServer.Run(async server =>
    {
        await server.Rules.BattleSearchCancelledAsync(new BattleSearchCancelledReq());
        Assert.Empty(server.Client.Events);
        ServerProfile.S.ChangeResource(ResourceType.Rating, 10);
        await server.Rules.BattleSearchCancelledAsync(new BattleSearchCancelledReq { RatingDelta = -4 });
        Assert.Equal(6, ServerProfile.S.GetResource(ResourceType.Rating));
    });
}
