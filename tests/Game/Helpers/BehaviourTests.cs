using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class BehaviourTests
{
    [Fact]
    public void Sizes_swing_hold_and_end() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var swinging = Make("<PingPongScale delaySec='1'/>");
        var growing = Make("<ScaleIt/>");
        var ends = new List<float>();
        growing.GetComponent<ScaleIt>()!.OnEnd += _ => ends.Add(stage.Engine.Frame.Time);
        stage.Seconds(0.5f);
        Assert.Equal(1.875f, swinging.Node.GetLocalScale(), 0.03f);
        Assert.Equal(1.5f, growing.Node.GetLocalScale(), 0.02f);
        stage.Seconds(1);
        Assert.Equal((2f, 2f), (swinging.Node.GetLocalScale(), growing.Node.GetLocalScale()));
        stage.Seconds(0.55f);
        Assert.InRange(swinging.Node.GetLocalScale(), 1, 1.3f);
        Assert.Equal(1, Assert.Single(ends), 0.02f);
        growing.GetComponent<ScaleIt>()!.IsEnabled = true;
        Assert.Equal(1, growing.Node.GetLocalScale());
    });

    [Fact]
    public void A_turn_stops_exactly_at_its_angle() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var turning = Make("<RotateIt totalAngle='90'/>");
        float? end = null;
        turning.GetComponent<RotateIt>()!.OnEnd += _ => end = stage.Engine.Frame.Time;
        stage.Seconds(15);
        Assert.Equal(14.3f, end!.Value, 0.05f);
        Assert.Equal(90, turning.Node.GetRotationZ(), 1e-3f);
    });

    [Fact]
    public void Things_turn_to_the_camera_where_there_is_one() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var sign = Make("<RotateToCamera/>");
        stage.Frames(1);
        Assert.Equal(Quaternion.Identity, sign.Node.Rotation);
        new SceneObject("camera").AddComponent<Camera>().Node.Position = new Vector3(-5, 3, 0);
        stage.Frames(1);
        Assert.True(Vector3.Distance(Vector3.UnitX, sign.Node.Forward) < 1e-5f);
    });

    [Fact]
    public void Objects_are_switched_made_and_kept_at_their_moment() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("Hat", new TemplateReader(resources).Read("<Object active='0' pos='7 7 7'><Light/></Object>", "Hat"));
        var made = new TemplateReader(resources).Read(
            """
            <Object name="top">
              <Object name="hidden" active="0"><Object name="deep" active="0"/></Object><EnableChildOnStart/>
              <Object name="off"><DisableOnStart/></Object>
              <Object name="brief"><DestroyOnStart/></Object>
              <Object name="hook" pos="1 2 3"><GizmoRef template="Hat"/></Object>
              <Object name="empty"><GizmoRef/></Object>
            </Object>
            """,
            "top").Instantiate();
        Assert.True(made.Node.Find("hidden/deep")!.Owner.ActiveInHierarchy);
        Assert.True(made.Node.Find("off")!.Owner.ActiveSelf);
        Assert.Null(made.Node.Find("brief"));
        Assert.Null(made.Node.Find("Hat"));

        stage.Frames(1);
        Assert.False(made.Node.Find("off")!.Owner.ActiveSelf);
        Assert.Equal(new Vector3(1, 2, 3), made.Node.Find("Hat")!.Position);
        Assert.Same(made.Node.Find("Hat")!.GetComponent<Light>(), made.Node.Find("hook")!.GetComponent<GizmoRef>()!.GetExistingInstance<Light>());
        game.Log.ExpectError("Prefab not set for top/empty");
    });

    [Fact]
    public void A_timer_writes_how_long_it_took() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        using (DebugTimer.Begin("Game: Load"))
            stage.Seconds(1.5f);
        Assert.Contains("[] <color=#ff0000>[DebugTimer] Game: Load: 1.500s</color>", game.Log.Lines);
    });

    [Fact]
    public void Arcs_are_drawn_for_one_frame() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        Debug3D.DrawArcXZ(Vector2.Zero, 2, 0, 90, 3, Color.White);
        Assert.Equal(3, stage.Engine.Stage.DebugLines.Count);
        Assert.True(Vector3.Distance(new Vector3(0, 0, 2), stage.Engine.Stage.DebugLines[2].End) < 1e-5f);
        stage.Frames(1);
        Assert.Empty(stage.Engine.Stage.DebugLines);
    });

    private static SceneObject Make(string component) =>
        new TemplateReader(Engine.Current.Resources).Read($"<Object>{component}</Object>", "thing").Instantiate();
}
