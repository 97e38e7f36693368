using RuvAzor.Data;
using RuvAzor.Data.Campaigns;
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
        Assert.Empty(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic.Creatures);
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

    /// <summary>An amulet of wealth doubles the ordinary catches.</summary>
    [Theory]
    [InlineData(CatchType.Default, 2, 80, 0)]
    [InlineData(CatchType.PointOfInterestCapture, 1, 40, 1)]
    [InlineData(CatchType.RescuedCharacter, 0, 40, 1)]
    [InlineData(CatchType.Exorcism, 0, 60, 0)]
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
        Assert.Single(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic.Creatures);

        ServerProfile.S.ChangeResource(ResourceType.ExorcismAmulet, 1);
        Assert.Equal(ResourceType.ExorcismAmulet, (await server.Rules.CreatureCatchBeginAsync(request)).SpentResource?.Type);
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.ExorcismAmulet));
        Assert.Empty(ServerMap.S.GetExistingQuad(creature.quadId)!.Dynamic.Creatures);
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

    [Fact]
    public void A_mission_pays_its_own_rewards_and_keeps_the_creature() => TestServer.Run(async server =>
    {
        var (campaign, data) = StaticData.S.Campaigns
            .SelectMany(x => x.Value.Missions.OfType<CatchMissionData>().Select(mission => (x.Key, mission))).First();
        var mission = new CampaignMission { MissionRef = data.DataId, State = CampaignMissionState.NotCompleted };
        ServerProfile.S.Campaign.Campaigns = [new CampaignInfo { CampaignRef = campaign, CampaignType = CampaignTypes.Catch, Missions = [mission] }];
        var request = Caught(CatchType.Mission);
        request.CampaignType = CampaignTypes.Catch;
        request.Mission = new MissionDesc(campaign, data.DataId);

        var result = await server.Rules.CreatureCatchCompletedAsync(request);
        Assert.Equal(CampaignMissionState.Completed, mission.State);
        Assert.Equal(data.Rewards!.ItemsList.Single(x => x.Type == RewardType.Exp).Count.min, result.Rewards.GetAmount(RewardType.Exp));
        Assert.Empty(ServerProfile.S.Collection.Creatures);
        Assert.Equal(ProfileUpdateFlags.Progress | ProfileUpdateFlags.Campaign, server.Client.Announced);
    });

    [Fact]
    public void Catches_advance_the_quests_that_ask_for_them() => TestServer.Run(async server =>
    {
        var common = new QuestParam(QuestParamsType.CreatureRarity, (long)CreatureRarityType.Common);
        var rare = new QuestParam(QuestParamsType.CreatureRarity, (long)CreatureRarityType.Rare);
        var any = new QuestParam(QuestParamsType.CreatureRarity, 0);
        var bombs = new QuestParam(QuestParamsType.ResourceType, ResourceType.ExplosionBomb);
        AddQuest(QuestType.CatchXCreaturesOfYRarity, common);
        AddQuest(QuestType.CatchXCreaturesOfYRarity, rare);
        AddQuest(QuestType.CatchXCreaturesOfYRarity, any, MapLayerType.StoneWorld);
        AddQuest(QuestType.TameXCreaturesOfYRarity, any, MapLayerType.StoneWorld);
        AddQuest(QuestType.UseXItemsYNameInCatching, bombs);

        await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.Default, (ResourceType.ExplosionBomb, 2), (ResourceType.FreezeBomb, 1)));
        await server.Rules.CreatureCatchCompletedAsync(Caught(CatchType.Default));
        Assert.Equal([2, 0, 0, 1, 2], ServerProfile.S.Quests.Quests.Select(x => x.Counter));
        Assert.Equal([2, 1, 1, 1, 2], ServerProfile.S.Quests.Quests.Select(x => (int)x.State));
    });

    private static void AddQuest(QuestType type, QuestParam parameter, MapLayerType layer = MapLayerType.Ground) =>
        ServerProfile.S.Quests.Quests.Add(new QuestItemInfo
        {
            QuestType = type,
            MapWorld = layer,
            State = QuestState.Active,
            QuestParameters = [new QuestParam(QuestParamsType.Count, 2), parameter],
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
