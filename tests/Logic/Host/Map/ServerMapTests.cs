using Newtonsoft.Json;
using RuvAzor.Data;
using RuvAzor.Host;

namespace LogicTests.Host;

public class ServerMapTests
{
    private const string Content = "map_dynamic.data";
    private const string Shared = "map_dynamic_shared.data";

    private static ServerMap Map => ServerMap.S;

    [Fact]
    public void Whatever_stands_on_the_map_is_stored_whole() => TestServer.Run(_ =>
    {
        var content = (MapQuadDynamicInfo)new RecordFiller(1).Fill(typeof(MapQuadDynamicInfo));
        var bytes = new MemoryStream();
        content.Write(new BinaryWriter(bytes));
        bytes.Position = 0;
        var stored = new MapQuadDynamicInfo();
        stored.Read(new BinaryReader(bytes));
        Assert.Equal(JsonConvert.SerializeObject(content), JsonConvert.SerializeObject(stored));
    });

    [Fact]
    public void Each_world_keeps_its_own_map_over_a_restart() => TestGame.Run(game =>
    {
        var system = new MemorySystemData();
        string ground;
        using (var first = TestServer.Start(game, system))
        {
            first.Rules.InitFromRemoteProfile(first.Rules.CreateLocalProfile(save: true), autoCreateNew: false);
            first.Rules.LoadQuadsForLocations([system.LastPlayerPosition!.Value]);
            ground = Describe();
            Map.SetLayer(MapLayerType.StoneWorld);
            Assert.Empty(Map.AllQuads);
            first.Rules.LoadQuadsForLocations([system.LastPlayerPosition!.Value]);
            Assert.NotEqual(ground, Describe());
            Map.SetLayer(MapLayerType.Ground);
            Assert.Equal(ground, Describe());
        }

        using var second = TestServer.Start(game, system);
        second.Rules.InitFromRemoteProfile(second.Rules.LoadLocalProfile()!, autoCreateNew: false);
        Assert.Equal(ground, Describe());
        Assert.True(system.Files.ContainsKey("map_static_StoneWorld.data"));

        ServerProfile.S.CreateProfile(second.Controller);
        Map.LoadOrCreateLocal(forceClear: false);
        Assert.Empty(Map.AllQuads);
    });

    /// <summary>What the other world has in the shared file survives a broken map.</summary>
    [Fact]
    public void A_broken_map_begins_anew_and_takes_nothing_from_the_other_world() => TestServer.Run(server =>
    {
        server.Rules.LoadQuadsForLocations([server.System.LastPlayerPosition!.Value]);
        Map.CapturedMineShafts.Add(new MapCapturedMineShaftState("here", 1, MapLayerType.Ground));
        Map.CapturedMineShafts.Add(new MapCapturedMineShaftState("there", 1, MapLayerType.StoneWorld));
        Map.SaveChanges();
        Server.S.Files.Finish();
        server.System.Files[Content] = server.System.Files[Content][..50];

        Map.LoadOrCreateLocal(forceClear: false);
        Assert.Empty(Map.AllQuads);
        Assert.Equal("there", Assert.Single(Map.GetMineShaftStates()).UID);
        Server.S.Files.Finish();
        server.System.Files[Shared] = [15, 1];
        Map.LoadOrCreateLocal(forceClear: false);
        Assert.Empty(Map.GetMineShaftStates());
    });

    [Theory, InlineData(Content), InlineData(Shared), InlineData("map_static.data")]
    public void A_map_that_cannot_be_read_gives_way_to_the_one_before(string fileName) => TestServer.Run(server =>
    {
        server.Rules.LoadQuadsForLocations([server.System.LastPlayerPosition!.Value]);
        Map.CapturedMineShafts.Add(new MapCapturedMineShaftState("here", 1, MapLayerType.Ground));
        Map.SaveChanges();
        Server.S.Files.Finish();
        server.System.Files[fileName + ".old"] = server.System.Files[fileName];
        server.System.Files[fileName] = [15, 1];
        AssertKept();

        // Some systems take the old file away before the new one has its name.
        Assert.True(server.System.Files.TryRemove(fileName, out _));
        AssertKept();

        static void AssertKept()
        {
            Map.LoadOrCreateLocal(forceClear: false);
            Assert.Single(Map.AllQuads);
            Assert.Single(Map.GetMineShaftStates());
        }
    });

    /// <summary>Going to the other world and back reads the files.</summary>
    [Fact]
    public void A_full_disk_takes_nothing_from_who_changes_worlds() => TestServer.Run(server =>
    {
        Map.LoadOrCreateLocal(forceClear: true);
        Server.S.Files.Finish();
        server.System.Unwritable.UnionWith(server.System.Files.Keys);
        server.Rules.LoadQuadsForLocations([server.System.LastPlayerPosition!.Value]);
        Map.CapturedMineShafts.Add(new MapCapturedMineShaftState("here", 1, MapLayerType.Ground));
        Map.SetLayer(MapLayerType.StoneWorld);
        Map.SetLayer(MapLayerType.Ground);
        Assert.Single(Map.AllQuads);
        Assert.Single(Map.GetMineShaftStates());
    });

    [Fact]
    public void A_quad_whose_content_was_never_written_starts_empty() => TestServer.Run(server =>
    {
        var here = server.System.LastPlayerPosition!.Value;
        server.Rules.LoadQuadsForLocations([here]);
        Map.SaveChanges();
        Server.S.Files.Finish();
        byte[] old = server.System.Files[Content];
        server.Rules.LoadQuadsForLocations([new GeoCoordinates(here.Latitude + 0.1, here.Longitude)]);
        Server.S.Files.Finish();
        Assert.Same(old, server.System.Files[Content]);

        Map.LoadOrCreateLocal(forceClear: false);
        Assert.Equal(2, Map.AllQuads.Count);
        Assert.Empty(Map.AllQuads[1].Dynamic.Groups);
        Assert.Equal(Map.AllQuads[1].Static.Points.Length, Map.AllQuads[1].Dynamic.UsedPoints.Length);
        Assert.True(Map.GetNextId() > Map.AllQuads[1].Id);
    });

    [Fact]
    public void The_farthest_quads_are_forgotten_except_where_a_mine_shaft_works() => TestServer.Run(server =>
    {
        var here = server.System.LastPlayerPosition!.Value;
        Map.AddQuads(Enumerable.Range(1, 1026).Select(x => new MapQuad
        {
            Static = new MapQuadStaticInfo { Id = x, Position = new GeoCoordinates(here.Latitude, here.Longitude + x * 0.001) },
            Dynamic = new MapQuadDynamicInfo { Id = x, MineShafts = x == 1025 ? [new MapMineShaftInfo { State = MineShaftStates.Active }] : [] },
        }));

        Assert.Equal(1024, Map.AllQuads.Count);
        Assert.Equal([1023, 1025], Map.AllQuads.TakeLast(2).Select(x => x.Id));
    });

    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(8 * 3600, 2, 0)]
    [InlineData(48 * 3600, 3, 0)]
    public void Periods_of_a_mine_shaft_count_from_their_start(int seconds, int available, int obtained) => TestGame.Run(() =>
    {
        var data = new MineShaftData { MiningTimeDurationHours = 24, MiningPeriodHours = 8 };
        var captured = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        var state = new MapCapturedMineShaftState("a", 1, MapLayerType.Ground)
        {
            State = MineShaftStates.Active,
            ExpirationTimeUtc = captured.AddHours(24).Ticks,
            NextMiningPeriodUtc = captured.AddHours(8).Ticks,
        };
        long now = captured.AddHours(8).AddSeconds(seconds).Ticks;

        Assert.Equal(available, state.GetAvailableMiningPeriods(now, data));
        Assert.Equal(obtained, state.GetObtainedMiningPeriods(now, data));
        return Task.CompletedTask;
    });

    private static string Describe() => string.Join(
        '\n',
        Map.AllQuads.SelectMany(x => x.Dynamic.Creatures.Concat<MapItemInfo>(x.Dynamic.Chests).Concat(x.Dynamic.ClickableItems))
            .Select(x => $"{x} {x.Position}"));
}
