using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class CatchingTests
{
    private const long Nimbram = 1;

    private static ProfileProgress Progress => ServerProfile.S.Progress;

    [Fact]
    public void A_catch_takes_the_creature_off_the_map_into_the_collection_and_the_team() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        var creature = MapFinds.Lay(new MapCreatureInfo { Id = 5, DataRef = Nimbram });
        var begin = await server.Rules.CreatureCatchBeginAsync(new CreatureCatchBeginReq { DataRef = Nimbram, MapInstance = creature });
        Assert.True(begin.IsStarted);
        Assert.Empty(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic!.Creatures!);
        await Task.Yield();
        Assert.Single(server.Client.Of<MapQuadsUpdatedEvent>());

        var first = await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.Default, (ResourceType.ExplosionBomb, 2)));
        Assert.Equal(Nimbram, first.CreatureId);
        Assert.Equal(40 + 25, first.Rewards.GetAmount(RewardType.Exp));
        Assert.Equal(1, first.Rewards.GetAmount(RewardType.HardCurrency));
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.ExplosionBomb));
        Assert.Equal([Nimbram, 0, 0], ServerProfile.S.Collection.BattleTeam);

        var second = await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.Auto));
        Assert.Equal(40, second.Rewards.GetAmount(RewardType.Exp));
        var owned = Assert.Single(ServerProfile.S.Collection.Creatures);
        Assert.Equal((2, 1, 1), (owned.Count, owned.CaughtByHandCount, owned.Level));
        Assert.Equal(2, Progress.MapCatchWins);
        Assert.Equal(2, Progress.Level);
    });

    /// <summary>An amulet of wealth raises the ordinary catches: 1.5 creatures are 2.</summary>
    [Theory]
    [InlineData(CatchType.Default, 2, 60, 0)]
    [InlineData(CatchType.PointOfInterestCapture, 1, 40, 1)]
    [InlineData(CatchType.RescuedCharacter, 0, 40, 1)]
    [InlineData(CatchType.Exorcism, 0, 45, 0)]
    public void Each_kind_of_catch_has_its_own_gains(CatchType type, int creatures, int exp, int usesLeft) => TestServer.Run(async server =>
    {
        ServerProfile.S.Collection.Creatures =
            [new CollectedCreatureInfo { DataRef = Nimbram, Level = 1, CollectionState = CreatureCollectionState.Collected }];
        ServerProfile.S.Items.ActiveItems.Add(new ConsumableItemInfo
        {
            Type = ConsumableItemType.CatchIncreasedRewards,
            ActivationsBased = new ActivationsBasedItemInfo { ResourceType = ResourceType.AmuletOfWealth, RemainingActivationsCount = 1 },
        });

        var result = await server.Rules.CreatureCatchCompletedAsync(Caught(type));
        Assert.Equal(creatures, ServerProfile.S.Collection.Creatures[0].Count);
        Assert.Equal(exp, result.Rewards.GetAmount(RewardType.Exp));
        Assert.Equal(usesLeft, ServerProfile.S.Items.ActiveItems.Count);
        Assert.Equal(0, Progress.MapCatchWins);
    });

    [Fact]
    public void Without_an_amulet_the_haunted_creature_stays() => TestServer.Run(async server =>
    {
        var creature = MapFinds.Lay(new MapCreatureInfo { Id = 5, DataRef = Nimbram });
        var request = new CreatureCatchBeginReq { DataRef = Nimbram, CatchType = CatchType.Exorcism, MapInstance = creature };
        Assert.Null((await server.Rules.CreatureCatchBeginAsync(request)).SpentResource);
        Assert.Single(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic!.Creatures!);

        ServerProfile.S.ChangeResource(ResourceType.ExorcismAmulet, 1);
        Assert.Equal(ResourceType.ExorcismAmulet, (await server.Rules.CreatureCatchBeginAsync(request)).SpentResource?.Type);
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.ExorcismAmulet));
        Assert.Empty(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic!.Creatures!);
    });

    [Fact]
    public void Spent_bombs_are_announced_even_when_the_species_is_unknown() => TestServer.Run(async server =>
    {
        var request = Caught(CatchType.Default, (ResourceType.FreezeBomb, 1));
        request.DataRefToAdd = 999_999;
        ServerProfile.S.HasUnsavedChanges = false;

        await server.Rules.CreatureCatchCompletedAsync(request);
        server.Game.Log.ExpectError("Data #999999 not found!");
        Assert.Equal(ProfileUpdateFlags.Progress, server.Client.Announced);
        Assert.True(ServerProfile.S.HasUnsavedChanges);
    });

    [Fact]
    public void Each_run_of_the_common_exorcism_counts_anew() => TestServer.Run(async server =>
    {
        var settings = StaticData.S.RemoteGameData.Settings;
        settings.ExorcismGlobalEventIteration = 4;
        await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.ExorcismGlobalEvent));
        await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.ExorcismGlobalEvent));
        Assert.Equal((4, 2), (Progress.ExorcismGlobalEventIteration, Progress.ExorcismGlobalEventCounter));

        settings.ExorcismGlobalEventIteration = 5;
        await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.ExorcismGlobalEvent));
        Assert.Equal((5, 1), (Progress.ExorcismGlobalEventIteration, Progress.ExorcismGlobalEventCounter));
    });

    private static CreatureCatchCompletedReq Caught(CatchType type, params (ResourceType Type, int Count)[] spent) => new()
    {
        CatchType = type,
        DataRefToAdd = Nimbram,
        DataRefToReward = Nimbram,
        IsCatched = true,
        ResourcesSpent = [.. spent.Select(x => new ResourceInfo { Type = x.Type, Count = x.Count })],
    };
}
