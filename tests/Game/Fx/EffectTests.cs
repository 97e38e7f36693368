using OrvikClient.Fx;

namespace GameTests.Fx;

/// <summary>Effects that change what they belong to, or travel.</summary>
public class EffectTests
{
    [Fact]
    public void A_model_dissolves_in_its_time_with_ever_fewer_sparks() => Run(stage =>
    {
        var model = new SceneObject("model").AddComponent<ModelRenderer>();
        var fx = Make<DissolveMeshFx>("<Object name=\"fx\"><ParticleSystem autostart=\"0\"/><ParticleFx/><DissolveMeshFx ps=\"fx\"/></Object>");
        int completed = 0;
        fx.Renderer = model;
        fx.OnCompleted += () => completed++;
        fx.Play(1, 1);

        stage.Seconds(1.5f);
        var sparks = fx.GetComponent<ParticleSystem>()!;
        Assert.Equal(0.5, model.Material!.GetFloat("_Burn"), 0.02);
        Assert.InRange(sparks.Rate, 1900, 2100);
        Assert.Equal(37, sparks.MaxCount);

        stage.Seconds(2);
        Assert.Equal((1, 1), (model.Material.GetFloat("_Burn"), completed));
    });

    [Fact]
    public void A_ball_that_is_faster_than_the_frames_still_meets_its_target() => Run(stage =>
    {
        var ball = Make<FireballAttackFX>("<Object name=\"ball\"><Body/><ParticleFx/><FireballAttackFX selfFX=\"ball\" speed=\"95\"/></Object>");
        var hits = new List<(bool IsCreature, Vector3 Place)>();
        ball.Play(Vector3.Zero, new Vector3(0, 3, 20.5f), (isCreature, place) => hits.Add((isCreature, place)));

        stage.Seconds(1);
        var (isCreatureHit, where) = Assert.Single(hits);
        Assert.False(isCreatureHit);
        Assert.InRange(Vector3.Distance(where, new Vector3(0, 3, 20.5f)), 0, 2);
    });

    [Fact]
    public void A_travelling_effect_may_be_a_bolt_that_lights_up_what_is_around_it() => Run(stage =>
    {
        GlobalGpuSettingsController.Quality = EQualitySettingsPreset.High;
        var strike = Make<EventActive>(
            "<Object><Object name=\"eye\" pos=\"0 0 -10\"><Camera/></Object><Object name=\"hand\"><SphereCollider radius=\"1\"/></Object>"
            + "<Object name=\"aim\" pos=\"9 0 0\"/><Object name=\"arc\" active=\"0\"><lightning_bolt/></Object>"
            + "<EventActive fx=\"arc\" root=\"hand\" target=\"aim\" isParent=\"1\"/></Object>");
        Assert.Null(Lamp());
        strike.Spawn();
        stage.Frames(2);
        var line = strike.Owner.GetComponentsInChildren<lightning_bolt>()[0].Owner.GetComponentsInChildren<LineRenderer>().First(x => x.Points.Count > 0);
        Assert.Equal(1, line.Points[0].Length(), 0.01);
        Assert.InRange(Lamp()!.Node.Position.X, 2, 7);

        strike.Stop();
        stage.Frames();
        Assert.Null(Lamp());

        Light? Lamp() => strike.Owner.GetComponentInChildren<Light>();
    });

    [Fact]
    public void Messages_fade_one_after_the_other_and_a_new_row_ends_the_old_one() => Run(stage =>
    {
        var messages = Make<TextFadeAnimator>("<Box><Text name=\"text\"/><TextFadeAnimator text=\"text\" invisibleTime=\"0.2\"/></Box>");
        var text = messages.Owner.GetComponentInChildren<Text>(includeInactive: true)!;
        var first = messages.PlayAndWaitAsync(["Ready"]);
        stage.Seconds(0.7f);
        Assert.Equal(("Ready", 1), (text.Value, text.Alpha));

        var second = messages.PlayAndWaitAsync(["3", "2", "1"]);
        stage.Frames();
        Assert.True(first.IsCompleted);
        stage.Seconds(4.8f);
        Assert.Equal(("1", false), (text.Value, second.IsCompleted));
        stage.Seconds(0.3f);
        Assert.True(second.IsCompleted);
        Assert.False(text.Owner.ActiveSelf);
    });

    [Fact]
    public void The_stone_worlds_sparks_go_with_the_view() => Run(stage =>
    {
        var sparks = Make<DuskModeFXManager>(
            "<Object><Object name=\"eye\" pos=\"150 80 -30\"><Camera/></Object><Object name=\"spark\" active=\"0\"/><DuskModeFXManager activeCamera=\"eye\" prefab=\"spark\"/></Object>");
        stage.Frames();
        Assert.Empty(Places());

        sparks.IsActive = true;
        stage.Frames();
        Assert.Equal(Block(50, -50), Places());
        sparks.Owner.GetComponentInChildren<Camera>()!.Node.Position += new Vector3(100, 20, 100);
        stage.Frames();
        Assert.Equal(Block(150, 50), Places());
        sparks.IsActive = false;
        Assert.Empty(Places());

        (float X, float Z)[] Places() =>
            [.. sparks.Node.Children.Where(x => x.Owner is { Name: "spark", ActiveSelf: true }).Select(x => (x.Position.X, x.Position.Z)).Order()];

        static (float X, float Z)[] Block(float x, float z) =>
            [.. from east in Enumerable.Range(0, 3) from north in Enumerable.Range(0, 3) select (x + (east * 100), z + (north * 100))];
    });

    private static void Run(Action<TestStage> play) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        play(stage);
    });

    private static T Make<T>(string xml)
        where T : Component
    {
        var made = new TemplateReader(Engine.Current.Resources).Read(xml, "test").Instantiate();
        made.SetActive(true);
        return made.GetComponent<T>()!;
    }
}
