using OrvikClient.App;
using OrvikClient.Figures;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Map;

public class MapItemsTests
{
    private static MapPlaceManager Places => MapPlaceManager.S;

    [Fact]
    public void What_is_near_is_seen_and_goes_when_the_player_leaves() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var before = Places.AllPlaces.ToArray();
        AssertInSight();

        Jump(map, new Vector3(900, 0, 0));
        map.Stage.Until(() => Places.VisiblePlaces.Any());
        WaitForThings(map);
        AssertInSight();
        Assert.All(before, x => Assert.False(x.IsViewCreated));

        // Another world has nothing of this one.
        before = [.. Places.AllPlaces];
        map.Location.MapLayer = MapLayerType.StoneWorld;
        map.Stage.Until(() => !Places.AllPlaces.Intersect(before).Any());
        Assert.All(before, x => Assert.False(x.IsAlive));

        static void AssertInSight()
        {
            float reach = StaticData.S.Settings.MaxVisibleDistance;
            Assert.All(Places.AllPlaces, x => Assert.Equal(x.DistanceFromPlayer <= reach, x.IsViewCreated));
        }
    });

    [Fact]
    public void The_camera_comes_near_to_what_is_tapped_and_goes_back() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var creature = Nearest<CreatureMapView>();
        var others = Places.VisiblePlaces.Where(x => x != creature).ToArray();
        Places.PlaceOnClick(creature);
        map.Stage.Seconds(0.4f);
        Assert.Same(creature, Places.SelectedPlace);
        Assert.True(creature.RootVisible);
        Assert.All(others, x => Assert.False(x.RootVisible));
        Assert.False(map.Location.LocationUpdateEnabled);

        Places.PlaceOnClick(others[0]);
        map.Stage.Seconds(1);
        Assert.Same(creature, Places.SelectedPlace);
        Places.CameraZoomOut(instant: false, resumeUserEvents: false);
        map.Stage.Seconds(1);
        AssertFree();

        // Who turns round on the way is free at once.
        Places.PlaceOnClick(creature);
        map.Stage.Seconds(0.1f);
        Places.CameraZoomOut(instant: false, resumeUserEvents: false);
        map.Stage.Seconds(1);
        AssertFree();

        // So is whoever meets something that can't be shown.
        var species = StaticData.S.Creatures.Values.ToDictionary(x => x, x => x.CreatureClassifications);
        species.Keys.ForEach(x => x.CreatureClassifications = null!);
        Places.PlaceOnClick(creature);
        map.Stage.Seconds(0.4f);
        map.Log.ExpectError("MapCreatureInfoPanel.DescribeKinds");
        AssertFree();
        species.Keys.ForEach(x => x.CreatureClassifications = species[x]);

        // What the rules take away lets go of the camera.
        Places.PlaceOnClick(creature);
        map.Stage.Seconds(1);
        foreach (var quad in ServerMap.S.AllQuads)
            quad.Dynamic.Creatures.RemoveAll(x => x.Id == creature.Id);
        Places.UpdateGeneratedPlaces();
        map.Stage.Until(() => !creature.IsAlive);
        map.Stage.Seconds(0.2f);
        AssertFree();

        void AssertFree()
        {
            Assert.Null(Places.SelectedPlace);
            Assert.True(map.Location.LocationUpdateEnabled);
            Assert.Equal(Vector3.Zero, map.Rig.CameraTarget.LocalPosition);
            Assert.All(Places.VisiblePlaces.Where(x => x != creature), x => Assert.True(x.RootVisible));
        }
    });

    [Fact]
    public void What_cannot_be_shown_keeps_nothing_else_off_the_map_and_is_tried_again() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var broken = Nearest<CreatureMapView>();
        var looks = broken.GetView<CreatureMapView>()!.Parameters!.View;
        var clips = looks.map;
        int seen = Places.VisiblePlaces.Count();
        looks.map = null!;
        broken.Hide();
        Places.UpdateGeneratedPlaces();
        map.Stage.Seconds(1);
        map.Log.ExpectError(nameof(NullReferenceException));
        Assert.Equal((false, seen - 1), (broken.IsViewCreated, Places.VisiblePlaces.Count()));

        looks.map = clips;
        Places.UpdateGeneratedPlaces();
        map.Stage.Seconds(1);
        Assert.True(broken.CanInteract);
    });

    [Fact]
    public void A_tap_on_a_label_reaches_the_map() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var labels = map.Stage.Engine.Scenes.FindAll<MapItemHint>().SelectMany(x => x.Owner.GetComponentsInChildren<Text>()).ToArray();
        Assert.NotEmpty(labels);
        var canvas = WindowManager.S.UICanvasScaler;
        Assert.All(labels, x => Assert.Null(map.Stage.Engine.Interface.FindHit(
            canvas.ToPixels(x.Node.Position.ToXY()), hit => hit.Node.GetComponentInParent<MapItemHint>() != null)));
    });

    [Fact]
    public void No_two_places_in_sight_have_one_name() => MapGame.Run(map =>
    {
        WaitForThings(map);
        map.Stage.Until(() => Map3D.S.Map.MapLoaded && Places.VisiblePlaces.Count(x => x.Info is MapPointOfInterestInfo) > 3);
        map.Stage.Seconds(1);
        var names = map.Stage.Engine.Scenes.FindAll<MapItemHint>().Where(x => x is { IsActive: true, IsRepeated: false, Name: not null }).Select(x => x.Name).ToArray();
        Assert.True(names.Length > 1);
        Assert.Equal(names.Distinct(), names);
    });

    [Fact]
    public void A_find_is_taken_once_from_near_by() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var find = Nearest<ClickableItemMapView>();
        var info = (MapClickableItemInfo)find.Info!;
        Jump(map, find.WorldPos + new Vector3(Client.S.Profile.CalcCatchingDistance() + 1, 0, 0));
        Places.PlaceOnClick(find);
        map.Stage.Seconds(1);
        Assert.False(info.IsObtained);

        Jump(map, find.WorldPos + new Vector3(5, 0, 0));
        int before = ClientProfile.S.GetResource(ResourceType.Exp);
        Places.PlaceOnClick(find);
        Places.PlaceOnClick(find);
        map.Stage.Frames(5);
        Assert.True(find.IsViewCreated);
        map.Stage.Until(() => !find.IsViewCreated);
        map.Stage.Seconds(1);
        Assert.Equal(before + 5, ClientProfile.S.GetResource(ResourceType.Exp));
        Assert.DoesNotContain(Places.VisiblePlaces, x => x.Id == info.Id);
    });

    [Fact]
    public void A_place_rests_after_it_was_used_and_comes_back() => MapGame.Run(map =>
    {
        WaitForThings(map);
        var place = Places.VisiblePlaces.First(x => x.GetView<PointOfInterestMapView>() is { UsesImmediateInteraction: true });
        var view = place.GetView<PointOfInterestMapView>()!;
        var info = view.Info!;
        Jump(map, place.WorldPos + new Vector3(5, 0, 0));
        Assert.True(IsShown());
        Places.PlaceOnClick(place);
        map.Stage.Until(() => !IsShown());
        Assert.True(info.CooldownEndTimeUTC > GameplayTime.UtcTicks);
        info.CooldownEndTimeUTC = GameplayTime.UtcTicks + TimeSpan.FromSeconds(3).Ticks;
        map.Stage.Seconds(2.9f);
        Assert.False(IsShown());
        map.Stage.Seconds(0.2f);
        Assert.True(IsShown());

        bool IsShown() => place.ObjectRef!.Owner.GetComponentInChildren<PointOfInterestView>()!.IsVisible;
    });

    [Fact]
    public void The_portal_keeps_its_place_until_the_player_leaves_it_behind() => MapGame.Run(map =>
    {
        Jump(map, new Vector3(50, 0, 0));
        map.Stage.Seconds(1.5f);
        var place = FindPortal()!.Node.Position;
        map.Finish(StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = MapLayerType.StoneWorld }));
        map.Finish(StateManager.S.SwitchToGlobalMapAsync(new GlobalMapDesc { SetMapLayer = MapLayerType.Ground }));
        map.Stage.Seconds(1.5f);
        var portal = FindPortal()!;
        Assert.InRange(Vector3.Distance(place, portal.Node.Position), 0, 0.1f);
        var reach = StaticData.S.Portals.Values.First(x => x.VisibleInMapLayerType == MapLayerType.Ground);
        Assert.InRange(Vector3.Distance(portal.Node.Position, MapPlaceManager.PlayerPos), 0, reach.MaxVisibleDistance + 25);

        Jump(map, new Vector3(300, 0, 300));
        Assert.Null(FindPortal());
        map.Stage.Seconds(1.5f);
        Assert.NotSame(portal, FindPortal());
        Assert.InRange(Vector3.Distance(FindPortal()!.Node.Position, MapPlaceManager.PlayerPos), 0, reach.MaxVisibleDistance + 25);

        PortalMapView? FindPortal() => map.Stage.Engine.Scenes.FindAll<PortalMapView>().FirstOrDefault(x => x.IsAlive());
    });

    [Fact]
    public void Whoever_accepts_a_delivery_finds_its_receiver_on_the_map() => MapGame.Run(_ =>
    {
        long delivery = StaticData.S.ContractTemplates.Values.First(x => x.Type == ContractTypes.Delivery).DataId;
        ClientProfile.S.Contracts.Contracts = [new ContractItemInfo { TemplateDataRef = delivery, State = QuestState.Active }];
        Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.Contracts);
        var receiver = Places.DeliveryReceiverPlacePoint;
        Assert.Equal(delivery, receiver?.Info?.DataRef);
        Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.Contracts);
        Assert.Same(receiver, Places.DeliveryReceiverPlacePoint);
        ClientProfile.S.Contracts.Contracts = [];
        Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.Contracts);
        Assert.Null(Places.DeliveryReceiverPlacePoint);
    });

    /// <summary>After a long way everything lies elsewhere in the scene.</summary>
    [Fact]
    public void Everything_keeps_its_place_on_Earth_when_the_scenes_zero_point_moves() => MapGame.Run(map =>
    {
        map.Change(ResourceType.Exp, 5000);
        map.Location.ProcessInitialPositionChange(Coordinates.convertVectorToCoordinates(new Vector3(4980, 0, 0)));
        map.Stage.Until(() => Places.GetCreaturesForSearch(out _).Length > 0, 120);
        Places.SetCreatureForSearch(Places.GetCreaturesForSearch(out _)[^1]);
        var delivery = StaticData.S.ContractTemplates.Values.First(x => x.Type == ContractTypes.Delivery);
        ClientProfile.S.Contracts.Contracts = [new ContractItemInfo { TemplateDataRef = delivery.DataId, State = QuestState.Active }];
        Client.S.GameEvents.DoProfileUpdated(ProfileUpdateFlags.Contracts);
        WaitForThings(map);
        var (receiver, searched, seen) = (Places.DeliveryReceiverPlacePoint!, Places.CurrentCreatureForSearch!, Nearest<CreatureMapView>());
        var (origin, view, before) = (GeoTypesExtensions.LocalSpaceOffset, seen.ObjectRef!, Where());

        map.Location.SetManualPosition(new Vector3(5030, 0, 0), fastMovement: false);
        AssertSame();
        map.Stage.Seconds(2);
        AssertSame();

        // Whoever leaps far away doesn't have to come back for his delivery.
        Jump(map, new Vector3(50_000, 0, 0));
        Assert.InRange(Vector3.Distance(Places.DeliveryReceiverPlacePoint!.WorldPos, map.Avatar.CurrentPosition), 0, delivery.DeliveryTakerMaxDistance + 60);

        Coordinates[] Where() => [.. new[] { receiver.WorldPos, searched.WorldPosition, seen.ObjectRef!.Position }.Select(Coordinates.convertVectorToCoordinates)];

        void AssertSame()
        {
            Assert.NotEqual(origin, GeoTypesExtensions.LocalSpaceOffset);
            Assert.Equal((receiver, view), (Places.DeliveryReceiverPlacePoint, seen.ObjectRef));
            Assert.All(before.Zip(Where()), x => Assert.InRange(x.First.DistanceFromPoint(x.Second), 0, 0.1f));
        }
    });

    [Fact]
    public void The_search_finds_the_nearest_of_each_species_that_cannot_be_seen() => MapGame.Run(map =>
    {
        map.Change(ResourceType.Exp, 5000);
        WaitForThings(map);
        var settings = StaticData.S.Settings;
        map.Stage.Until(() => Places.GetCreaturesForSearch(out _).Length > 0, 120);
        var found = Places.GetCreaturesForSearch(out _);
        Assert.Distinct(found.Select(x => x.Data));
        Assert.All(found, x => Assert.InRange(x.Distance, settings.MaxVisibleDistance, settings.MaxSearchDistance));
        Assert.All(found, x => Assert.NotEqual(CreatureRarityType.Common, x.Data!.Rarity));
        Assert.Equal(found.OrderBy(x => x.Distance), found);

        Places.SetCreatureForSearch(found[^1]);
        map.Stage.Seconds(3);
        Assert.Same(found[^1], Places.CurrentCreatureForSearch);
        Assert.NotEmpty(Footprints());

        // Whoever looks at the list on his way goes on looking, though he would see that creature by now.
        Jump(map, found[^1].WorldPosition + new Vector3(settings.MaxVisibleDistance - 60, 0, 0));
        Assert.Same(found[^1], Places.GetCreaturesForSearch(out _)[0]);
        Assert.NotEmpty(Footprints());
        Jump(map, found[^1].WorldPosition + new Vector3(20, 0, 0));
        map.Stage.Frames(2);
        Assert.Null(Places.CurrentCreatureForSearch);
        Assert.Empty(Footprints());

        // The window tells of the search no longer than it goes on.
        Places.SetCreatureForSearch(found[0]);
        WindowManager.S.PushWindow<SearchCreatureWindow>(new SearchCreatureWindow.WindowArgs { SearchCreatureTimerSec = 60 });
        map.Stage.Frames(3);
        Assert.False(map.IsSeen("pChoose"));
        Places.SetCreatureForSearch(null);
        map.Stage.Seconds(2);
        Assert.True(map.IsSeen("pChoose"));

        SearchCreatureFootprint[] Footprints() => [.. map.Stage.Engine.Scenes.FindAll<SearchCreatureFootprint>()];
    });

    [Fact]
    public void A_pet_follows_and_digs_up_no_more_than_it_may() => MapGame.Run(map =>
    {
        var data = StaticData.S.Pets.Values.First();
        (data.DigCoolDownSec, data.Probability, data.DigItemsLimit) = (new RangeF(2, 2), 100, 2);
        map.Avatar.CreateCharacter();
        map.Finish(Client.S.Profile.ActivatePet(data.DataId));
        map.Stage.Until(() => map.Stage.Engine.Scenes.FindAll<PetView>().Any());
        var pet = map.Stage.Engine.Scenes.FindAll<PetView>().Single();
        map.Tap(map.Avatar.CurrentPosition + new Vector3(0, 0, 60));
        while (map.Avatar.IsMoving)
        {
            map.Stage.Seconds(0.2f);
            Assert.Empty(PetViewController.DigItems);
        }

        map.Stage.Seconds(1.5f);
        Assert.InRange(Vector3.Distance(pet.Node.Position, pet.GetWorldPoint()), 0, 3.1f);

        // It leaps with the player, even while it digs.
        map.Stage.Until(() => Vector3.Distance(pet.GetTargetPos, pet.GetWorldPoint()) > 5);
        Jump(map, new Vector3(900, 0, 0));
        Assert.InRange(Vector3.Distance(pet.GetTargetPos, pet.GetWorldPoint()), 0, 1);
        map.Stage.Until(() => PetViewController.DigItems.Count == 2);
        map.Stage.Seconds(15);
        Assert.Equal(2, PetViewController.DigItems.Count);
    });

    private static void WaitForThings(MapGame map) => map.Stage.Until(() => Places.VisiblePlaces.Count() > 5 && !Places.IsUpdatingCreatures);

    private static PlacePoint Nearest<T>()
        where T : class, IMapItemView => Places.VisiblePlaces.Where(x => x.GetView<T>() != null).MinBy(x => x.DistanceFromPlayer)!;

    private static void Jump(MapGame map, Vector3 place)
    {
        map.Location.UpdateLocation(Coordinates.convertVectorToCoordinates(place), MovementType.Instant, isActualPosition: true);
        map.Stage.Frames(3);
    }
}
