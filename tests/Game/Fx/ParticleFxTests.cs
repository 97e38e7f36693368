using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace GameTests.Fx;

public class ParticleFxTests
{
    [Fact]
    public void An_effect_ends_with_its_last_particle() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var fx = ParticleFx.FireAndForget(Template(stage.Engine, life: 1))!;

        stage.Seconds(0.9f);
        Assert.True(fx.IsAlive());
        stage.Seconds(0.2f);
        Assert.False(fx.IsAlive());
    });

    [Fact]
    public void A_limit_counts_only_while_its_clock_runs() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var clock = new SceneObject("clock").AddComponent<UpdateController>();
        var time = new SceneObject("creature").AddComponent<OrvikClient.Fx.TimeProvider>();
        time.Controller = clock;
        var fx = ParticleFx.FireAndForget(Template(stage.Engine, life: 100), limitLifetime: 1.5f, updater: time)!;

        stage.Seconds(1);
        clock.IsPaused = true;
        stage.Seconds(5);
        Assert.Equal(4, fx.Particles[0].Count);
        Assert.True(fx.Particles[0].IsEmitting);
        clock.IsPaused = false;
        stage.Seconds(1);
        Assert.False(fx.Particles[0].IsEmitting);
        stage.Seconds(2);
        Assert.False(fx.IsAlive());
    });

    [Fact]
    public void A_pool_gets_its_effects_back_and_hands_them_out_clean() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var pool = new ObjectPool(Template(stage.Engine, life: 1).Owner, new SceneObject("pool"));
        var fx = pool.LockObj().GetComponent<ParticleFx>()!;
        int ends = 0;
        fx.Play(returnToPool: true, onComplete: _ => ends++);

        stage.Seconds(2);
        Assert.Equal((1, 0), (ends, pool.CreatedCount));
        Assert.Same(fx.Owner, pool.LockObj());
        fx.Play();
        fx.DisableFx();
        Assert.Equal((1, 0), (ends, pool.CreatedCount));
    });

    [Fact]
    public void A_faded_effect_without_a_pool_sleeps() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var fx = Template(stage.Engine, life: 100).Instantiate();
        fx.Play();
        stage.Frames();
        fx.StartFadeFx();
        stage.Seconds(2.1f);
        Assert.Equal((true, false), (fx.IsAlive(), fx.Owner.ActiveSelf));
    });

    [Theory]
    [InlineData(100, 25)]
    [InlineData(30, 10)]
    [InlineData(8, 8)]
    public void Weaker_computers_show_fewer_particles_but_never_none(int most, int shown) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        ParticleFx.EmissionScale = 0.25f;
        var template = Template(stage.Engine, life: 1);
        template.Owner.GetComponent<ParticleSystem>()!.MaxCount = most;

        Assert.Equal(shown, ParticleFx.FireAndForget(template)!.Particles[0].MaxCount);
        ParticleFx.EmissionScale = 1;
    });

    private static ParticleFx Template(Engine engine, float life)
    {
        string xml =
            $"<Object><ParticleFx/><ParticleSystem burst=\"4\" loops=\"{(life > 50 ? 1 : 0)}\" duration=\"100\" life=\"{life}\"/></Object>";
        return new TemplateReader(engine.Resources).Read(xml, "fx").GetComponent<ParticleFx>()!;
    }
}
