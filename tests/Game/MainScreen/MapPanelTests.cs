using GameTests.App;
using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.MainScreen;

public class MapPanelTests
{
    private static MainWindow Window => WindowManager.S.GetWindow<MainWindow>()!;

    [Fact]
    public void A_chest_is_opened_once_shows_what_was_in_it_and_lets_the_player_go() => MapGame.Run(map =>
    {
        Visit<MapChestInfo>(map);
        int before = ClientProfile.S.Progress.NumChestsOpened;
        var panel = Panel<MapChestInfoPanel>();
        panel.OnOpenClick();
        panel.OnOpenClick();
        WindowManager.S.OnBackButtonPressed();
        Assert.NotNull(MapPlaceManager.S.SelectedPlace);
        map.Stage.Until(() => WindowManager.S.GetTopWindow<GainRewardWindow>() is { IsVisible: true });
        map.Stage.Seconds(1);
        map.Click("btConfirm");
        map.Stage.Until(() => MapPlaceManager.S.SelectedPlace == null);
        map.Stage.Seconds(1);
        Assert.Equal(before + 1, ClientProfile.S.Progress.NumChestsOpened);
        Assert.False(map.IsSeen("pInfoPanelRoot"));
        Assert.True(map.IsSeen("btMap"));

        // Until there is another one, it says how long that takes.
        Visit<MapChestInfo>(map, x => x.IsOpened);
        Assert.False(map.IsSeen("pOpen"));
        Assert.Matches(@"\d", map.Read("lbTimer"));
    });

    [Fact]
    public void That_the_streets_are_made_up_is_said_when_nothing_hides_the_map() => TestGame.Run(game =>
    {
        using var started = new StartedGame(game);
        MapSource.Name.Value = "http://127.0.0.1:1";
        started.GoToMap();
        var window = WindowManager.S.PushWindow<PlaceWindow>();
        started.Stage.Until(() => Map3D.S is { HasTileDownloadingFailed: true });
        started.Stage.Seconds(StaticData.S.Settings.HUDNoInternetConnectionBannerAutoHideTimeInSeconds + 1);
        window.OnCloseClick();
        started.Stage.Until(() => WindowManager.S.IsTopWindow<MainWindow>());
        started.Stage.Seconds(1);
        Assert.True(started.Find<Control>("pMapLoading").Owner.ActiveInHierarchy);
    });

    [Fact]
    public void An_item_that_has_just_been_used_up_is_explained_and_not_offered_once_more() => MapGame.Run(map =>
    {
        Assert.Equal(0, ClientProfile.S.GetResource(ResourceType.VIP));
        StateManager.S.ConsumeItemAsync(ResourceType.VIP, isConsumableItemController: true).RunInParrallel(configureAwait: true);
        map.Stage.Until(() => DialogOverlay.S.IsDialogVisible);
        map.Stage.Seconds(1);
        Assert.True(map.IsSeen("BtnBlue"));
        Assert.False(map.IsSeen("BtnOrange"));
    });

    [Fact]
    public void A_look_into_the_shop_while_the_lid_moves_costs_nothing() => MapGame.Run(map =>
    {
        Visit<MapChestInfo>(map);
        Panel<MapChestInfoPanel>().OnOpenClick();
        map.Stage.Frames(3);
        TopPanelOverlay.S.SwitchToShop(ShopCategoryType.SoftCurrency);
        map.Stage.Until(() => WindowManager.S.GetTopWindow<GainRewardWindow>() is { IsVisible: true });
    });

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void Whoever_is_a_metre_too_far_away_can_only_look(int metresTooFar, bool isInReach) => MapGame.Run(map =>
    {
        var place = Find<MapCreatureInfo>(_ => true);
        int reach = (int)(Client.S.Profile.CalcCatchingDistance() + StaticData.S.Settings.CreatureAndChestInteractionRadius);
        MapPlaceManager.S.ShowPlace(place);
        Window.ShowMapInfoPanel(place, reach + metresTooFar);
        map.Stage.Frames(2);
        Assert.Equal((isInReach, !isInReach), (map.IsSeen("btCatch"), map.IsSeen("pTooFar")));
    });

    [Fact]
    public void Whoever_looks_at_a_creature_has_gone_nowhere() => MapGame.Run(map =>
    {
        var creature = Visit<MapCreatureInfo>(map).WorldPos;
        Assert.Equal(12, Vector3.Distance(map.Location.ActualPosition!.convertCoordinateToVector(0), creature), 0.1f);
        Assert.InRange(Vector3.Distance(map.Avatar.CharacterRef.Position, creature), 1, 9);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Equal(map.Avatar.CurrentPosition, map.Avatar.CharacterRef.Position);
    });

    [Fact]
    public void The_back_key_closes_a_panel_unless_a_creature_is_being_caught() => MapGame.Run(map =>
    {
        Visit<MapCreatureInfo>(map);
        Assert.False(map.IsSeen("btMap"));
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.False(map.IsSeen("pInfoPanelRoot"));
        Assert.True(map.IsSeen("btMap"));

        var species = StaticData.S.Creatures[Visit<MapCreatureInfo>(map).Info!.DataRef];
        ClientProfile.S.Collection.Creatures = [new CollectedCreatureInfo { DataRef = species.DataId, CaughtByHandCount = species.AutoCatchingAmount.Sum() }];
        map.Click("BtnBlue");
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Frames(10);
        Assert.True(map.IsSeen("pInfoPanelRoot"));
        map.Stage.Until(() => MapPlaceManager.S.SelectedPlace == null);
    });

    [Theory]
    [InlineData(PointOfInterestLogicalType.Chest, 2002)]
    [InlineData(PointOfInterestLogicalType.CreatureCapture, 3)]
    public void A_real_place_opens_from_a_level_on_and_rests_afterwards(PointOfInterestLogicalType holds, long entity) => MapGame.Run(map =>
    {
        var info = (MapPointOfInterestInfo)Find<MapPointOfInterestInfo>(_ => true).Info!;
        var data = StaticData.S.GetPOIData(info.Type, allowUnusedTypeProcessing: true)!;
        (data.LogicalType, data.EntityId, data.SpawnLevels) = (holds, entity, new Range(50, 60));
        Visit<MapPointOfInterestInfo>(map, x => x.Id == info.Id);
        Assert.Equal((true, false, false), State());

        var panel = Panel<MapPointOfInterestInfoPanel>();
        data.SpawnLevels = default;
        panel.UpdateView();
        map.Stage.Frames(2);
        Assert.Equal((false, true, false), State());
        panel.OnInteractClick();
        panel.OnInteractClick();
        if (holds == PointOfInterestLogicalType.CreatureCapture)
        {
            WaitForCatch(map, CatchType.PointOfInterestCapture);
            return;
        }

        map.Stage.Until(() => WindowManager.S.GetTopWindow<GainRewardWindow>() is { IsVisible: true });
        map.Stage.Seconds(1);
        map.Click("btConfirm");
        map.Stage.Until(() =>
        {
            panel.OnInteractClick();
            return MapPlaceManager.S.SelectedPlace == null;
        });
        map.Stage.Seconds(1);
        Visit<MapPointOfInterestInfo>(map, x => x.Id == info.Id);
        Assert.Equal((false, false, true), State());

        (bool IsLocked, bool IsOpen, bool IsResting) State() => (map.IsSeen("pLocked"), map.IsSeen("pInteract"), map.IsSeen("pCooldown"));
    });

    [Fact]
    public void A_haunted_creature_is_met_with_an_amulet_only() => MapGame.Run(map =>
    {
        ClientProfile.S.Progress.Level = 30;
        var info = (MapCreatureInfo)Find<MapCreatureInfo>(_ => true).Info!;
        info.Mode = MapCreatureMode.Exorcism;
        Visit<MapCreatureInfo>(map, x => x.Id == info.Id);
        Assert.Equal((true, false), (map.IsSeen("pExorcism"), map.IsSeen("btCatch")));
        var panel = Panel<MapCreatureInfoPanel>();
        panel.OnCatchClick();
        map.Stage.Seconds(1);
        Assert.True(DialogOverlay.S.IsDialogVisible);
        DialogOverlay.S.CancelDialog();
        map.Stage.Seconds(1);

        map.Change(ResourceType.ExorcismAmulet, 1);
        panel.OnCatchClick();
        WaitForCatch(map, CatchType.Exorcism);
        Assert.Equal(0, ServerProfile.S.GetResource(ResourceType.ExorcismAmulet));
    });

    [Fact]
    public void The_player_and_the_one_whom_he_frees_stand_on_both_sides_of_the_creature() => MapGame.Run(map =>
    {
        ((MapCreatureInfo)Find<MapCreatureInfo>(_ => true).Info!).Mode = MapCreatureMode.RescuedCharacter;
        var creature = Visit<MapCreatureInfo>(map, x => x.Mode == MapCreatureMode.RescuedCharacter).GetView<CreatureMapView>()!;
        map.Stage.Seconds(3);
        var captive = creature.GetComponentInParent<PlaceView>()!.AddObjectRef;
        Assert.InRange(Vector3.Distance(captive.Position, CharacterViewController.S!.CharacterRef.Position), 2, 20);
    });

    [Theory]
    [InlineData(MapCreatureMode.Default, CatchType.Default)]
    [InlineData(MapCreatureMode.RescuedCharacter, CatchType.RescuedCharacter)]
    public void The_time_of_an_amulet_is_promised_where_it_is_used(MapCreatureMode mode, CatchType type) => MapGame.Run(map =>
    {
        map.Change(ResourceType.AmuletOfTime, 1);
        map.Finish(Client.S.Profile.UseConsumableItemAsync(ResourceType.AmuletOfTime));
        var uses = ServerProfile.S.Items.ActiveItems.Single().ActivationsBased!;
        int before = uses.RemainingActivationsCount;
        ((MapCreatureInfo)Find<MapCreatureInfo>(_ => true).Info!).Mode = mode;
        Visit<MapCreatureInfo>(map, x => x.Mode == mode);
        bool isPromised = map.Read("lbTimer").Contains("+6", StringComparison.Ordinal);
        Panel<MapCreatureInfoPanel>().OnCatchClick();
        WaitForCatch(map, type);
        Assert.Equal(isPromised, uses.RemainingActivationsCount < before);
    });

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1280, 800)]
    public void The_picture_cuts_off_nobody_who_stands_beside_wings(int width, int height) => MapGame.Run(map =>
    {
        const float HalfHead = 2;
        map.Stage.Engine.Screen.Resize(width, height, 160);
        Find<MapCreatureInfo>(_ => true).GetView<CreatureMapView>()!.Parameters!.View.mapCover = MapCover.Behind;
        Visit<MapCreatureInfo>(map);
        map.Stage.Seconds(3);
        var camera = map.Rig.MainCamera;
        foreach (float side in new[] { -HalfHead, HalfHead })
            Assert.InRange(camera.WorldToViewport(map.Avatar.CharacterRef.Position + camera.Node.Right * side).X, 0, 1);
    });

    [Fact]
    public void Items_stand_at_the_edge_with_their_number_or_their_time() => MapGame.Run(map =>
    {
        Assert.False(map.IsSeen("pReadyToUseMode"));
        var compass = new ResourceType("Compass_L1");
        map.Change(compass, 3);
        map.Stage.Seconds(1);
        Assert.Equal(("x3", false), (map.Read("lbCount"), map.IsSeen("pUsingMode")));
        map.Finish(Client.S.Profile.UseConsumableItemAsync(compass));
        map.Stage.Seconds(1);
        Assert.Equal((true, false), (map.IsSeen("pUsingMode"), map.IsSeen("pReadyToUseMode")));
        ClientProfile.S.Items.ActiveItems.Single().EndActionTimeUTC = GameplayTime.UtcTicks + TimeSpan.TicksPerSecond;
        map.Stage.Seconds(3);
        Assert.Equal("x2", map.Read("lbCount"));
    });

    [Fact]
    public void A_mine_tells_what_is_ready_and_what_is_still_to_come() => MapGame.Run(map =>
    {
        var data = new MineShaftData
        {
            MiningTimeDurationHours = 10,
            MiningPeriodHours = 3,
            Rewards = new RewardDataList([new RewardData { Type = RewardType.SoftCurrency, Count = new Range(5, 9) }]),
        };
        long now = GameplayTime.UtcTicks;
        ((ServerMap)Server.S.Map).CapturedMineShafts.Add(new MapCapturedMineShaftState("mine", 0, MapLayerType.Ground)
        {
            State = MineShaftStates.Active,
            ExpirationTimeUtc = now + TimeSpan.FromHours(2.5).Ticks,
            NextMiningPeriodUtc = now - TimeSpan.FromHours(4.5).Ticks,
        });
        var panel = Panel<MapMineShaftInfoPanel>();
        foreach (var other in Window.Owner.GetComponentsInChildren<MapInfoPanel>(includeInactive: true))
            other.Owner.SetActive(other == panel);
        ((SlidingPanel)panel.Node.Parent!.Owner.Components.First(x => x is SlidingPanel)).IsShown = true;
        panel.Show(new MapMineShaftInfo { State = MineShaftStates.Active, GeneratedMineShaftUID = "mine" }, data, 0);
        map.Stage.Frames(2);

        // Two periods have passed since the last visit, and the next one ends in an hour and a half.
        Assert.Equal(("10", "5"), (map.Read("lbActvieStateAvailableResourcesAmount"), map.Read("lbActvieStateRemainingResourcesAmount")));
        Assert.StartsWith("01", map.Read("lbActiveStateNextMiningPeriodValue"));
        Assert.StartsWith("02", map.Read("lbActiveStateDurationValue"));
        panel.OnBeforeClose();
    });

    private static void WaitForCatch(MapGame map, CatchType type)
    {
        map.Stage.Until(() => StateManager.S.State == GameState.Catch && !StateManager.IsSwitchingState);
        Assert.Equal(type, CatchManager.S.Desc!.cType);
    }

    private static T Panel<T>()
        where T : MapInfoPanel => Window.Owner.GetComponentInChildren<T>(includeInactive: true)!;

    private static PlacePoint Find<T>(Predicate<T> wanted)
        where T : MapItemInfo => MapPlaceManager.S.VisiblePlaces.Where(x => x.Info is T info && wanted(info)).MinBy(x => x.DistanceFromPlayer)!;

    /// <summary>Goes to the nearest thing of a kind and taps on it.</summary>
    private static PlacePoint Visit<T>(MapGame map, Predicate<T>? wanted = null)
        where T : MapItemInfo
    {
        var place = Find(wanted ?? (_ => true));
        var beside = Coordinates.convertVectorToCoordinates(place.WorldPos - new Vector3(0, 0, 12));
        map.Location.UpdateLocation(beside, MovementType.Instant, isActualPosition: true);
        map.Stage.Seconds(1);
        place = Find(wanted ?? (_ => true));
        MapPlaceManager.S.PlaceOnClick(place);
        map.Stage.Seconds(1);
        return place;
    }
}
