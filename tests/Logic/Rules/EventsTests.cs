using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class EventsTests
{
    private const long Feathers = 6001;
    private static readonly ResourceType Feather = ResourceType.PegasusFeather;

    private static PlayerEventInfo? Joined => ServerProfile.S.Items.GetEventInfo(Feathers);

    private static GatheringEventData Data => StaticData.S.GatheringEvents.Single(x => x.DataId == Feathers);

    [Fact]
    public void Stage_by_stage_an_event_pays_for_what_was_gathered() => TestServer.Run(async server =>
    {
        await server.Rules.CheckEventsAsync();
        Assert.Null(Joined);
        ServerProfile.S.Progress.Level = 2;
        await server.Rules.CheckEventsAsync();
        Assert.Equal(0, Joined!.CurrentStage);

        ServerProfile.S.ChangeResource(Feather, 5);
        Assert.Null((await server.Rules.TryGetGatheringEventRewardAsync(Feathers)).Rewards);
        server.Game.Log.ExpectError("Not enought resource for event");
        Assert.Equal(5, ServerProfile.S.GetResource(Feather));

        ServerProfile.S.ChangeResource(Feather, 1 + 8 + 10 + 10);
        for (int i = 0; i < 4; i++)
            Assert.NotNull((await server.Rules.TryGetGatheringEventRewardAsync(Feathers)).Rewards);
        Assert.Equal(0, ServerProfile.S.GetResource(Feather));
        Assert.Equal(2, ServerProfile.S.GetResource(ResourceType.StoneGlass));
        Assert.Equal(2, Joined.CurrentStage);
    });

    [Fact]
    public void An_event_waits_while_the_player_is_in_another_world_and_ends_with_its_time() => TestServer.Run(async server =>
    {
        ServerProfile.S.Progress.Level = 2;
        await server.Rules.CheckEventsAsync();
        Joined!.CurrentStage = 1;
        Add(Feathers);
        Add(6002);
        ServerMap.S.SetLayer(MapLayerType.StoneWorld);
        server.Client.Forget();
        await server.Rules.CheckEventsAsync();
        Assert.Equal(1, Joined.CurrentStage);
        Assert.Empty(server.Client.Events);

        StaticData.S.RemoteGameData.GameEvents.Remove(Feathers);
        await server.Rules.CheckEventsAsync();
        Assert.Null(Joined);
        Assert.Equal(6002, Assert.Single(ServerProfile.S.Items.ActiveItems).GuaranteedEventResourcesDrop!.LinkedEventDataRef);
        Assert.Equal(ProfileUpdateFlags.Items, server.Client.Announced);

        static void Add(long eventId) => ServerProfile.S.Items.ActiveItems.Add(new ConsumableItemInfo
        {
            Type = ConsumableItemType.GuaranteedEventResourcesDrop,
            GuaranteedEventResourcesDrop = new GuaranteedEventResourcesDropInfo { LinkedEventDataRef = eventId },
        });
    });

    [Theory]
    [InlineData(2, 10)]
    [InlineData(3, 10)]
    [InlineData(5, 5)]
    public void Start_resources_fill_up_what_is_missing_but_once_only(int held, int expected) => TestServer.Run(async server =>
    {
        Data.StartResources = new GatheringEventStartResData { Type = Feather, Count = 10, MinInventoryCount = 3 };
        ServerProfile.S.Progress.Level = 2;
        ServerProfile.S.ChangeResource(Feather, held);
        await server.Rules.CheckEventsAsync();
        Assert.Equal(expected, ServerProfile.S.GetResource(Feather));

        ServerProfile.S.Items.PlayerEvents.Clear();
        ServerProfile.S.ChangeResource(Feather, -100);
        await server.Rules.CheckEventsAsync();
        Assert.Equal(0, ServerProfile.S.GetResource(Feather));
    });

    [Fact]
    public void Who_has_helped_to_reach_the_common_goal_is_rewarded_once_even_after_the_end() => TestServer.Run(async server =>
    {
        Data.IsCooperativeEvent = true;
        var progress = ServerProfile.S.Progress;
        progress.Level = 2;
        await server.Rules.CheckEventsAsync();
        StaticData.S.RemoteGameData.GameEvents[Feathers].DurationHours = 0;
        server.System.CooperativeEventProgress = 1;
        Assert.False(CanBeSeen());
        server.System.CompletedCooperativeEvents.Add(Feathers);
        progress.ExorcismGlobalEventIteration = StaticData.S.RemoteGameData.Settings.ExorcismGlobalEventIteration;
        progress.ExorcismGlobalEventCounter = 1;

        await server.Rules.CheckEventsAsync();
        Assert.True(CanBeSeen());
        Assert.NotNull((await server.Rules.TryGetGatheringEventRewardAsync(Feathers)).Rewards);
        Assert.False(CanBeSeen());
        Assert.Null((await server.Rules.TryGetGatheringEventRewardAsync(Feathers)).Rewards);
        server.Game.Log.ExpectError("Cooperative event reward was already obained!");
        await server.Rules.CheckEventsAsync();
        Assert.Null(Joined);

        progress.ExorcismGlobalEventIteration--;
        Assert.Equal(0, server.Rules.GetCurrentPlayerCooperativeEventProgress());

        static bool CanBeSeen() => Server.S.Logic.IsEventAvailable(Feathers, allowExpiredCoopEvents: true);
    });
}
