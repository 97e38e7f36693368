using System.Collections;
using EngineTests.Objects;
using SceneEngine;

namespace EngineTests.Scenes;

public class SceneTests
{
    [Fact]
    public void A_new_scene_comes_when_the_old_one_has_gone_and_survivors_stay() => TestGame.Run(async game =>
    {
        using var stage = new TestStage(game);
        var engine = stage.Engine;
        engine.Resources.Add("Scenes/Meadow", new TemplateReader(engine.Resources).Read(
            "<Scene><Object name='sun'><Light/></Object><Object name='eye'><Watcher watched='sun'/></Object></Scene>", "Scenes/Meadow"));
        var old = new SceneObject("old").AddComponent<Recorder>();
        var manager = new SceneObject("manager").AddComponent<Recorder>();
        manager.Owner.SurvivesSceneLoad = true;
        stage.Frames(1);

        Assert.True(await engine.Scenes.LoadAsync("Meadow"));
        Assert.EndsWith("disable destroy", old.Text);
        Assert.DoesNotContain("disable", manager.Text);
        Assert.Equal(["manager", "sun", "eye"], engine.Scenes.Active.Roots.Select(x => x.Owner.Name));
        Assert.Equal("Meadow", engine.Scenes.Active.Name);
        Assert.Same(engine.Scenes.Find("sun"), engine.Scenes.Find("eye")!.GetComponent<Watcher>()!.Watched);

        Assert.False(engine.Scenes.Load("Nowhere"));
        Assert.NotNull(engine.Scenes.Find("sun"));
        Assert.True(engine.Scenes.LoadBeside("Meadow"));
        Assert.Equal(2, engine.Scenes.FindAll<Light>().Count);
    });

    [Fact]
    public void A_still_scene_allocates_nothing() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        for (int i = 0; i < 50; i++)
        {
            var thing = new SceneObject("thing");
            thing.AddComponent<Idler>();
            thing.AddComponent<MeshRenderer>();
            thing.AddComponent<SphereCollider>();
            var player = thing.AddComponent<ParticleSystem>();
            (player.Rate, player.Loops) = (50, true);
        }

        stage.Seconds(3);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            stage.Engine.Step(TestStage.FrameSeconds);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    });

    [Fact]
    public void Who_waits_when_the_game_ends_does_not_go_on_in_what_is_left_of_it() => TestGame.Run(game =>
    {
        var stage = new TestStage(game);
        var host = new SceneObject("host").AddComponent<Idler>();
        bool hasGoneOn = false;
        async Task Wait()
        {
            await host.StartRoutine(Forever());
            hasGoneOn = true;
        }

        var waiting = Wait();
        stage.Dispose();
        Assert.False(hasGoneOn);
        game.RunUntil(() => waiting.IsCompleted);

        static IEnumerator Forever()
        {
            while (true)
                yield return null;
        }
    });

    private sealed class Watcher : Component
    {
        public SceneObject? Watched { get; set; }
    }

    private sealed class Idler : Component
    {
        private static readonly int Seen = Layers.Mask(Layers.Target);

        private readonly IEnumerator<object?> steps = Enumerable.Repeat<object?>(null, 100_000).GetEnumerator();

        protected override void OnEnable() => StartRoutine(steps);

        protected override void OnUpdate() => Node.LocalPosition += Node.Forward * Frame.Delta;

        protected override void OnLateUpdate() => Engine.Physics.Raycast(new Ray(Node.Position, Node.Forward), out _, mask: Seen);
    }
}
