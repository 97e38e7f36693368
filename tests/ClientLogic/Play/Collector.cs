using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace ClientLogicTests.Play;

/// <summary>Leads a robot round by round to everything that the game offers.</summary>
internal sealed class Collector(TestClient client, Robot robot)
{
    private static ClientProfile Me => ClientProfile.S;

    private static IEnumerable<MapQuadDynamicInfo> Map => Server.S.Map.AllQuads.Select(x => x.Dynamic);

    public async Task PlayAsync(int rounds)
    {
        for (int i = 0; i < rounds; i++)
        {
            await robot.TakeBonusesAsync();
            await TakeFromMapAsync();
            await robot.GrowAsync();
            await robot.UseItemsAsync();
            await robot.HatchAsync();
            await robot.ShopAsync();
            await robot.WatchVideosAsync();
            await FightAsync();
            await robot.FinishWorkAsync();
            await WalkAsync();

            // Every fifth round is played in the other world.
            if (i % 5 >= 3)
                await robot.ChangeWorldAsync(i % 5 == 3 ? MapLayerType.StoneWorld : MapLayerType.Ground);
        }
    }

    private async Task TakeFromMapAsync()
    {
        foreach (var creature in Map.SelectMany(x => x.Creatures).Where(Robot.CanCatch).DistinctBy(x => x.Mode).ToList())
            await robot.CatchAsync(creature);
        if (Map.SelectMany(x => x.Chests).FirstOrDefault(x => !x.IsOpened) is { } chest)
            await robot.OpenAsync(chest);
        if (Map.SelectMany(x => x.ClickableItems).FirstOrDefault(x => !x.IsObtained) is { } item)
            await robot.PickUpAsync(item);
        if (Me.Contracts.Contracts.Count == 0
            && Map.SelectMany(x => x.ContractGivers).FirstOrDefault(x => x.ContractTemplateDataRef > 0) is { } giver)
            await robot.TakeContractAsync(giver);
        foreach (var place in Map.SelectMany(x => x.PointsOfInterest).Where(x => x.CooldownEndTimeUTC <= GameplayTime.UtcTicks).ToList())
            await robot.VisitAsync(place);
    }

    private async Task FightAsync()
    {
        await robot.FightInArenaAsync();
        await robot.FightGladiatorAsync();
        await robot.FightInChaosDungeonAsync();
        await robot.FightGuardianAsync();
        if (Map.SelectMany(x => x.Bosses).FirstOrDefault() is { } boss)
            await robot.FightBossAsync(boss);
        if (Map.SelectMany(x => x.MineShafts).FirstOrDefault(x => x.State == MineShaftStates.Protected) is { } mineShaft)
            await robot.CaptureAsync(mineShaft);
        await robot.ClaimMineShaftsAsync();
        foreach (var campaign in Me.Campaign.Campaigns)
            await robot.AdventureAsync(campaign);
    }

    private Task WalkAsync()
    {
        var here = client.Server.System.LastPlayerPosition!.Value.ToVector2();
        return robot.WalkAsync((here + new Position2(40, 10)).ToGlobal(), metres: 40);
    }
}
