using GameTests.Map;
using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace GameTests.Arena;

public class TeamEditingTests
{
    private static CollectionItemView[] Choices => [.. WindowManager.S.GetWindow<TeamEditingWindow>()!.DynamicScrollView.VisibleItems
        .OrderBy(x => x.ItemIndex).OfType<CollectionItemsRowView>().SelectMany(x => x.Items).Where(x => x.Owner.ActiveInHierarchy)];

    private static long[] Stored => ServerProfile.S.Collection.BattleTeam;

    [Fact]
    public void A_team_is_put_together_by_taps_and_stored_once_when_the_player_is_done() => MapGame.Run(map =>
    {
        long[] before = Own(map, 5);
        int applied = 0;
        Open(map, new TeamEditingWindow.WindowArgs { BattleType = BattleType.BossBattle, OnAfterApplyClick = _ => applied++ });
        var first = Choices[0].CollectionData!;
        Assert.Equal(Choices.Max(x => x.CollectionData!.BattlePower), first.BattlePower);

        // Two of the three places are taken; the free one is filled, and a fourth creature finds none.
        Tap(map, Choices[0]);
        Tap(map, Choices[1]);
        Assert.True(map.IsSeen("pError"));
        Assert.Equal([first.Data!.DataId], Choices.Where(x => x.CollectionData!.IsTeamMate).Select(x => x.CollectionData!.Data!.DataId).Except(before));
        Assert.Equal(before, Stored);

        var done = map.Find<UIButtonWithText>("btContinue");
        done.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        done.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        map.Stage.Seconds(1);
        Assert.Equal([before[0], first.Data.DataId, before[2]], Stored);
        Assert.Equal(1, applied);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    [Fact]
    public void An_empty_place_before_a_battle_leads_to_those_who_could_fill_it() => MapGame.Run(map =>
    {
        Own(map, 5);
        WindowManager.S.PushWindow<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs { BattleType = BattleType.Arena });
        map.Stage.Seconds(1);
        Tap(map, map.Find<MyTeamView>("myTeamPreview").Items.Single(x => x.CollectionData!.Info == null));
        Assert.True(WindowManager.S.IsTopWindow<TeamEditingWindow>());
    });

    /// <summary>Otherwise the one whom he is about to fight may be gone by then, and the victory worth nothing.</summary>
    [Fact]
    public void The_map_waits_while_the_player_chooses_his_team() => MapGame.Run(map =>
    {
        Own(map, 5);
        Assert.False(new SystemDataProvider().IsBattleRunning);
        Open(map, new TeamEditingWindow.WindowArgs { BattleType = BattleType.MineShaftCapture });
        Assert.True(new SystemDataProvider().IsBattleRunning);
    });

    [Fact]
    public void Whoever_the_gladiators_have_beaten_needs_a_rest() => MapGame.Run(map =>
    {
        Own(map, 5);
        long tired = ServerProfile.S.Collection.BattleTeam[0];
        ClientProfile.S.Progress.GladiatorArenaRegisterUnavailableCreature(tired);
        Open(map, new TeamEditingWindow.WindowArgs { BattleType = BattleType.GladiatorArena, WindowType = TeamEditingWindow.WindowType.GladiatorArena });
        Assert.DoesNotContain(Choices, x => x.CollectionData!.IsTeamMate && x.CollectionData.Data!.DataId == tired);
        Tap(map, Choices.First(x => x.CollectionData!.Data!.DataId == tired));
        Assert.True(map.IsSeen("pError"));
        map.Click("btAutoTeam");
        Assert.Equal(3, Choices.Count(x => x.CollectionData!.IsTeamMate));
        Assert.DoesNotContain(Choices, x => x.CollectionData!.IsTeamMate && x.IsUnavailable);
    });

    [Fact]
    public void An_opponent_is_waited_for_and_stays_when_he_was_paid_for() => MapGame.Run(map =>
    {
        Own(map, 5);
        map.Change(ResourceType.SoftCurrency, 1000);
        ConnectSlowly(map);
        WindowManager.S.PushWindow<BattlePreviewWindow>(new BattlePreviewWindow.WindowArgs { BattleType = BattleType.Arena, AllowOpponentChanging = true });
        map.Stage.Seconds(1);
        map.Click("btAutoTeam");
        string first = Meet();
        map.Click("btOpponentChanging");
        map.Stage.Seconds(3);
        string paidFor = map.Read("lbEnemyPower");
        Assert.NotEqual(first, paidFor);

        WindowManager.S.GetTopWindow<OpponentsPreviewWindow>()!.OnCloseClick();
        map.Stage.Seconds(1);
        Assert.Equal(paidFor, Meet());

        string Meet()
        {
            map.Click("btContinue");
            map.Stage.Seconds(3);
            Assert.True(WindowManager.S.IsTopWindow<OpponentsPreviewWindow>());
            return map.Read("lbEnemyPower");
        }
    });

    [Fact]
    public void Who_has_left_the_arena_is_not_called_back_by_an_opponent() => MapGame.Run(map =>
    {
        Own(map, 5);
        ConnectSlowly(map);
        TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Arena);
        map.Stage.Seconds(1);
        WindowManager.S.GetTopWindow<ArenaWindow>()!.OnArenaBattleModeClick(BattleArenaModeType.Arena);
        map.Stage.Seconds(0.7f);
        WindowManager.S.OnBackButtonPressed();
        map.Stage.Seconds(4);
        Assert.True(WindowManager.S.IsTopWindow<MainWindow>());
    });

    /// <summary>Nobody is there, and that is known after a second.</summary>
    private static void ConnectSlowly(MapGame map) => map.Lobby.Connect(async request =>
    {
        await MainThread.Current.Delay(TimeSpan.FromSeconds(1));
        return request is ArenaMatchmakingDataReq ? [new ArenaMatchmakingDataRes()] : [];
    });

    /// <summary>Gives the player some species; all but the middle place of his team are taken by the weakest.</summary>
    private static long[] Own(MapGame map, int count)
    {
        long[] species = [.. StaticData.S.Creatures.Values.Where(x => x.AvailableToPlayer).OrderByDescending(x => x.Rarity).Select(x => x.DataId).Take(count)];
        foreach (long one in species)
            map.Finish(Client.S.SendGlobalCheatAsync("change-creatures", $"{one},1", OperationType.Background));
        map.Stage.Seconds(1);
        long[] team = [species[^1], 0, species[^2]];
        map.Finish(Client.S.Profile.ApplyTeamByBattleTypeAsync(BattleTeamType.Arena, team));
        return team;
    }

    private static void Open(MapGame map, TeamEditingWindow.WindowArgs args)
    {
        WindowManager.S.PushWindow<TeamEditingWindow>(args);
        map.Stage.Seconds(1);
    }

    private static void Tap(MapGame map, CollectionItemView cell)
    {
        cell.OnPointer(PointerEventKind.Click, new PointerData(PointerData.Mouse));
        map.Stage.Frames(2);
    }
}
