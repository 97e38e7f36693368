using System.Collections;
using OrvikClient.Fx;

namespace GameTests.Fx;

public class TimeControlTests
{
    [Fact]
    public void A_pause_stops_the_clock_and_what_waits_by_it() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var clock = new SceneObject("clock").AddComponent<UpdateController>();
        var provider = new SceneObject("creature").AddComponent<OrvikClient.Fx.TimeProvider>();
        provider.Controller = clock;
        float start = stage.Engine.Frame.Time;
        var wait = provider.StartRoutine(Steps());
        stage.Seconds(1);
        clock.IsPaused = true;
        stage.Seconds(1);
        Assert.Equal(0, provider.DeltaTime);
        clock.ForbidPause = true;
        clock.IsPaused = false;
        Assert.True(provider.IsPaused);
        clock.ForbidPause = false;
        clock.IsPaused = false;
        stage.Until(() => wait.IsDone);
        Assert.Equal(3, stage.Engine.Frame.Time - start, 0.05f);
        Assert.Equal(1, stage.Engine.Frame.Time - clock.Time, 0.05f);

        IEnumerator Steps()
        {
            yield return provider.WaitForSeconds(2);
        }
    });

    [Fact]
    public void Listeners_hear_of_every_change_whatever_its_cause() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var (paused, other) = (new SceneObject("a").AddComponent<UpdateController>(), new SceneObject("b").AddComponent<UpdateController>());
        paused.IsPaused = other.IsPaused = true;
        var provider = new SceneObject("creature").AddComponent<OrvikClient.Fx.TimeProvider>();
        var heard = new List<bool>();
        provider.OnPauseChanged += heard.Add;
        provider.Controller = paused;
        provider.Controller = other;
        paused.IsPaused = false;
        other.IsPaused = false;
        other.IsPaused = true;
        provider.Controller = null;
        provider.Owner.SetActive(false);
        provider.Owner.SetActive(true);
        Assert.Equal([true, false, true, false, false], heard);
    });
}
