using OrvikClient.App;
using OrvikClient.Catching;
using OrvikClient.Fx;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using static OrvikClient.Catching.CatchManager;

namespace GameTests.Catching;

public class CatchTests
{
    [Fact]
    public void A_creature_that_is_hit_often_enough_belongs_to_the_player() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        Assert.False(CatchGame.HasSpecies);
        player.WaitFor(StepType.Catch);
        int life = CatchGame.Catch.HpMaxValue;
        player.Shoot(() => CatchGame.Catch.HpValue < life / 2);
        Assert.Equal(StepType.Catch, CatchGame.Catch.CurrentStep);
        player.Shoot(static () => CatchGame.Catch.IsDecided);
        Assert.Equal((StepType.Win, 0), (CatchGame.Catch.CurrentStep, CatchGame.Catch.HpValue));
        player.ReturnToMap<CatchWinWindow>();
        player.Stage.Until(static () => CatchGame.HasSpecies);
    });

    [Theory]
    [InlineData("btSettings")]
    [InlineData("btExit")]
    public void Presses_in_a_window_or_a_question_shoot_nobody(string opener) => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        player.Click(opener);
        player.Stage.Seconds(1);
        int frames = 0;
        player.Shoot(() =>
        {
            Assert.False(CatchWindow.S.JoystickPlane.IsDragging);
            return ++frames > 5;
        });
    });

    [Fact]
    public void One_that_nobody_touches_gets_away() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        float began = player.Stage.Engine.Frame.Time, time = CatchGame.Catch.CatchTotalTime;
        player.WaitFor(StepType.Failed);

        // The last seconds are longer than others.
        Assert.InRange(player.Stage.Engine.Frame.Time - began, time, time * 1.5f);
        player.ReturnToMap<CatchLoseWindow>();
        Assert.False(CatchGame.HasSpecies);
    });

    /// <summary>Whatever is pressed at whatever time, the catch ends once and the map comes back.</summary>
    [Theory]
    [InlineData(StepType.Startup, false)]
    [InlineData(StepType.Catch, false)]
    [InlineData(StepType.Win, true)]
    [InlineData(StepType.Failed, false)]
    public void There_is_one_outcome(StepType whenLeaving, bool isCaught) => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.Click("btExit");
        Assert.True(DialogOverlay.S.IsDialogVisible);
        switch (whenLeaving)
        {
            case StepType.Catch:
                player.WaitFor(StepType.Catch);
                break;
            case StepType.Win:
                player.WaitFor(StepType.Catch);
                CatchGame.Catch.Cheat_Win();
                break;
            case StepType.Failed:
                player.WaitFor(StepType.Catch);
                CatchGame.Catch.Cheat_Lose();
                player.WaitFor(StepType.Failed);
                break;
        }

        if (CatchGame.Catch.IsDecided)
        {
            player.Stage.Seconds(1);
            Assert.False(DialogOverlay.S.IsDialogVisible);
            Assert.False(CatchGame.Catch.OnCatchExited());
            CatchGame.Catch.CurrentStep = whenLeaving == StepType.Win ? StepType.Failed : StepType.Win;
            Assert.Equal(whenLeaving, CatchGame.Catch.CurrentStep);
            if (isCaught)
                player.ReturnToMap<CatchWinWindow>();
            else
                player.ReturnToMap<CatchLoseWindow>();
        }
        else
        {
            player.Click("btTwo");
            CatchGame.Catch.Cheat_Win();
            player.WaitForMap();
        }

        player.Stage.Seconds(1);
        Assert.Equal(isCaught, CatchGame.HasSpecies);
    });

    [Fact]
    public void When_the_rules_refuse_the_result_the_player_still_gets_out() => TestGame.Run(game =>
    {
        // A mission of no campaign.
        using var player = CatchGame.Begin(game, CatchType.Mission);
        player.WaitFor(StepType.Catch);
        CatchGame.Catch.Cheat_Win();
        player.WaitForMap();
        game.Log.ExpectError("Nullable object must have a value");
        Assert.True(DialogOverlay.S.IsDialogVisible);
    });

    /// <summary>Also in the first steps, where the creature waits for a player who is away.</summary>
    [Fact]
    public void A_catch_that_goes_wrong_is_lost() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game, CatchType.PowerMeter);
        ClientProfile.S.Tutorial.TutorialStep = TutorialStep.StepStartupDialogShown;
        ClientProfile.S.Tutorial.CompletedHints2 &= ~TutorialHintType2.NewCatchingFirstTime;
        TutorialOverlay.S.Owner.Destroy();
        player.WaitFor(StepType.Failed);
        player.ReturnToMap<CatchLoseWindow>();
        game.Log.ExpectError("CatchManager.ExplainAsync");
    });

    /// <summary>Templates are put out of sight when the scene begins, and that may fail.</summary>
    [Fact]
    public void The_player_waits_for_no_text_that_does_not_fly() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        foreach (var preset in player.Stage.Engine.Scenes.FindAll<FlyingNumbersPreset>(includeInactive: true))
            preset.prefab!.Owner.SetActive(true);
        CatchGame.Catch.Cheat_Win();
        player.ReturnToMap<CatchWinWindow>();
    });

    [Fact]
    public void Whoever_gives_up_gets_out_also_when_that_fails() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        foreach (var clock in player.Stage.Engine.Scenes.FindAll<UpdateController>())
        {
            clock.IsPaused = true;
            clock.OnPauseChanged += static _ => throw new InvalidOperationException("time stands still");
        }

        player.Click("btExit");
        player.Click("btTwo");
        player.WaitForMap();
        game.Log.ExpectError("time stands still");
    });

    [Fact]
    public void Frost_stops_the_time_and_costs_a_bomb() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        int had = ClientProfile.S.GetResource(ResourceType.FreezeBomb);
        Assert.True(had > 0);
        player.WaitFor(StepType.Catch);
        player.Stage.Frames(2);
        CatchGame.Catch.DoFreezeAbility();
        player.Stage.Until(static () => CatchGame.Catch.IsCreatureFreezed);
        player.Stage.Seconds(0.5f);
        var (time, place) = (CatchGame.Catch.CatchTimer, CatchGame.Catch.TargetCreaturePos);
        player.Stage.Seconds(1.5f);
        Assert.Equal((time, place), (CatchGame.Catch.CatchTimer, CatchGame.Catch.TargetCreaturePos));
        player.Stage.Until(static () => !CatchGame.Catch.IsCreatureFreezed);
        player.Stage.Seconds(1);
        Assert.True(CatchGame.Catch.CatchTimer < time);
        CatchGame.Catch.Cheat_Lose();
        player.ReturnToMap<CatchLoseWindow>();
        Assert.Equal(had - 1, ClientProfile.S.GetResource(ResourceType.FreezeBomb));
    });

    [Fact]
    public void One_bomb_follows_the_other_and_none_is_wasted() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        player.Stage.Frames(2);
        var catching = CatchGame.Catch;
        AbilityInstance[] bombs = [catching.FreezeAbility, catching.MagicAbility];
        for (int presses = 0; presses < 2; presses++)
        {
            catching.DoFreezeAbility();
            catching.DoMagicAbility();
        }

        player.Stage.Until(() =>
        {
            catching.RotateCameraToCreature();
            return bombs.All(static x => !x.IsUnderWay);
        });
        Assert.All(bombs, static x => Assert.Equal(1, x.SpentCount));
        Assert.Equal(catching.HpMaxValue - bombs.Sum(static x => x.Data.effectValue), catching.HpValue);
    });

    [Fact]
    public void The_wheel_of_elements_turns_once_for_each_change_and_shoots_while_it_is_held() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        player.WaitFor(StepType.Catch);
        var (catching, wheel) = (CatchGame.Catch, player.Stage.Engine.Scenes.FindAll<CatchMagicSpinner>().Single());
        catching.MagicType = MagicElementsType.Air;
        catching.CatchControlsMode = ClientSettings.CatchMode.RotatingControls;
        player.Stage.Frames();
        var seen = new List<MagicElementsType> { wheel.CurrentView };
        catching.MagicType = MagicElementsType.Water;
        catching.MagicType = MagicElementsType.Fire;
        player.Stage.Until(() =>
        {
            if (seen[^1] != wheel.CurrentView)
                seen.Add(wheel.CurrentView);
            return wheel.CurrentView == MagicElementsType.Fire;
        });
        Assert.Equal([MagicElementsType.Air, MagicElementsType.Water, MagicElementsType.Fire], seen);

        player.Stage.Frames();
        var air = player.Stage.Engine.Scenes.FindAll<MagicSpinnerButton>().Single(x => x.magicType == MagicElementsType.Air);
        air.OnPointer(PointerEventKind.Down, new PointerData(PointerData.Mouse));
        Assert.Equal((true, MagicElementsType.Air, MagicElementsType.Fire), (catching.IsShooting, catching.MagicType, wheel.CurrentView));
        player.Stage.Seconds(1);
        air.OnPointer(PointerEventKind.Up, new PointerData(PointerData.Mouse));
        Assert.False(catching.IsShooting);
        player.Stage.Until(() => wheel.CurrentView == MagicElementsType.Air);
    });

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_attack_is_warded_off_or_heals_the_creature(bool isWardedOff) => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game, behaviour: AIBehaviourType.Behaviour_WithAttack);
        player.WaitFor(StepType.Catch);
        player.Shoot(static () => CatchGame.Catch.RequiredHighliteEffect);
        CatchGame.Catch.CancelShooting();
        int life = CatchGame.Catch.HpValue;
        if (isWardedOff)
            player.Click("pCreatureAttackProtectionButton");
        player.Stage.Until(() => CatchGame.Catch.HpValue != life);
        Assert.Equal(isWardedOff, CatchGame.Catch.HpValue < life);
        Assert.False(CatchGame.Catch.RequiredHighliteEffect);
    });

    [Theory]
    [InlineData(ClientSettings.CatchMode.Joystick, true)]
    [InlineData(ClientSettings.CatchMode.StaticControls, false)]
    public void Whoever_presses_while_a_bomb_flies_shoots_after_it(ClientSettings.CatchMode controls, bool isLesson) => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game);
        var catching = CatchGame.Catch;
        catching.CatchControlsMode = controls;
        if (isLesson)
            ClientProfile.S.Tutorial.CompletedHints2 &= ~TutorialHintType2.CatchingFreezeUsing;
        player.WaitFor(StepType.Catch);
        player.Stage.Seconds(1);
        if (isLesson)
        {
            // It has been read.
            player.Shoot(static () => true);
            player.Stage.Seconds(1);
        }

        catching.DoFreezeAbility();
        player.Stage.Frames();
        Assert.True(catching.FreezeAbility.IsUnderWay);
        player.Shoot(() => catching.IsShooting && !catching.HandIsAnimated);
    });
}
