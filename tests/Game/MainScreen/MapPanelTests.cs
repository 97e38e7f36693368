using GameTests.Map;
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
