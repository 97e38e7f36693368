using GameTests.Map;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.MapUI;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.MainScreen;

public class TopPanelTests
{
    private static ClientProfile Player => ClientProfile.S;

    /// <summary>It shows which button leads to what it presents, for as long as it is there.</summary>
    [Fact]
    public void Whoever_closes_a_banner_is_on_the_map_as_before() => MapGame.Run(map =>
    {
        WindowManager.S.PushWindow<BannerWindow>(new BannerWindow.WindowArgs { Type = BannerWindow.BannerType.Collection });
        map.Stage.Seconds(1);
        Assert.Equal("btCreatures", FindLit());
        map.Click("btClose");
        map.Stage.Seconds(1);
        Assert.Equal("btMap", FindLit());

        static string FindLit() => TopPanelOverlay.S.Owner.GetComponentsInChildren<UIButtonTab>(includeInactive: true)
            .Single(x => !x.RectTM.Owner.ActiveSelf).Owner.Name;
    });

    [Fact]
    public void Features_open_with_levels_and_teams() => MapGame.Run(_ =>
    {
        long[] species = [.. StaticData.S.Creatures.Keys.Take(3)];
        Own(species);
        At(3, layers: false, incubation: false, duel: false);
        At(4, layers: true, incubation: false, duel: false);
        At(5, layers: true, incubation: true, duel: false);
        At(6, layers: true, incubation: true, duel: true);
        Assert.True(TopPanelOverlay.IsArenaAvailable());

        Player.Collection.BattleTeam = [species[0], species[1], 0];
        Assert.False(TopPanelOverlay.IsDuelAvailable());
        Own([species[0], species[1], 987654]);
        Assert.False(TopPanelOverlay.IsArenaAvailable());

        static void At(int level, bool layers, bool incubation, bool duel)
        {
            Player.Progress.Level = level;
            Assert.Equal(
                (layers, incubation, duel),
                (TopPanelOverlay.IsMapLayersAvailable(), TopPanelOverlay.IsPlayerLevelAvailableForIncubation(), TopPanelOverlay.IsDuelAvailable()));
        }

        static void Own(long[] ids)
        {
            Player.Collection.Creatures = Array.ConvertAll(ids, x => new CollectedCreatureInfo { DataRef = x, CollectionState = CreatureCollectionState.Collected });
            Player.Collection.BattleTeam = ids;
        }
    });

    [Fact]
    public void A_closed_screen_explains_itself_and_changes_nothing() => MapGame.Run(map =>
    {
        var panel = TopPanelOverlay.S;
        int changes = 0;
        panel.OnModeChanged += _ => changes++;
        Player.Tutorial.TutorialStep = TutorialStep.StepStarted;
        Refused(MainWindowModeType.Shop, LocKeys.willBeAvailableAfterTut);
        Assert.True(panel.SwitchToWindowMode(MainWindowModeType.Map));

        Player.Tutorial.TutorialStep = TutorialStep.Completed;
        Refused(MainWindowModeType.ArenaGladiatorBattle, LocKeys.warningArenaLocked);
        Player.Base.CharacterDataRef = null;
        Assert.False(panel.SwitchToWindowMode(MainWindowModeType.Map));
        Assert.Equal(1, changes);

        void Refused(MainWindowModeType mode, LocKey reason)
        {
            TooltipOverlay.S?.HideTooltips();
            Assert.False(panel.SwitchToWindowMode(mode));
            map.Stage.Frames(2);
            Assert.StartsWith(Localizer.Get(reason)[..8], map.Read("lbTooltipInfo"));
            Assert.Equal(MainWindowModeType.Map, panel.WindowMode);
            Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
        }
    });

    [Fact]
    public void The_back_key_closes_the_choice_between_the_worlds() => MapGame.Run(map =>
    {
        Player.Progress.Level = 4;
        TopPanelOverlay.S.ShowMapSelect();
        map.Stage.Seconds(1);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Until(static () => !TopPanelOverlay.S.MapSelectVisible);
    });

    [Fact]
    public void Two_presses_on_a_world_are_one_journey() => MapGame.Run(map =>
    {
        Player.Progress.Level = 4;
        TopPanelOverlay.S.ShowMapSelect();
        map.Stage.Seconds(1);
        var world = map.Stage.Engine.Scenes.FindAll<MapLayerButton>().Single();
        world.DoClick();
        map.Stage.Frames(2);
        world.DoClick();
        map.Stage.Until(static () => !StateManager.IsSwitchingState && MapLocationController.S is { MapLayer: MapLayerType.StoneWorld });
    });

    [Fact]
    public void Gains_count_up_while_events_wait_and_losses_are_there_at_once() => MapGame.Run(map =>
    {
        int before = Player.GetResource(ResourceType.SoftCurrency);
        map.Change(ResourceType.SoftCurrency, 1000);
        Assert.True(TopPanelOverlay.S.IsEventBlocked);
        Assert.NotEqual(Written(before + 1000), map.Read("lbSoftCurrencyCount"));
        map.Stage.Until(() => !TopPanelOverlay.S.IsEventBlocked);
        Assert.Equal(Written(before + 1000), map.Read("lbSoftCurrencyCount"));

        int max = StaticData.S.Resources[ResourceType.StoneEnergy].MaxAmount;
        map.Change(ResourceType.StoneEnergy, 12 - Player.GetResource(ResourceType.StoneEnergy));
        Assert.Equal($"12/{max}", System.Text.RegularExpressions.Regex.Replace(map.Read("lbEnergyCount"), "<.*?>", ""));

        static string Written(int amount) => OrvikClient.Platform.FormatUtils.FormatCurrency(amount);
    });
}
