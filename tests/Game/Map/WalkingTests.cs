using GameTests.App;
using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Profile;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Map;

public class WalkingTests
{
    [Fact]
    public void A_tap_has_the_player_walk_there_softly_and_the_camera_follows() => MapGame.Run(map =>
    {
        var start = map.Avatar.CurrentPosition;
        var goal = start + new Vector3(20, 0, 30);
        var speeds = new List<float>();
        var last = start;
        map.Avatar.OnPositionUpdated += place =>
        {
            speeds.Add(Vector3.Distance(place, last) / TestStage.FrameSeconds);
            last = place;
        };

        map.Tap(goal);
        Assert.True(map.Avatar.IsMoving);
        map.Stage.Until(() => !map.Avatar.IsMoving);

        Assert.InRange(Vector3.Distance(map.Avatar.CurrentPosition, goal), 0, 0.5f);
        Assert.Equal(map.Avatar.CurrentPosition, map.Rig.Node.Position);
        Assert.Equal(map.Avatar.CurrentPosition, map.Location.ActualPosition!.convertCoordinateToVector(0));

        // Neither the start nor the end is a jerk, and nobody runs faster than he can.
        Assert.InRange(speeds.Max(), 8, OrvikClient.Logic.Client.S.Profile.CalcHumanWorldSpeed() + 0.1f);
        Assert.All(speeds.Zip(speeds.Skip(1)), x => Assert.InRange(MathF.Abs(x.Second - x.First), 0, 2));
    });

    [Fact]
    public void Whoever_has_walked_is_not_told_how_any_more() => MapGame.Run(map =>
    {
        map.Stage.Seconds(8);
        Assert.True(map.IsSeen("pTapToMove"));
        map.Tap(map.Avatar.CurrentPosition + new Vector3(20, 0, 30));
        map.Stage.Until(() => !map.Avatar.IsMoving);
        map.Stage.Seconds(8);
        Assert.False(map.IsSeen("pTapToMove"));
    });

    [Fact]
    public void A_scroll_lets_the_player_leap_each_time() => MapGame.Run(map =>
    {
        var scroll = new ResourceType("Teleport_L1");
        map.Change(scroll, 2);
        for (int i = 0; i < 2; i++)
        {
            var start = map.Location.ActualPosition!;
            map.Finish(OrvikClient.Logic.Client.S.Profile.UseConsumableItemAsync(scroll));
            map.Stage.Seconds(6);
            Assert.InRange(start.DistanceFromPoint(map.Location.ActualPosition!), 280, 570);
            Assert.Equal(map.Avatar.CurrentPosition, map.Location.ActualPosition!.convertCoordinateToVector(0));
        }
    });

    [Fact]
    public void Energy_grows_again_after_a_leap_on_the_way() => MapGame.Run(map =>
    {
        map.Change(ResourceType.StoneEnergy, -500);
        map.Finish(StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = MapLayerType.StoneWorld }));
        map.Location.SetManualPosition(map.Avatar.CurrentPosition + new Vector3(200, 0, 0), fastMovement: false);
        map.Stage.Seconds(3);
        map.Location.ProcessInitialPositionChange(Coordinates.convertVectorToCoordinates(new Vector3(1000, 0, 0)));
        map.Stage.Seconds(1);
        int before = ServerProfile.S.GetResource(ResourceType.StoneEnergy);
        map.Stage.Seconds(70);
        Assert.InRange(ServerProfile.S.GetResource(ResourceType.StoneEnergy), before + 1, before + 20);
    });

    [Fact]
    public void Whoever_has_chosen_nobody_to_be_is_a_hand_in_the_glove_that_acts() => MapGame.Run(map =>
    {
        var player = ClientProfile.S;
        player.Base.CharacterDataRef = null;
        map.Avatar.CreateCharacter();
        string bare = Worn();
        player.Items.ActiveItems.Add(new ConsumableItemInfo { Type = ConsumableItemType.MagicGlove, ItemLevel = 1, EndActionTimeUTC = long.MaxValue });
        map.Avatar.CreateCharacter();

        Assert.Equal(("GloveDefault", "MagicGlove"), (bare, Worn()));

        string Worn() => map.Stage.Engine.Scenes.FindAll<FloatingGlove>().Single(x => x.IsAlive()).Owner.Name;
    });

    [Fact]
    public void A_new_player_is_shown_the_nearest_creature() => MapGame.Run(map =>
    {
        var nearest = FindNearest<MapCreatureInfo>();
        TurnAwayFrom(nearest, map);

        MapPlaceManager.S.LookAtNearestCreature();
        map.Stage.Seconds(3);
        Assert.True(IsBeforeHim(nearest, map));
    });

    [Fact]
    public void Whenever_he_comes_to_the_map_he_is_shown_the_first_boss_near_him_until_they_have_fought() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(2)!.NeedExpTotal}", OperationType.Background));
        map.Stage.Until(() => MapPlaceManager.S.VisiblePlaces.Any(x => x.Info is MapBossInfo), 90);
        var boss = FindNearest<MapBossInfo>();
        Assert.InRange(Vector3.Distance(boss, MapPlaceManager.PlayerPos), 0, 100);

        foreach (int losses in new[] { 0, 1 })
        {
            ClientProfile.S.Progress.BossBattleLosses = losses;
            TurnAwayFrom(boss, map);
            TutorialManager.S.ReportLoadCompleted();
            map.Stage.Seconds(3);
            Assert.Equal(losses == 0, IsBeforeHim(boss, map));
        }
    });

    [Fact]
    public void The_first_boss_is_shown_also_when_he_comes_after_the_player() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(2)!.NeedExpTotal}", OperationType.Background));
        Assert.DoesNotContain(MapPlaceManager.S.VisiblePlaces, x => x.Info is MapBossInfo);
        MapPlaceManager.S.LookAtFirstBoss();
        map.Stage.Until(() => MapPlaceManager.S.VisiblePlaces.Any(x => x.Info is MapBossInfo), 39);
        map.Stage.Seconds(3);
        Assert.True(IsBeforeHim(FindNearest<MapBossInfo>(), map));
    });

    [Fact]
    public void No_portal_hides_the_first_boss() => MapGame.Run(map =>
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(2)!.NeedExpTotal}", OperationType.Background));
        for (int street = 0; street < 8; street++)
        {
            MapLocationController.BringTo(new Coordinates(48.91 + 0.013 * street, 2.36 + 0.017 * street));
            MapPlaceManager.S.LookAtFirstBoss();
            map.Stage.Frames(5);
            map.Stage.Until(() => MapPlaceManager.S.VisiblePlaces.Any(x => x.Info is MapBossInfo), 90);
            map.Stage.Seconds(4);
            var portal = map.Rig.MainCamera.WorldToViewport(map.Stage.Engine.Scenes.FindAll<PortalMapView>().Single(x => x.IsAlive()).Node.Position);
            var boss = map.Rig.MainCamera.WorldToViewport(FindNearest<MapBossInfo>());
            Assert.False(portal.Z < boss.Z && Math.Abs(portal.X - boss.X) < 0.1f, $"street {street}: {portal} before {boss}");
        }
    });

    [Fact]
    public void A_new_player_begins_where_he_is_brought() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        var place = new Coordinates(52.5314, 13.2963);
        MapLocationController.BringTo(place);
        started.GoToMap();

        Assert.InRange(place.DistanceFromPoint(MapLocationController.S.CurrentLocation!), 0, 1);
        Assert.InRange(CharacterViewController.S.CurrentPosition.Length(), 0, StaticData.S.Settings.MapGeneration.QuadSizeMeters);
    });

    [Fact]
    public void Who_is_brought_to_a_pole_stands_at_the_edge_of_the_map_and_gets_away_again() => MapGame.Run(map =>
    {
        foreach (var place in new[] { new Coordinates(-90, 0), new Coordinates(52.5314, 13.2963) })
        {
            MapLocationController.BringTo(place);
            map.Stage.Seconds(3);
            Assert.InRange(map.Avatar.CurrentPosition.Length(), 0, StaticData.S.Settings.MapGeneration.QuadSizeMeters);
        }
    });

    [Fact]
    public void The_map_goes_on_across_the_date_line() => MapGame.Run(map =>
    {
        MapLocationController.BringTo(new Coordinates(-16.8, 179.9995));
        map.Stage.Seconds(2);
        foreach (int way in new[] { 150, 100, -250 })
        {
            var start = map.Location.ActualPosition!;
            Assert.Equal(ManualPositionResult.Proper, map.Location.SetManualPosition(map.Avatar.CurrentPosition + new Vector3(way, 0, 0), fastMovement: false));
            map.Stage.Until(() => !map.Avatar.IsMoving, 120);
            Assert.Equal(Math.Abs(way), start.DistanceFromPoint(map.Location.ActualPosition!), 0.1f);
            Assert.InRange(map.Avatar.CurrentPosition.Length(), 0, 1000);
            Assert.Contains(MapPlaceManager.S.AllPlaces, x => x.WorldPos.X > map.Avatar.CurrentPosition.X + 50);
            Assert.Contains(MapPlaceManager.S.AllPlaces, x => x.WorldPos.X < map.Avatar.CurrentPosition.X - 50);
        }
    });

    [Fact]
    public void Not_every_tap_is_a_way() => MapGame.Run(map =>
    {
        Assert.Equal(ManualPositionResult.ToClose, Tap(3.9f));
        Assert.Equal(ManualPositionResult.Proper, Tap(4.1f));
        Assert.Equal(ManualPositionResult.ToFar, Tap(351));
        var spent = new ResourceChangeDelta { Type = ResourceType.StoneEnergy, Delta = -ClientProfile.S.GetResource(ResourceType.StoneEnergy) };
        map.Finish(Server.S.ServerConnection.ChangeResourcesAsync(new ChangeResourcesReq { Changes = [spent] }));
        map.Stage.Seconds(1);
        Assert.Equal(ManualPositionResult.NoEnergy, Tap(351));

        ManualPositionResult Tap(float metres) => map.Location.SetManualPosition(map.Avatar.CurrentPosition + new Vector3(metres, 3, 0), fastMovement: false);
    });

    /// <summary>The scene's numbers stay small, whatever way the player goes, and he notices nothing.</summary>
    [Fact]
    public void The_scenes_zero_point_moves_with_the_player_and_he_walks_on() => MapGame.Run(map =>
    {
        var quad = StaticData.S.Settings.MapGeneration.QuadSizeMeters;
        var landmark = Coordinates.convertVectorToCoordinates(new Vector3(4900, 0, 10));
        map.Location.ProcessInitialPositionChange(Coordinates.convertVectorToCoordinates(new Vector3(4980, 0, 0)));
        map.Stage.Seconds(1);
        var toLandmark = landmark.convertCoordinateToVector(0) - map.Avatar.CurrentPosition;
        var start = map.Location.ActualPosition!;
        var goal = Coordinates.convertVectorToCoordinates(new Vector3(5030, 0, 0));

        Assert.Equal(ManualPositionResult.Proper, map.Location.SetManualPosition(new Vector3(5030, 0, 0), fastMovement: false));
        Assert.InRange(map.Avatar.CurrentPosition.Length(), 0, quad);
        Assert.InRange(start.DistanceFromPoint(map.Location.ActualPosition!), 0, 0.01f);
        Assert.InRange(Vector3.Distance(toLandmark, landmark.convertCoordinateToVector(0) - map.Avatar.CurrentPosition), 0, 0.01f);

        map.Stage.Until(() => !map.Avatar.IsMoving);
        Assert.InRange(goal.DistanceFromPoint(map.Location.ActualPosition!), 0, 0.01f);
    });

    [Fact]
    public void The_player_follows_the_device_where_the_world_allows_it() => MapGame.Run(map =>
    {
        Assert.Equal(MapGameMode.NoGPSMap, map.Location.Mode);
        var start = map.Location.ActualPosition!;
        var receiver = LocationReceiver.S;
        (receiver.Position, receiver.IsOn) = (new GeoCoordinates(start.latitude, start.longitude), true);
        map.Location.IsGPSLocationMode = true;
        map.Stage.Seconds(6);
        Assert.Equal(MapGameMode.FullMap, map.Location.Mode);

        receiver.Position = new GeoCoordinates(start.latitude + 0.0003, start.longitude);
        map.Stage.Seconds(20);
        Assert.InRange(start.DistanceFromPoint(map.Location.ActualPosition!), 25, 80);

        map.Finish(StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = MapLayerType.StoneWorld }));
        map.Stage.Seconds(1);
        Assert.Equal(MapGameMode.DuskFullMap, map.Location.Mode);
        Assert.False(map.Location.IsGPSLocationMode);
    });

    [Fact]
    public void A_developer_carries_a_receiver_about_that_nobody_has() => MapGame.Run(map =>
    {
        DebugOverlay.S.FindGPS();
        map.Stage.Seconds(2);
        Assert.Equal(MapGameMode.FullMap, map.Location.Mode);

        map.Click("btGpsLink");
        map.Stage.Seconds(1);
        map.Click("BtnOrange");
        map.Stage.Seconds(1);
        var start = map.Avatar.CurrentPosition;
        DebugOverlay.S.FakeGPSNavigation_Up();
        map.Stage.Seconds(10);
        Assert.Equal(8, map.Avatar.CurrentPosition.Z - start.Z, 0.5f);

        map.Stage.Engine.Input.ReportKey(Key.D, true);
        map.Stage.Seconds(10);
        Assert.Equal(8, map.Avatar.CurrentPosition.X - start.X, 2f);
    });

    [Fact]
    public void The_ground_round_the_player_has_its_places_whatever_way_he_came() => MapGame.Run(map =>
    {
        map.Stage.Until(() => Map3D.S.Map.MapLoaded);
        var here = map.Location.ActualPosition!;
        var quad = MapQuad.CentreAt(new GeoCoordinates(here.latitude, here.longitude));
        var places = MapPointsOfInterestManager.GetQuadData(quad);

        Assert.NotEmpty(places!);
        Assert.All(places!, x => Assert.Equal(quad, MapQuad.CentreAt(x.Coordinates)));
        Assert.Null(MapPointsOfInterestManager.GetQuadData(MapQuad.CentreAt(new GeoCoordinates(here.latitude + 1, here.longitude))));
    });

    private static Vector3 FindNearest<T>() =>
        MapPlaceManager.S.VisiblePlaces.Where(x => x.Info is T).Select(x => x.WorldPos).MinBy(x => Vector3.Distance(x, MapPlaceManager.PlayerPos));

    private static void TurnAwayFrom(Vector3 place, MapGame map)
    {
        map.Rig.RotateCameraToPoint(MapPlaceManager.PlayerPos * 2 - place);
        map.Stage.Seconds(3);
        Assert.False(IsBeforeHim(place, map));
    }

    private static bool IsBeforeHim(Vector3 place, MapGame map)
    {
        var (self, other) = (map.Rig.MainCamera.WorldToScreen(MapPlaceManager.PlayerPos), map.Rig.MainCamera.WorldToScreen(place));
        return other.Z > self.Z && MathF.Abs(self.X - other.X) < 2;
    }
}
