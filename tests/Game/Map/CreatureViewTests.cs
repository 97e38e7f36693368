using OrvikClient.Figures;
using OrvikClient.Fx;
using static OrvikClient.Data.CreatureViewParameters;

namespace GameTests.Map;

public class CreatureViewTests
{
    private const float Frame = TestStage.FrameSeconds;

    /// <summary>Frames of the clip at 30 a second, and the seconds at which its two moments come.</summary>
    [Theory]
    [InlineData(12, 6, 0, 0.4f, 0.2f)]
    [InlineData(12, -1, 0, 0.4f, 0.4f)]
    [InlineData(12, 6, 0.1f, 0.1f, 0.1f)]
    [InlineData(9000, 6, 0, 0.9f, 0.2f)]
    public void An_ability_takes_effect_when_its_clip_shows_it(int eventFrame, int fxEventFrame, float freeze, float expectedEvent, float expectedFx) => Run((stage, creature) =>
    {
        var ability = new AbilityViewData { anim = "Attack", eventFrame = eventFrame, fxEventFrame = fxEventFrame, freezeTimeSec = freeze };
        var times = new Dictionary<CreatureView.AnimEventType, float>();
        var scene = new SceneObject("clock").AddComponent<UpdateController>();
        creature.TimeController = scene;
        stage.Frames();
        creature.StartRoutine(creature.PlayAndWaitAsync(ability, x => times.Add(x, scene.Time)));
        float start = scene.Time;
        stage.Seconds(0.05f);
        scene.IsPaused = true;
        stage.Seconds(1);
        Assert.Empty(times);
        scene.IsPaused = false;
        stage.Seconds(1);

        Assert.InRange(times[CreatureView.AnimEventType.Event] - start, expectedEvent - Frame, expectedEvent + 2 * Frame);
        Assert.InRange(times[CreatureView.AnimEventType.FxEvent] - start, expectedFx - Frame, expectedFx + 2 * Frame);
    });

    [Fact]
    public void An_idle_goes_on_until_something_else_is_played() => Run((stage, creature) =>
    {
        var idle = new MapZoomAnimations { idle = "Idle", idleTime = new RangeF(0.5f, 0.5f), random = [new AnimWeight { animation = "Jump" }] };
        var seen = new HashSet<string?>();
        creature.PlayLooped(idle);
        for (int i = 0; i < 200; i++)
        {
            stage.Frames();
            seen.Add(creature.CurrentAnim?.Name);
        }

        Assert.Equal(["Idle", "Jump"], seen.Order());
        bool hasEnded = false;
        creature.PlayOnce([new AnimWeight { animation = "Hurt" }], () => hasEnded = true);
        stage.Until(() => hasEnded);
        stage.Seconds(2);
        Assert.Null(creature.CurrentAnim);
    });

    private static void Run(Action<TestStage, CreatureView> play) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game, new Resources(Path.Combine(AppContext.BaseDirectory, "resources")));
        play(stage, stage.Engine.Resources.Load<CreatureView>("Monsters/Nimbram")!.Instantiate());
    });
}
