using GameTests.Map;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Collection;

public class CollectionTests
{
    private static CreaturesCollectionWindow Window => WindowManager.S.GetWindow<CreaturesCollectionWindow>()!;

    private static IEnumerable<IListViewModel> Rows => Enumerable.Range(0, Window.TotalCount).Select(Window.GetItemData);

    [Fact]
    public void Unknown_species_are_listed_by_the_levels_at_which_they_come() => MapGame.Run(map =>
    {
        ClientProfile.S.Collection.Creatures = [];
        ClientProfile.S.Progress.Level = 7;
        Open(map);
        Assert.Equal($"0/{StaticData.S.Creatures.Values.Count(x => x.AvailableToPlayer)}", Assert.IsType<HeaderViewModel>(Rows.First()).Title);
        Assert.Equal(
            [Localizer.Get(LocKeys.collectionWindowCategoryUnknown), .. new[] { 11, 16 }.Select(x => Localizer.Get(LocKeys.collectionWindowCategoryNeedLevel, LocTag.Level.To(x)))],
            Rows.OfType<HeaderSeparatorViewModel>().Select(x => x.Title));
        var sizes = Rows.OfType<CollectionItemsRowViewModel>().Select(x => x.Items.Count).ToArray();
        Assert.Equal(StaticData.S.Creatures.Values.Count(x => x.AvailableToPlayer), sizes.Sum());
        Assert.All(sizes, x => Assert.InRange(x, 1, 4));
        Assert.All(Rows.TakeWhile(x => x is not HeaderSeparatorViewModel { Title: var title } || !title.Contains("11", StringComparison.Ordinal)).OfType<CollectionItemsRowViewModel>().SelectMany(x => x.Items), x => Assert.InRange(x.Data!.NeedLevel, 1, 10));
    });

    [Theory]
    [InlineData(1080, 1920, 4)]
    [InlineData(1600, 1000, 6)]
    [InlineData(1920, 1080, 7)]
    public void A_broad_list_shows_more_in_a_row_and_each_species_once(int width, int height, int columns) => MapGame.Run(map =>
    {
        Open(map);
        map.Stage.Engine.Screen.Resize(width, height, 160);
        map.Stage.Seconds(1);
        var rows = Rows.OfType<CollectionItemsRowViewModel>().ToArray();
        Assert.Equal(columns, rows.Max(x => x.Items.Count));
        Assert.Equal(StaticData.S.Creatures.Values.Count(x => x.AvailableToPlayer), rows.SelectMany(x => x.Items).Select(x => x.Data).Distinct().Count());
    });

    [Fact]
    public void Of_a_creature_that_was_only_seen_there_is_little_to_tell() => MapGame.Run(map =>
    {
        var species = StaticData.S.Creatures.Values.First();
        var seen = new CollectedCreatureInfo { DataRef = species.DataId, Level = 1, CollectionState = CreatureCollectionState.NotCollected };
        WindowManager.S.PushWindow<CreatureInfoWindow>(new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, seen) });
        map.Stage.Seconds(1);
        Assert.True(map.IsSeen("lbTamingInfoDescription"));
        Assert.All(["statsBlock", "btUpgrade", "btStarRating", "btExchange", "btAbilities", "pLevel", "lbNoUpgrade"], x => Assert.False(map.IsSeen(x), x));
    });

    /// <summary>It may come while the player reads about it.</summary>
    [Fact]
    public void The_page_of_a_creature_that_joins_the_player_is_complete_at_once() => MapGame.Run(map =>
    {
        var species = StaticData.S.Creatures.Values.First(x => ClientProfile.S.Collection.GetCreature(x.DataId) == null);
        WindowManager.S.PushWindow<CreatureInfoWindow>(new CreatureInfoWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, isUpgradesEnabled: true) });
        map.Stage.Seconds(1);
        Assert.False(map.IsSeen("btAbilities"));
        _ = Client.S.SendGlobalCheatAsync("change-creatures", $"{species.DataId},1", OperationType.Background);
        map.Stage.Seconds(1);
        Assert.All(["btAbilities", "btStarRating", "btExchange", "btPhoto", "statsBlock"], x => Assert.True(map.IsSeen(x), x));
    });

    [Fact]
    public void A_creature_grows_by_a_press_and_a_refusal_stops_nothing() => MapGame.Run(map =>
    {
        var (window, entry) = OpenFirst(map);
        Assert.Equal("1", map.Read("lbLevel"));
        window.OnUpgradeButtonClick();
        map.Stage.Until(() => map.Read("lbLevel") == "2");

        ServerProfile.S.Collection.GetCreature(entry.Data!.DataId)!.Count = 0;
        window.OnUpgradeButtonClick();
        map.Stage.Seconds(1);
        map.Log.ExpectError("Cannot upgrade creature");
        Assert.False(window.IsEventBlocked);
        map.Change(ResourceType.SoftCurrency, 7);
        Assert.True(map.IsSeen("btUpgrade"));

        // The list finds its place again.
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(1);
        Assert.Same(Window, WindowManager.S.GetTopWindow<BaseWindow>());
        Assert.Equal(2, Rows.OfType<CollectionItemsRowViewModel>().SelectMany(x => x.Items).First(x => x.Data == entry.Data).Level);
        WindowManager.S.OnBackButtonPressed();
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    [Fact]
    public void Impatient_presses_use_the_last_creature_and_light_a_star_once() => MapGame.Run(map =>
    {
        StaticData.S.Settings.CreaturesStarRatingIncreaseMinPlayerLevel = 1;
        StaticData.S.Settings.CreaturesExchangeMinPlayerLevel = 1;
        TutorialHintType.CreatureInfoTame.MakeCompleted();
        var (window, entry) = OpenFirst(map);
        var creature = ServerProfile.S.Collection.GetCreature(entry.Data!.DataId)!;
        PressOften("btUpgrade", enough: creature.CalcNextLevelCount(StaticData.S, entry.Data));
        Assert.Equal((2, 0), (creature.Level, creature.Count));
        window.SetExchangePage();
        PressOften("btExchangeForItems", enough: 1);
        Assert.Equal(0, creature.Count);

        var presets = StaticData.S.CreatureStarRatingPresetsSettings.PresetsMap[entry.Data.StarRatingPresetId];
        presets.GetStarRatingSettings(2)!.RequiredItems.ForEach(x => map.Change(x.Type, 10 * x.Amount));
        window.SetStarRatingPage();
        PressOften("btIncreaseStarRating", enough: 1);
        Assert.Equal(1, creature.Stars);

        void PressOften(string name, int enough)
        {
            creature.Count = enough - 1;
            map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", $"{creature.DataRef},1", OperationType.Background));
            map.Stage.Seconds(1);
            for (int i = 0; i < 10; i++)
            {
                var button = map.Find<Control>(name).Owner.GetComponentInChildren<Button>()!.Owner;
                map.Stage.Engine.Interface.Pointer.Send(button, PointerEventKind.Click, new PointerData(PointerData.Mouse));
                map.Stage.Frames(2);
            }

            map.Stage.Seconds(5);
        }
    });

    [Fact]
    public void An_ability_and_a_star_are_paid_for_or_not_to_be_had() => MapGame.Run(map =>
    {
        StaticData.S.Settings.CreaturesStarRatingIncreaseMinPlayerLevel = 1;
        var (window, entry) = OpenFirst(map);
        var creature = ServerProfile.S.Collection.GetCreature(entry.Data!.DataId)!;
        window.OnUpgradeButtonClick();
        map.Stage.Until(() => map.Read("lbLevel") == "2");
        window.SetAbilitiesPage();
        Assert.True(map.IsSeen("pUpgrade"));
        window.ShowAbilityUpgradeWindow(new PlayerCreatureInfoModel(entry.Data, isUpgradesEnabled: true), CreatureAbilityType.Additional);
        var page = map.Stage.Engine.Scenes.FindAll<CreatureUpgradeAbilityWindow>().Single(x => x.Owner.ActiveInHierarchy);
        var price = entry.Data.AdditionalAbility!.UpgradePrices!.ItemsList[0].Resources.Where(x => x.Type != ResourceType.SoftCurrency).ToArray();
        Assert.Equal(1, AbilityAfterPress());
        price.ForEach(x => map.Change(x.Type, x.Amount + 1));
        map.Stage.Seconds(1);
        Assert.Equal(2, AbilityAfterPress());
        Assert.All(price, x => Assert.Equal(1, ServerProfile.S.GetResource(x.Type)));

        window.SetStarRatingPage();
        map.Stage.Frames(2);
        Assert.False(map.IsSeen("btIncreaseStarRating"));
        var stones = Client.S.Profile.GetCreatureNextStarRatingPreset(creature.DataRef)!.RequiredItems;
        stones.ForEach(x => map.Change(x.Type, x.Amount + 2 - ServerProfile.S.GetResource(x.Type)));
        map.Stage.Seconds(1);
        Assert.True(map.IsSeen("btIncreaseStarRating"));
        window.OnStarRatingIncreaseClick();
        map.Stage.Seconds(0.2f);
        Assert.True(map.Find<StarsView>("pStars").PlaceOf(1).Children[0].Owner.ActiveInHierarchy);
        map.Stage.Seconds(1);
        Assert.Equal(1, creature.Stars);
        Assert.All(stones, x => Assert.Equal(2, ServerProfile.S.GetResource(x.Type)));

        int AbilityAfterPress()
        {
            page.OnUpgradeClick();
            map.Stage.Seconds(1);
            return Math.Max(1, creature.GetAbilityLevel(CreatureAbilityType.Additional));
        }
    });

    /// <summary>A player of level 4 with many of each creature looks at the first of them.</summary>
    private static (CreatureInfoWindow Window, CollectionCreatureViewModel Entry) OpenFirst(MapGame map)
    {
        map.Finish(Client.S.SendGlobalCheatAsync("change-resources", $"Exp,{StaticData.S.GetLevel(4)!.NeedExpTotal}", OperationType.Background));
        map.Change(ResourceType.SoftCurrency, 10_000);
        map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", "0,30", OperationType.Background));
        map.Stage.Until(() =>
        {
            if (!WindowManager.S.IsTopWindow<MainWindow>())
                WindowManager.S.OnBackButtonPressed();
            return ClientProfile.S.Progress.Level >= 4 && ClientProfile.S.Collection.Creatures.Length > 1 && WindowManager.S.IsTopWindow<MainWindow>();
        });
        Open(map);
        var entry = Rows.OfType<CollectionItemsRowViewModel>().First().Items[0];
        Window.ShowInfoWindow(entry);
        map.Stage.Seconds(1);
        return (WindowManager.S.GetTopWindow<CreatureInfoWindow>()!, entry);
    }

    private static void Open(MapGame map)
    {
        Assert.True(TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Creatures));
        map.Stage.Seconds(1);
    }
}
