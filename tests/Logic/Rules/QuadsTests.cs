using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Rules;

public class QuadsTests
{
    private static List<MapQuad> Quads => ServerMap.S.AllQuads;

    private static IEnumerable<MapItemInfo> AllItems => Quads.SelectMany(x => ItemsOf(x.Dynamic));

    [Fact]
    public void The_map_grows_with_the_ground_and_never_overlaps() => TestServer.Run(server =>
    {
        var here = server.System.LastPlayerPosition!.Value;
        Assert.True(server.Rules.LoadQuadsForLocations([here, Away(here, 5)]));
        Assert.Single(Quads);
        Assert.False(server.Rules.LoadQuadsForLocations([Away(here, 5)]));
        Assert.False(server.Rules.LoadQuadsForLocations([]));

        var origin = GeoTypesExtensions.LocalSpaceOffset;
        GeoTypesExtensions.LocalSpaceOffset = origin + new Position2(70, 130);
        server.Rules.LoadQuadsForLocations([.. Enumerable.Range(-10, 20).Select(x => Away(here, x * 100))]);
        Assert.InRange(Quads.Count, 7, 8);
        Assert.All(
            Quads.SelectMany(_ => Quads, (a, b) => (a, b)).Where(x => x.a != x.b),
            x => Assert.True(x.a.Position.DistanceTo(x.b.Position) > 299.9));
        GeoTypesExtensions.LocalSpaceOffset = origin;
    });

    [Fact]
    public void Everything_on_a_quad_has_a_point_of_its_own() => TestServer.Run(server =>
    {
        ServerProfile.S.Progress.Level = 20;
        var here = server.System.LastPlayerPosition!.Value;
        server.Rules.LoadQuadsForLocations([.. Enumerable.Range(0, 30).Select(x => Away(here, x * 300))]);

        Assert.Equal(30, Quads.Count);
        Assert.Equal(AllItems.Count(), AllItems.Select(x => (x.QuadId, x.PositionIndex)).Distinct().Count());
        Assert.Equal(AllItems.Count(), AllItems.Select(x => x.Id).Distinct().Count());
        Assert.Equal(AllItems.Count(), Quads.Sum(x => x.Dynamic.UsedPoints.Count(used => used)));
        Assert.NotEmpty(Quads.SelectMany(x => x.Dynamic.Creatures));
        Assert.NotEmpty(Quads.SelectMany(x => x.Dynamic.Chests));
        Assert.All(Quads.SelectMany(x => x.Dynamic.ContractGivers), x => Assert.NotEmpty(x.GeneratedContractUID));
    });

    [Fact]
    public void A_day_passes_and_the_map_changes_with_it() => TestServer.Run(server =>
    {
        Play(server);
        var first = AllItems.ToHashSet();
        Quads[0].Dynamic.Chests.ForEach(x => x.IsOpened = true);
        int chests = Quads[0].Dynamic.Chests.Count;

        server.Game.Pass(TimeSpan.FromDays(1));
        Assert.Empty(first.Intersect(Quads[0].Dynamic.Creatures));
        Assert.NotEmpty(Quads[0].Dynamic.Creatures);
        Assert.Equal(chests, Quads[0].Dynamic.Chests.Count);
        Assert.All(Quads[0].Dynamic.Chests, x => Assert.False(x.IsOpened));
        Assert.Equal(AllItems.Count(), Quads.Sum(x => x.Dynamic.UsedPoints.Count(used => used)));
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void Creatures_follow_a_bait_though_the_clock_was_set_back() => TestServer.Run(async server =>
    {
        var bait = new ResourceType("CatchBait_L1");
        Play(server);
        server.Game.Pass(TimeSpan.FromMinutes(2));
        GameplayTime.UpdateServer(GameplayTime.UtcNow.AddHours(-3).Ticks, fromRemote: false);
        ServerProfile.S.ChangeResource(bait, 1);
        await server.Rules.UseConsumableItemAsync(bait);
        server.Game.Pass(TimeSpan.FromMinutes(3));
        Assert.NotEmpty(ServerMap.S.GlobalCreatures);
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void Opened_chests_are_filled_with_new_luck_and_closed_ones_keep_theirs() => TestServer.Run(server =>
    {
        var here = server.System.LastPlayerPosition!.Value;
        server.Rules.LoadQuadsForLocations([.. Enumerable.Range(0, 30).Select(x => Away(here, x * 300))]);
        var opened = Quads[..20].SelectMany(x => x.Dynamic.Chests).ToList();
        var closed = Quads[20..].SelectMany(x => x.Dynamic.Chests).ToList();
        opened.ForEach(x => x.IsOpened = true);
        long[] before = [.. opened.Select(x => x.DataRef)], kept = [.. closed.Select(x => x.DataRef)];

        Play(server);
        server.Game.Pass(TimeSpan.FromHours(9));
        Assert.DoesNotContain(opened, x => x.IsOpened);
        Assert.InRange(opened.Zip(before).Count(x => x.First.DataRef != x.Second), 5, 15);
        Assert.Equal(kept, closed.Select(x => x.DataRef));
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void Groups_around_the_player_wait_until_the_player_has_settled_and_follow() => TestServer.Run(server =>
    {
        Play(server);
        Assert.Empty(NearGroups());
        server.Game.Pass(TimeSpan.FromMinutes(2));
        var groups = NearGroups();
        Assert.NotEmpty(groups);
        server.Game.Pass(TimeSpan.FromSeconds(10));
        Assert.Equal(groups, NearGroups());

        var there = Away(server.System.LastPlayerPosition!.Value, 1000);
        server.Rules.LoadQuadsForLocations([there]);
        server.System.LastPlayerPosition = there;
        server.Game.Pass(TimeSpan.FromSeconds(5));
        Assert.NotEmpty(NearGroups());
        Assert.Empty(NearGroups().Intersect(groups));
        server.Rules.StopBgWorkers();

        static MapGroupInfo[] NearGroups() =>
            [.. Quads.SelectMany(x => x.Dynamic.Groups).Where(x => x.GenerationType == GroupGenerationType.NearPlayer)];
    });

    [Fact]
    public void Real_places_keep_their_distance_and_their_ground() => TestServer.Run(server =>
    {
        var here = server.System.LastPlayerPosition!.Value;
        var (type, data) = StaticData.S.MapPointsOfInterest.First(x => x.Value.AvailableToPlayer);
        server.Rules.LoadQuadsForLocations([here]);
        var quad = Quads.Single();
        server.System.PointsOfInterest[quad.Position] =
            [.. new[] { 0, 10, 45 }.Select(x => new MapPointOfInterestGeoData(type, type, data, quad.Position, Away(quad.Position, x)))];

        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        server.Rules.StartBgWorkers();
        server.Game.Pass(TimeSpan.FromSeconds(1));
        var places = quad.Dynamic.PointsOfInterest;
        Assert.Equal(2, places.Count);
        Assert.All(places.SelectMany(x => x.occupiedGridPositionIndexes), x => Assert.True(quad.Dynamic.UsedPoints[x]));
        Assert.Empty(places.SelectMany(x => x.occupiedGridPositionIndexes).Intersect(ItemsOf(quad.Dynamic).Select(x => x.PositionIndex)));

        // Other streets have other places.
        var there = Away(quad.Position, -45);
        server.System.PointsOfInterest[quad.Position] = [new MapPointOfInterestGeoData(type, type, data, quad.Position, there)];
        server.Game.Pass(TimeSpan.FromMinutes(1));
        Assert.Equal(there, Assert.Single(places).GeoPosition);
        server.Rules.StopBgWorkers();
    });

    [Fact]
    public void A_bait_fills_its_surroundings_for_a_while() => TestServer.Run(async server =>
    {
        Play(server);
        var bait = new ResourceType("CatchBait_L1");
        ServerProfile.S.ChangeResource(bait, 1);
        await server.Rules.UseConsumableItemAsync(bait);
        server.Game.Pass(TimeSpan.FromMinutes(5));

        var creatures = ServerMap.S.GlobalCreatures;
        Assert.Equal(4, creatures.Count);
        Assert.All(creatures, x => Assert.InRange(x.Position.DistanceTo(server.System.LastPlayerPosition!.Value), 9.9, 40.1));
        server.Game.Pass(TimeSpan.FromMinutes(StaticData.S.Settings.CatchBaitRemainTimeMinutes + 1));
        Assert.Empty(creatures);
        server.Rules.StopBgWorkers();
    });

    private static void Play(TestServer server)
    {
        ServerProfile.S.Tutorial.TutorialStep = TutorialStep.Completed;
        server.Rules.LoadQuadsForLocations([server.System.LastPlayerPosition!.Value]);
        server.Rules.StartBgWorkers();
    }

    private static GeoCoordinates Away(GeoCoordinates place, double metres) => (place.ToVector2() + new Position2(metres, 0)).ToGlobal();

    private static IEnumerable<MapItemInfo> ItemsOf(MapQuadDynamicInfo x) =>
        [.. x.Creatures, .. x.Chests, .. x.Bosses, .. x.MineShafts, .. x.ContractGivers, .. x.Duelists, .. x.ClickableItems];
}
