using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class ContractsTests
{
    private const long Victories = 804;
    private const long Places = 805;
    private const long Delivery = 806;

    private static ContractItemInfo Held => ServerProfile.S.Contracts.Contracts.Single();

    [Fact]
    public void A_contract_counts_what_it_asks_for_and_pays_once() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        var giver = Giver(Victories, "a", 2);
        var place = Lay(giver);
        Assert.True(await server.Rules.TakeContract(place));
        Assert.True(await server.Rules.TakeContract(place));
        Assert.Equal((Victories, 2, "a"), (Held.TemplateDataRef, Held.TargetAmount, Held.ContractGiverInfo!.UID));

        await Win(server);
        Assert.Null(await server.Rules.ReportCompletedContractAsync(Victories));
        server.Game.Log.ExpectError("since it is not yet completed - current state: Active!");
        await Win(server);
        await Win(server);
        Assert.Equal((2, QuestState.Completed), (Held.CurrentAmount, Held.State));
        Assert.True(server.Rules.CanReportCompletedContract());

        var reports = await Task.WhenAll(
            server.Rules.ReportCompletedContractAsync(Victories), server.Rules.ReportCompletedContractAsync(Victories));
        server.Game.Log.ExpectError("since player has no taken contracts!");
        Assert.NotNull(reports[0]);
        Assert.Null(reports[1]);
        Assert.Equal("", giver.GeneratedContractUID);
        Assert.Equal(Victories, Assert.Single(server.Client.Of<ContractRemovedEvent>()).ConractTemplateId);
    });

    [Fact]
    public void Each_visit_to_a_place_counts_once() => TestServer.Run(async server =>
    {
        await server.Rules.TakeContract(Lay(Giver(Places, "a", 3)));
        var (type, data) = StaticData.S.MapPointsOfInterest.First(x => x.Value.LogicalType == PointOfInterestLogicalType.Chest);
        var place = new MapPointOfInterestInfo { Id = 5, Type = type };
        ServerMap.S.AllQuads[0].Dynamic.PointsOfInterest.Add(place);
        for (int visits = 1; visits <= 2; visits++)
        {
            await server.Rules.OpenPointOfInterestChestAsync(new MapItemDesc(ServerMap.S.AllQuads[0].Id, place.Id));
            Assert.Equal(visits, Held.CurrentAmount);
            server.Game.Pass(TimeSpan.FromSeconds(data.CooldownSeconds));
        }
    });

    [Fact]
    public void A_new_contract_replaces_the_old_one() => TestServer.Run(async server =>
    {
        var old = Giver(Victories, "a", 2);
        var place = Lay(old);
        var group = ServerMap.S.AllQuads[0].Dynamic;
        group.ContractGivers!.Add(Giver(Delivery, "b", 1));
        await server.Rules.TakeContract(place);
        server.Client.Forget();
        await server.Rules.TakeContract(new MapItemDesc(place.quadId, (int)Delivery));
        Assert.IsType<ContractRemovedEvent>(server.Client.Events[0]);
        Assert.Equal(Delivery, Held.TemplateDataRef);
        Assert.True(server.Controller.DoContractsHaveSameType(-1, -2));
        Assert.False(server.Controller.DoContractsHaveSameType(Victories, Delivery));
        Assert.Equal("", old.GeneratedContractUID);
        Assert.NotNull(await server.Rules.ReportCompletedContractAsync(Delivery));
    });

    [Fact]
    public void Only_its_own_worlds_and_its_own_time_count() => TestServer.Run(async server =>
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        await server.Rules.TakeContract(Lay(Giver(Victories, "a", 2)));
        var template = StaticData.S.ContractTemplates[Victories];
        var everywhere = template.MapLayerRefs;
        template.MapLayerRefs = [MapLayerType.StoneWorld];
        await Win(server);
        Assert.Equal(0, Held.CurrentAmount);
        template.MapLayerRefs = everywhere;
        server.Game.Pass(TimeSpan.FromMinutes(template.DurationMinutes + 1));
        await Win(server);
        Assert.Equal(0, Held.CurrentAmount);

        // The giver stands in the world that the player has left.
        ServerMap.S.SaveStaticLocal();
        ServerMap.S.SetLayer(MapLayerType.StoneWorld);
        Assert.True(await server.Rules.RemoveExpiredContract(Victories, Held.ContractGiverInfo!));
        Assert.False(await server.Rules.RemoveExpiredContract(Victories, new ContractGiverInfo()));
        Assert.Equal("a", Assert.Single(ServerMap.S.UnprocessedContractGivers).UID);
        ServerMap.S.SetLayer(MapLayerType.Ground);
        Assert.Equal("", ServerMap.S.AllQuads.Single().Dynamic.ContractGivers.Single().GeneratedContractUID);
    });

    private static MapContractGiverInfo Giver(long template, string uid, int amount) =>
        new() { Id = (int)template, GroupId = 9, GeneratedContractUID = uid, ContractTemplateDataRef = template, TargetAmount = amount };

    private static MapItemDesc Lay(MapContractGiverInfo giver)
    {
        var group = StaticData.S.MapGroups.Values.First(x => x.Type == GroupContentType.ContractGivers);
        return MapFinds.Lay(giver, new MapGroupInfo { Id = 9, DataRef = group.DataId });
    }

    private static Task Win(TestServer server) =>
        server.Rules.BattleCompletedAsync(new BattleCompletedReq { BattleType = BattleType.Arena, IsWin = true });
}
