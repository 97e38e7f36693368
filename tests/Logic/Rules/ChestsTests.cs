using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class ChestsTests
{
    private const long CommonChest = 2001;

    private static ProfileProgress Progress => ServerProfile.S.Progress;

    [Fact]
    public void Two_quick_taps_open_a_chest_once() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        UseAmuletOfWealth(uses: 2);
        int money = ServerProfile.S.GetResource(ResourceType.SoftCurrency);
        var chest = MapFinds.Lay(new MapChestInfo { Id = 5, DataRef = CommonChest });

        var first = server.Rules.OpenChestAsync(chest);
        Assert.Null(await server.Rules.OpenChestAsync(chest));
        server.Game.Log.ExpectError("Chest already opened [#700-#5]");

        var rewards = (await first)!.Rewards;
        Assert.Equal(2, rewards.RewardsIncreaseMultiplier);
        Assert.Equal(money + rewards.GetAmount(RewardType.SoftCurrency), ServerProfile.S.GetResource(ResourceType.SoftCurrency));
        Assert.Equal(1, Progress.NumChestsOpened);
        Assert.Equal(1, ServerProfile.S.Items.ActiveItems[0].ActivationsBased!.RemainingActivationsCount);
        await Task.Yield();
        Assert.Single(server.Client.Of<MapQuadsUpdatedEvent>());
    });

    [Theory]
    [InlineData(999, 5, "Quad not found [#999-#5]")]
    [InlineData(700, 6, "Chest not found [#700-#6]")]
    public void A_chest_that_is_not_there_gives_nothing(int quadId, int itemId, string reason) => TestServer.Run(async server =>
    {
        MapFinds.Lay(new MapChestInfo { Id = 5, DataRef = CommonChest });

        Assert.Null(await server.Rules.OpenChestAsync(new MapItemDesc(quadId, itemId)));
        server.Game.Log.ExpectError(reason);
        Assert.Empty(server.Client.Events);
    });

    [Fact]
    public void A_place_gives_again_after_its_cooldown() => TestServer.Run(async server =>
    {
        var (type, data) = StaticData.S.MapPointsOfInterest.First(x => x.Value.LogicalType == PointOfInterestLogicalType.Chest);
        var place = MapFinds.Lay(new MapPointOfInterestInfo { Id = 5, Type = type });

        Assert.NotNull(await server.Rules.OpenPointOfInterestChestAsync(place));
        server.Game.Pass(TimeSpan.FromSeconds(data.CooldownSeconds - 1));
        Assert.Null(await server.Rules.OpenPointOfInterestChestAsync(place));
        server.Game.Log.ExpectError("cooldown is not yet finished!");
        server.Game.Pass(TimeSpan.FromSeconds(1));
        Assert.NotNull(await server.Rules.OpenPointOfInterestChestAsync(place));

        Assert.Null(await server.Rules.ObtainPointOfInterestClickableItemAsync(place));
        server.Game.Log.ExpectError("Logical error - wrong POI logical type Chest");
    });

    [Fact]
    public void What_lies_on_the_ground_is_picked_up_once() => TestServer.Run(async server =>
    {
        var data = StaticData.S.ClickableItems.Values.First();
        var item = MapFinds.Lay(new MapClickableItemInfo { Id = 5, DataRef = data.DataId });

        Assert.False((await server.Rules.ObtainClickableItemAsync(item))!.Rewards.IsEmpty);
        Assert.Null(await server.Rules.ObtainClickableItemAsync(item));
        server.Game.Log.ExpectError("Clickable item not found [#700-#5]");
        Assert.Equal(1, Progress.NumClickableItemsObtained);
    });

    [Fact]
    public void Only_a_pet_digs() => TestServer.Run(async server =>
    {
        await Assert.ThrowsAsync<InvalidOperationException>(() => server.Rules.ObtainFakeClickableItemAsync(default));

        await server.Rules.ActivatePet(1001);
        Assert.InRange((await server.Rules.ObtainFakeClickableItemAsync(default)).Rewards.GetAmount(RewardType.SoftCurrency), 10, 20);
    });

    private static void UseAmuletOfWealth(int uses) => ServerProfile.S.Items.ActiveItems.Add(new ConsumableItemInfo
    {
        Type = ConsumableItemType.CatchIncreasedRewards,
        ActivationsBased = new ActivationsBasedItemInfo { ResourceType = ResourceType.AmuletOfWealth, RemainingActivationsCount = uses },
    });
}
