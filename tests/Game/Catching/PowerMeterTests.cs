using OrvikClient.Catching;
using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using static OrvikClient.Catching.AttackPowerMeterButton;

namespace GameTests.Catching;

public class PowerMeterTests
{
    [Fact]
    public void The_last_moment_is_the_best_and_the_next_one_too_late() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game, CatchType.PowerMeter);
        var button = CatchWindow.S.AttackPowerMeter;
        var meter = button.Owner.GetComponentInChildren<PowerMeterProgressBar>(includeInactive: true)!;
        button.SetParameters(timeSec: 2, cooldownSec: 1, critPercent: 10, superCritPercent: 5);
        foreach (var (value, state, percent) in new[]
        {
            (0.8061f, PowerMeterState.Miss, 100), (0.806f, PowerMeterState.SuperCrit, 100), (0.70f, PowerMeterState.Crit, 86), (0.60f, PowerMeterState.Normal, 74),
            (0.403f, PowerMeterState.Normal, 50), (0, PowerMeterState.Normal, 0),
        })
        {
            meter.SetValue(value);
            Assert.Equal(new PowerMeterValue(state, percent), button.OnPowerMeterPressed());
            Assert.Equal(default, button.OnPowerMeterPressed());
            player.Stage.Until(() => !button.IsInCooldown);
        }

        meter.SetValue(0.6246f);
        Assert.False(button.ShouldShowTip);
        meter.SetValue(0.6247f);
        Assert.True(button.ShouldShowTip);
    });

    /// <summary>The first time, too, when it is explained.</summary>
    [Fact]
    public void The_player_has_nothing_to_turn() => TestGame.Run(game =>
    {
        using var player = CatchGame.Begin(game, CatchType.PowerMeter);
        ClientProfile.S.Tutorial.CompletedHints2 &= ~TutorialHintType2.NewCatchingFirstTime;
        player.WaitFor(CatchManager.StepType.Catch);
        player.Stage.Seconds(1);
        Assert.False(TutorialHintType2.NewCatchingFirstTime.IsCompleted());
        player.Stage.Engine.Input.ReportButton(0, true);
        player.Stage.Engine.Input.ReportButton(0, false);
        player.Stage.Until(static () => TutorialHintType2.NewCatchingFirstTime.IsCompleted());
        player.Stage.Frames();
        Assert.False(CatchWindow.S.JoystickPlane.Owner.ActiveSelf);
    });
}
