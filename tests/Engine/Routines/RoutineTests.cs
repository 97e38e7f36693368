using System.Collections;
using SceneEngine;

namespace EngineTests.Routines;

public class RoutineTests
{
    [Fact]
    public void Steps_wait_for_what_they_yield() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var host = new SceneObject("host").AddComponent<Host>();
        var frame = stage.Engine.Frame;
        var log = new List<(string Step, int Frame)>();
        bool isOpen = false;
        int start = frame.Count;
        void Note(string step) => log.Add((step, frame.Count - start));

        IEnumerator Inner()
        {
            Note("inner");
            yield return null;
        }

        IEnumerator Steps()
        {
            Note("at once");
            yield return null;
            Note("next frame");
            yield return Wait.Seconds(0.25f);
            Note("16 frames");
            yield return Inner();
            Note("after inner");
            yield return Wait.Until(() => isOpen);
            Note("open");
            yield return host.StartRoutine(Inner());
            Note("after the other routine");
            yield return new TaskCompletionSource().Task;
            Note("a task is one frame");
        }

        var routine = host.StartRoutine(Steps());
        stage.Frames(30);
        isOpen = true;
        stage.Until(() => routine.IsDone);
        Assert.Equal(
            [
                ("at once", 0), ("next frame", 1), ("16 frames", 17), ("inner", 17), ("after inner", 18), ("open", 31),
                ("inner", 31), ("after the other routine", 33), ("a task is one frame", 34),
            ],
            log);
    });

    [Fact]
    public void A_routine_ends_with_its_object_and_only_an_error_is_logged() => TestGame.Run(async game =>
    {
        using var stage = new TestStage(game);
        int steps = 0;
        IEnumerator Count()
        {
            while (true)
            {
                steps++;
                yield return null;
            }
        }

        IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }

        var host = new SceneObject("host").AddComponent<Host>();
        var routine = host.StartRoutine(Count());
        stage.Frames(2);
        host.Owner.SetActive(false);
        await routine;
        host.Owner.SetActive(true);
        stage.Frames(2);
        Assert.Equal(3, steps);

        await host.StartRoutine(Fail());
        game.Log.ExpectError("host (Host): routine failed: System.InvalidOperationException: broken");
    });

    [Fact]
    public void The_time_scale_touches_scaled_waits_only() => TestGame.Run(async game =>
    {
        using var stage = new TestStage(game);
        var frame = stage.Engine.Frame;
        frame.Scale = 0.5f;
        double start = frame.RealTime;
        await frame.Delay(1);
        Assert.Equal(2, frame.RealTime - start, 0.05);

        var real = new SceneObject("host").AddComponent<Host>().StartRoutine(Real());
        await real;
        Assert.Equal(3, frame.RealTime - start, 0.05);

        static IEnumerator Real()
        {
            yield return Wait.RealSeconds(1);
        }
    });

    private sealed class Host : Component;
}
