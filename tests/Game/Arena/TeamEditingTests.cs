using GameTests.Map;
using OrvikClient.Arena;
using OrvikClient.Collection;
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
