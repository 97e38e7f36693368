using GameTests.App;
using OrvikClient.App;
using OrvikClient.Battle;
using OrvikClient.Figures;
using OrvikClient.Fx;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;
using static OrvikClient.Battle.BattleManager;

namespace GameTests.Battle;

public class BattleSceneTests
{
    private static readonly BattleType[] Kinds =
    [
        BattleType.Arena, BattleType.Mission, BattleType.Amulet, BattleType.BossBattle, BattleType.GladiatorArena, BattleType.EnemyAssault,
        BattleType.MineShaftCapture, BattleType.ChaosDungeon,
    ];

    public enum End
    {
        Won,
        Lost,

        /// <summary>While the teams arrive.</summary>
        LeftEarly,

        /// <summary>The player was asked whether to leave and says so when it is too late.</summary>
        AnsweredLate,
    }

    /// <summary>However a battle ends, it counts once, the player sees how, and the map comes back.</summary>
    [Theory]
    [InlineData(End.Won)]
    [InlineData(End.Lost)]
    [InlineData(End.LeftEarly)]
    [InlineData(End.AnsweredLate)]
    public void There_is_one_outcome(End end) => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        foreach (var kind in Kinds)
        {
            int before = CountReports(game);
            player.Begin(kind);
            if (end == End.LeftEarly)
            {
                BattleGame.Battle.EscapeFromBattle();
            }
            else
            {
                player.WaitFor(StepType.Battle);
                player.Stage.Seconds(0.5f);
                if (end == End.AnsweredLate)
                    player.Click("btExit");
                if (end == End.Lost)
                    BattleGame.Battle.Cheat_Lose();
                else
                    BattleGame.Battle.Cheat_Win();
                player.Stage.Until(static () => BattleGame.Battle.IsDecided);
                player.Stage.Seconds(1);
                Assert.False(DialogOverlay.S.IsDialogVisible);
                BattleGame.Battle.EscapeFromBattle();
            }

            bool isWon = end is End.Won or End.AnsweredLate, isForgotten = end == End.LeftEarly && kind is BattleType.Mission or BattleType.BossBattle;
            Assert.Equal(isWon ? StepType.Win : StepType.Failed, BattleGame.Battle.CurrentStep);
            Assert.Equal((kind, isForgotten ? null : WindowOf(kind, isWon)), (kind, player.ReturnToMap()));
            Assert.Equal((kind, isForgotten ? 0 : 1), (kind, CountReports(game) - before));
            Assert.Null(ClientSettings.ActiveBattle.Value);
        }
    });

    [Fact]
    public void A_result_that_cannot_be_shown_keeps_nobody_from_the_map() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        var resources = player.Stage.Engine.Resources;
        player.Stage.Until(() => game.Log.Lines.Any(static x => x.Contains("windows are ready")));
        player.Begin(BattleType.Arena);
        resources.Add("Windows/BattleLoseWindow", new TemplateReader(resources).Read("<Box/>", "a window without its class"));
        BattleGame.Battle.EscapeFromBattle();
        Assert.Null(player.ReturnToMap());
        game.Log.ExpectError("BattleLoseWindow: required component not found");
        game.Log.ExpectError("NullReferenceException");
    });

    [Fact]
    public void A_battle_whose_end_fails_counts_all_the_same() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        player.Begin(BattleType.Arena);
        BattleGame.Battle.Model.AllPets.Add(null!);
        BattleGame.Battle.EscapeFromBattle();
        Assert.Null(player.ReturnToMap());
        game.Log.ExpectError("NullReferenceException");
        Assert.Equal(1, CountReports(game));
    });

    /// <summary>Who has few points can't lose more than these, and isn't told so.</summary>
    [Fact]
    public void A_lost_challenge_tells_what_it_has_cost() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        var gift = Client.S.SendGlobalCheatAsync("change-resources", "DuelistPoints,3", OperationType.Background);
        player.Stage.Until(() => gift.IsCompleted && ClientProfile.S.GetResource(ResourceType.DuelistPoints) == 3);
        player.Begin(BattleType.EnemyAssault);
        BattleGame.Battle.EscapeFromBattle();
        player.Stage.Until(static () => WindowManager.S.GetTopWindow<BattleLoseWindow>() != null);
        player.Stage.Seconds(1);
        Assert.Equal("-3", player.Stage.Engine.Scenes.FindAll<Text>().Single(static x => x.Owner is { Name: "lbRatingValue", ActiveInHierarchy: true }).Value);
    });

    /// <summary>The game is closed in the middle of a battle, or while its result waits for an answer: the next start settles it, and once.</summary>
    [Theory]
    [InlineData(BattleType.Arena, null, nameof(BattleLoseWindow), false)]
    [InlineData(BattleType.GladiatorArena, null, nameof(GladiatorArenaBattleLoseWindow), false)]
    [InlineData(BattleType.GladiatorArena, false, null, false)]
    [InlineData(BattleType.GladiatorArena, true, nameof(GladiatorArenaRewardWindow), true)]
    public void What_was_interrupted_counts_once(BattleType kind, bool? isDecidedAsWon, string? window, bool isPaid) => TestGame.Run(game =>
    {
        string folder = Directory.CreateTempSubdirectory("battle-").FullName;
        try
        {
            using (var player = new BattleGame(game, folder))
            {
                Client.S.Profile.DebugChangeConsecutiveVictoriesCount(BattleType.GladiatorArena, 2);
                player.Begin(kind);
                if (isDecidedAsWon is { } isWon)
                {
                    player.WaitFor(StepType.Battle);
                    if (isWon)
                        BattleGame.Battle.Cheat_Win();
                    else
                        BattleGame.Battle.Cheat_Lose();
                    player.Stage.Until(static () => WindowManager.S.GetTopWindow<BattleResultWindow>() != null);
                }

                player.Stage.Seconds(2);
            }

            int reports = CountReports(game);
            using var next = new StartedGame(game, folder);
            string? seen = null;
            next.Stage.Until(() =>
            {
                if (seen == null && WindowManager.S?.GetTopWindow<PopupWindow>() is { } top and (BattleResultWindow or GladiatorArenaRewardWindow))
                {
                    seen = top.GetType().Name;
                    if (top is GladiatorArenaBattleLoseWindow lost)
                        lost.OnForfeitGladiatorArenaRewardClick();
                    else
                        top.OnCloseClick();
                }

                return WindowManager.S?.GetWindow<MainWindow>() is { GameFullyLoaded: true } && EntryPoint.S == null;
            });
            Assert.Equal((window, isDecidedAsWon == null ? 1 : 0), (seen, CountReports(game) - reports));
            Assert.Equal(isPaid, ClientProfile.S.GetResource(ResourceType.GladiatorPoints) > 0);
            Assert.Null(ClientSettings.ActiveBattle.Value);
            Assert.False(ClientSettings.GladiatorArenaForfeitRewardAutomatically.Value || ClientSettings.GladiatorArenaNeedToProcessVictory.Value);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    });

    /// <summary>The scene is there already, the battle isn't.</summary>
    [Fact]
    public void Whoever_hides_the_game_behind_the_loading_screen_still_gets_his_battle() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        var switching = BattleGame.GoTo(BattleType.Arena);
        player.Stage.Until(static () => BattleManager.S != null);
        player.Stage.Minimise(TimeSpan.FromSeconds(20));
        player.Stage.Until(() => switching.IsCompleted);
        player.WaitFor(StepType.Battle);
    });

    [Fact]
    public void A_lost_first_fight_no_longer_asks_for_a_click() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        ClientProfile.S.Tutorial.CompletedHints &= ~TutorialHintType.HintsInBattle;
        player.Begin(BattleType.Arena);
        player.Stage.Until(static () => TutorialOverlay.S.HasHintsVisible);
        player.Stage.Minimise(TimeSpan.FromSeconds(20));
        player.WaitFor(StepType.Failed);
        Assert.False(TutorialOverlay.S.HasHintsVisible);
    });

    /// <summary>An ability that waits for its target stops the fight, and everything goes on where it was.</summary>
    [Fact]
    public void The_fight_waits_while_the_player_aims() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        var mine = player.BeginAim();
        var tasks = BattleGame.Battle.TaskManager;
        int[] health = ReadHealth();
        Assert.True(mine.IsHighlited);
        AssertLines();
        player.Stage.Engine.Screen.QualityLevel = 0;
        player.Stage.Frames();
        Assert.Equal(Color.Clear, ((CreatureView)mine.View).FxMesh.Outline);

        // Whoever has pressed its hint away is told again why nothing moves.
        BattleWindow.S.ShowAimingHint(mine);
        TutorialOverlay.S.HideAllHints();
        player.Stage.Frames(2);
        Assert.True(TutorialOverlay.S.HasHintsVisible);
        player.Stage.Seconds(UltimateTarget.S.AutoattackWaitPeriod - 0.5f);
        Assert.Equal(health, ReadHealth());
        Assert.Equal(mine, UltimateTarget.S.OwnerCreature);
        player.Stage.Seconds(1);
        Assert.Null(UltimateTarget.S.OwnerCreature);
        player.Stage.Until(() => !tasks.DefaultUpdater.IsPaused);
        Assert.All(BattleGame.Battle.Model.AllCreatures, static x => Assert.Equal((false, Layers.Default), (x.IsHighlited, x.Owner.Layer)));
        player.Stage.Frames(2);
        AssertLines();

        // Whom the ability concerns has a line round him in his side's colour.
        static void AssertLines() => Assert.All(BattleGame.Battle.Model.AllCreatures, static x => Assert.Equal(
            !x.IsHighlited ? Color.Clear : x.Side == BattleSide.LocalPlayer ? Color.White : new Color(1, 0, 0), ((CreatureView)x.View).FxMesh.Outline));

        static int[] ReadHealth() => [.. BattleGame.Battle.Model.AllCreatures.Select(static x => x.CurrentHp)];
    });

    [Fact]
    public void Only_what_is_pressed_on_the_field_is_struck() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        var mine = player.BeginAim();
        player.Click("btExit");
        PressOnEnemy();
        Assert.Equal(mine, UltimateTarget.S.OwnerCreature);
        DialogOverlay.S.CancelDialog();
        player.Click("btSettings");
        player.Stage.Seconds(1);
        PressOnEnemy();
        Assert.Equal(mine, UltimateTarget.S.OwnerCreature);
        WindowManager.S.PopAllWindows();
        player.Stage.Seconds(1);
        PressOnEnemy();
        Assert.Null(UltimateTarget.S.OwnerCreature);

        void PressOnEnemy()
        {
            var input = player.Stage.Engine.Input;
            var seen = BattleGame.Battle.MainCamera.WorldToScreen(BattleGame.Battle.Model.EnemyPlayer.Creatures[0].Node.Position);
            input.ReportMouse(new Vector2(seen.X, seen.Y));
            input.ReportButton(0, true);
            player.Stage.Frames();
            input.ReportButton(0, false);
            player.Stage.Frames();
        }
    });

    [Fact]
    public void Nobody_aims_any_more_when_the_fight_is_over() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        player.BeginAim();
        BattleGame.Battle.Cheat_Win();
        player.WaitFor(StepType.Win);
        player.Stage.Frames(2);
        Assert.Null(UltimateTarget.S.OwnerCreature);
        Assert.False(BattleGame.Battle.TaskManager.DefaultUpdater.IsPaused);
    });

    [Fact]
    public void A_pets_blow_that_comes_too_late_harms_nobody() => TestGame.Run(game =>
    {
        const long Grumbloam = 1002;
        using var player = new BattleGame(game);
        var settings = StaticData.S.Settings;
        settings.MinLevelForIncubation = 1;
        settings.EnemyPetSpawnData = new EnemyPetSpawnData { ShowEnemyPetBattleProbability = 100, RandomPetTypes = [new() { DataRef = Grumbloam }] };
        player.Begin(BattleType.Arena);
        player.WaitFor(StepType.Battle);
        player.Stage.Until(static () => BattleGame.Battle.TaskManager.LastActiveTask?.Owner is PetBattleCreature);
        BattleGame.Battle.Cheat_Win();
        player.WaitFor(StepType.Win);
        int[] health = ReadHealth();
        player.Stage.Seconds(2);
        Assert.Equal(health, ReadHealth());

        static int[] ReadHealth() => [.. BattleGame.Battle.Model.LocalPlayer.Creatures.Select(static x => x.CurrentHp)];
    });

    /// <summary>However much happens to everybody at once, all of it can be read.</summary>
    [Fact]
    public void Texts_fly_within_the_picture_and_off_each_other() => TestGame.Run(game =>
    {
        using var player = new BattleGame(game);
        player.Begin(BattleType.Arena);
        player.WaitFor(StepType.Battle);
        BattleGame.Battle.TaskManager.TutorialPause = true;
        player.Stage.Seconds(1);
        var room = (RectNode)FlyingNumbers.S.Root;
        int seen = 0;
        for (int i = 0; i < 30; i++)
        {
            foreach (var creature in BattleGame.Battle.Model.AllCreatures)
                creature.SpawnFlyingText(i % 3 == 0 ? PresetType.DamageCritical : PresetType.Heal, $"-{100 + i}");
            player.Stage.Seconds(0.25f);
            FlyingText[] texts = [.. room.Owner.GetComponentsInChildren<FlyingText>().Where(static x => x.IsFlying)];
            seen = Math.Max(seen, texts.Length);
            for (int a = 0; a < texts.Length; a++)
            {
                Assert.InRange(Top(texts[a]), float.NegativeInfinity, room.LocalRect.Max.Y + 1);
                Assert.All(texts[..a], x => Assert.False(LieOnEachOther(x, texts[a]), $"{x.Message} and {texts[a].Message}"));
            }
        }

        Assert.InRange(seen, 8, 40);

        static float Top(FlyingText text) => text.Node.LocalPosition.Y + text.Size.Y / 2;
        static bool LieOnEachOther(FlyingText a, FlyingText b)
        {
            var way = Vector3.Abs(a.Node.LocalPosition - b.Node.LocalPosition);
            var apart = (a.Size + b.Size) / 2 - new Vector2(5);
            return way.X < apart.X && way.Y < apart.Y;
        }
    });

    private static int CountReports(TestGame game) => game.Log.Lines.Count(static x => x.Contains("ProcessResultAsync", StringComparison.Ordinal));

    private static string WindowOf(BattleType kind, bool isWon) => (kind, isWon) switch
    {
        (BattleType.GladiatorArena, true) => nameof(GladiatorArenaBattleWinWindow),
        (BattleType.MineShaftCapture, true) => nameof(BattleMineShaftWinWindow),
        (BattleType.MineShaftCapture, false) => nameof(BattleMineShaftLoseWindow),
        (_, true) => nameof(BattleWinWindow),
        _ => nameof(BattleLoseWindow),
    };
}
