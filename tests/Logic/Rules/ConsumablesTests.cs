using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class ConsumablesTests
{
    private static readonly ResourceType Compass = new("Compass_L1");
    private static readonly ResourceType Bait = new("CatchBait_L1");
    private static readonly ResourceType Teleport = new("Teleport_L1");

    private static List<ConsumableItemInfo> Active => ServerProfile.S.Items.ActiveItems;

    [Fact]
    public void One_item_of_a_kind_acts_at_a_time() => TestServer.Run(async server =>
    {
        await server.Rules.UseConsumableItemAsync(Compass);
        server.Game.Log.ExpectError("The player has no Compass_L1");
        Assert.Empty(Active);
        ServerProfile.S.ChangeResource(Compass, 3);
        await server.Rules.UseConsumableItemAsync(Compass);
        Assert.Equal(
            ProfileUpdateFlags.Base | ProfileUpdateFlags.Progress | ProfileUpdateFlags.Items, server.Client.Announced);
        await server.Rules.UseConsumableItemAsync(Compass);
        server.Game.Log.ExpectError("Another item already active Compass_L1");
        Assert.Equal(2, ServerProfile.S.GetResource(Compass));

        server.Game.Pass(TimeSpan.FromSeconds(601));
        await server.Rules.UseConsumableItemAsync(Compass);
        Assert.True(Assert.Single(Active).IsActive(GameplayTime.UtcTicks));
        Assert.Equal(1, ServerProfile.S.GetResource(Compass));
    });

    [Fact]
    public void A_counted_item_goes_with_its_last_use() => TestServer.Run(async server =>
    {
        ServerProfile.S.ChangeResource(ResourceType.AmuletOfWealth, 1);
        await server.Rules.UseConsumableItemAsync(ResourceType.AmuletOfWealth);
        for (int i = 0; i < 3; i++)
            Assert.True(await server.Rules.ReduceConsumableItemActivationsCountAsync(ConsumableItemType.CatchIncreasedRewards));
        Assert.Empty(Active);
        Assert.False(await server.Rules.ReduceConsumableItemActivationsCountAsync(ConsumableItemType.CatchIncreasedRewards));
        server.Game.Log.ExpectError("Consumable item CatchIncreasedRewards can't be used, because it was not activated!");
    });

    [Fact]
    public void A_bait_draws_its_creatures_around_it_one_after_the_other() => TestServer.Run(async server =>
    {
        ServerProfile.S.ChangeResource(Bait, 1);
        await server.Rules.UseConsumableItemAsync(Bait);
        var bait = Active[0].CatchBait!;
        long start = Active[0].StartActionTimeUTC;
        Assert.Equal([10, 82.5, 155, 227.5], bait.Creatures.Select(x => TimeSpan.FromTicks(x.SpawnTimeUTC - start).TotalSeconds));
        Assert.Empty(ServerMap.S.GlobalCreatures);
    });

    [Fact]
    public void A_teleport_goes_farther_than_its_distance() => TestServer.Run(async server =>
    {
        var start = server.System.LastPlayerPosition!.Value;
        server.System.LastPlayerPosition = null;
        ServerProfile.S.ChangeResource(Teleport, 1);
        await server.Rules.UseConsumableItemAsync(Teleport);
        server.Game.Log.ExpectError("Cannot determine player's position for Teleport_L1");
        Assert.Equal((1, 0), (ServerProfile.S.GetResource(Teleport), Active.Count));

        server.System.LastPlayerPosition = start;
        await server.Rules.UseConsumableItemAsync(Teleport);
        Assert.InRange(start.DistanceTo(Active[0].Teleport!.TeleportedPosition) / Math.Sqrt(2), 200, 400);
    });
}
