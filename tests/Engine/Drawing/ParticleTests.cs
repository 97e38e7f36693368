using System.Numerics;
using SceneEngine;

namespace EngineTests.Drawing;

public class ParticleTests
{
    [Fact]
    public void Particles_are_born_fly_and_end() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var source = new SceneObject("source");
        source.Node.Position = new Vector3(0, 5, 0);
        var system = source.AddComponent<ParticleSystem>();
        (system.Burst, system.Life, system.Speed, system.Spread) = (3, new RangeF(1, 1), new RangeF(2, 2), 0);
        system.Colors = [Color.White, Color.Black];
        stage.Seconds(0.5f);
        Assert.Equal(3, system.Count);
        Assert.Equal(6, system.Quads[0].Position.Y, 0.05f);
        Assert.Equal(0.5f, system.Quads[0].Color.R, 0.05f);
        Assert.False(system.IsEmitting);

        system.Pause();
        stage.Seconds(5);
        Assert.Equal(3, system.Count);
        system.Play();
        stage.Seconds(0.6f);
        Assert.Equal(0, system.Count);
    });

    [Fact]
    public void What_is_just_born_shows_nothing_of_those_before() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var old = Make("old");
        stage.Frames(2);
        Assert.Equal(5, old.Quads[0].Size);
        old.Owner.Destroy();
        stage.Frames(2);
        Assert.Equal(0, Make("next").Quads[0].Size);

        static ParticleSystem Make(string name)
        {
            var system = new SceneObject(name).AddComponent<ParticleSystem>();
            (system.Burst, system.Prewarmed, system.Size) = (4, true, new RangeF(5, 5));
            system.Clear();
            system.Play();
            return system;
        }
    });

    [Fact]
    public void A_steady_source_keeps_its_rate_and_its_limit_and_runs_out_when_stopped() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var system = new SceneObject("source").AddComponent<ParticleSystem>();
        (system.Rate, system.Loops, system.Life) = (100, true, new RangeF(0.5f, 0.5f));
        stage.Seconds(2);
        Assert.InRange(system.Count, 48, 52);
        system.MaxCount = 20;
        stage.Seconds(1);
        Assert.InRange(system.Count, 15, 20);
        system.StopEmitting();
        stage.Seconds(0.25f);
        Assert.True(system.Count > 0);
        stage.Seconds(0.5f);
        Assert.Equal((0, false), (system.Count, system.IsEmitting));
    });

    [Fact]
    public void A_trail_follows_and_shrinks_when_its_node_rests() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var trail = new SceneObject("comet").AddComponent<TrailRenderer>();
        trail.Node.MoveTo(new Vector3(10, 0, 0), 1);
        stage.Seconds(1.1f);
        Assert.Equal(10, trail.Points[^1].X, 0.01f);
        Assert.InRange(trail.Points[0].X, 5, 7);
        stage.Seconds(1);
        Assert.True(trail.Points.Count <= 2);
    });
}
