using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class GameplayLogicTests
{
    private const long FeatherEvent = 6001;

    private static IGameplayLogic Logic => Server.S.Logic;

    /// <summary>The first item's event does not run, but its weight still takes its share of the draws.</summary>
    [Theory]
    [InlineData(0, "SoftCurrency")]
    [InlineData(250, "SoftCurrency")]
    [InlineData(251, "HardCurrency")]
    [InlineData(500, "HardCurrency")]
    [InlineData(501, null)]
    [InlineData(1000, null)]
    public void Items_that_are_not_available_keep_their_share_of_the_draws(int draw, string? expected) => TestServer.Run(_ =>
    {
        RewardData[] items = [Item("PegasusFeather", 0.5f), Item("SoftCurrency", 0.25f), Item("HardCurrency", 0.25f)];

        Assert.Equal(expected, Logic.ByWeight(items, new ScriptedRandom((draw + 0.5) / 1001))?.Type.name);
    });

    [Fact]
    public void The_only_available_item_needs_no_luck() => TestServer.Run(_ =>
    {
        var random = new ScriptedRandom(0.9);

        Assert.Equal("Exp", Logic.ByWeight([Item("PegasusFeather", 1), Item("Exp", 1)], random)?.Type.name);
        Assert.Null(Logic.ByWeight([Item("PegasusFeather", 1)], random));
        Assert.Equal(0, random.Draws);
    });

    [Fact]
    public void An_event_resource_drops_while_its_event_runs_in_its_world_and_an_item_can_guarantee_it() => TestServer.Run(server =>
    {
        RewardData[] feather = [new RewardData { Type = new RewardType("PegasusFeather"), Count = new Range(1, 1), Probability = 0 }];
        var now = GameplayTime.UtcNow;
        StaticData.S.RemoteGameData.GameEvents[FeatherEvent] = new GameEventInfo { EventId = FeatherEvent, StartDateUtc = now, DurationHours = 2 };
        Assert.False(Logic.IsAvailableResource(feather[0]));

        ServerProfile.S.Items.PlayerEvents.Add(new PlayerEventInfo { EventDataRef = FeatherEvent });
        Assert.True(Logic.IsAvailableResource(feather[0], out bool isGuaranteed));
        Assert.False(isGuaranteed);
        Assert.Empty(Logic.ByProbability(feather, new ScriptedRandom(0.5)));

        ServerProfile.S.Items.ActiveItems.Add(new ConsumableItemInfo
        {
            Type = ConsumableItemType.GuaranteedEventResourcesDrop,
            IsInfiniteDuration = true,
            GuaranteedEventResourcesDrop = new GuaranteedEventResourcesDropInfo { LinkedEventDataRef = FeatherEvent },
        });
        Assert.Single(Logic.ByProbability(feather, new ScriptedRandom(0.5)));
        Assert.Single(Logic.ByProbability([new RewardData { Type = RewardType.RandomItems, RandomItems = new RewardDataList(feather) }], new ScriptedRandom(0.5)));

        ServerMap.S.SetLayer(MapLayerType.StoneWorld);
        Assert.False(Logic.IsAvailableResource(feather[0]));

        ServerMap.S.SetLayer(MapLayerType.Ground);
        server.Game.Pass(TimeSpan.FromHours(2));
        Assert.False(Logic.IsAvailableResource(feather[0]));
    });

    [Fact]
    public void Counts_follow_the_tier_and_fall_back_to_the_single_count() => TestServer.Run(_ =>
    {
        var reward = new RewardData { Count = new Range(1, 1), TierCounts = new TierCounts { TierCounts1 = new Range(5, 5) } };

        Assert.Equal(new Range(5, 5), Logic.DetermineCount(reward));
        ServerProfile.S.Progress.Level = 10;
        Assert.Equal(new Range(1, 1), Logic.DetermineCount(reward));
        ServerProfile.S.Progress.Level = 1000;
        Assert.Equal(new Range(1, 1), Logic.DetermineCount(reward));
    });

    [Fact]
    public void A_reward_of_three_chests_is_what_lies_in_three_chests() => TestServer.Run(_ =>
    {
        var result = new List<RewardInfo>();
        Logic.GenerateRewards(new RewardData { Type = RewardType.Chest, DataRef = 2001, Count = new Range(3, 3) }, new Random(1), result);

        Assert.Equal(3, result.Count(x => x.Type == RewardType.Exp));
        Assert.DoesNotContain(result, x => x.Type == RewardType.Chest || x.Type == RewardType.RandomItems);
    });

    [Theory]
    [InlineData("Creature", 0, "DataRef #0 > 0 required for reward type Creature")]
    [InlineData("Chest", 0, "DataRef #0 > 0 required for reward type Chest")]
    [InlineData("Chest", 1, "Chest #1 not found for reward type Chest")]
    [InlineData("RandomItems", 0, "Section 'RandomItems' expected in reward type RandomItems")]
    public void A_reward_that_names_nothing_is_an_error(string type, long dataRef, string message) => TestServer.Run(_ =>
    {
        var reward = new RewardData { Type = new RewardType(type), DataRef = dataRef, Count = new Range(1, 1) };

        Assert.Equal(message, Assert.Throws<ArgumentException>(() => Logic.GenerateRewards(reward, new Random(1), [])).Message);
    });

    private static RewardData Item(string type, float weight) => new() { Type = new RewardType(type), Weight = weight, Count = new Range(1, 1) };
}
