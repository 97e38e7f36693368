using System.Numerics;
using SceneEngine;

namespace EngineTests.Motion;

public class TweenTests
{
    [Fact]
    public void It_begins_where_the_thing_is_and_ends_exactly_there() => TestGame.Run(async game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("node").Node;
        var calls = new List<string>();
        var tween = node.MoveTo(new Vector3(10, 0, 0), 1).After(0.5f).OnBegin(() => calls.Add("begin")).Then(() => calls.Add("end"));
        node.LocalPosition = new Vector3(0, 8, 0);
        stage.Seconds(1);
        Assert.Equal(new Vector3(5, 4, 0), node.LocalPosition);
        Assert.True(Tween.IsRunning(node));
        Assert.True(Tween.IsRunning(node.Owner));
        await tween;
        Assert.Equal(new Vector3(10, 0, 0), node.LocalPosition);
        Assert.False(Tween.IsRunning(node));
        Assert.Equal(["begin", "end"], calls);
    });

    [Fact]
    public void Killing_a_target_ends_everything_on_it_without_a_last_step() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("node").Node;
        bool ended = false;
        node.ScaleTo(3, 1).Then(() => ended = true).Then(node.MoveTo(Vector3.One, 1));
        node.TurnBy(new Vector3(0, 720, 0), 1).Repeated();
        stage.Seconds(0.5f);
        Tween.Kill(node);
        stage.Seconds(3);
        Assert.Equal(new Vector3(2), node.LocalScale);
        Assert.Equal(Vector3.Zero, node.LocalPosition);
        Assert.False(ended);

        node.ScaleTo(1, 1);
        node.Owner.Destroy();
        stage.Frames(1);
        Assert.False(Tween.IsRunning(node));
    });

    [Fact]
    public void Followers_loops_and_times() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("node").Node;
        float last = -1;
        node.ScaleTo(2, 1).Then(Tween.Run(node, 1, x => last = x).Repeated(2));
        stage.Seconds(1.5f);
        Assert.Equal(0.5f, last, 0.02f);
        stage.Seconds(1);
        Assert.Equal(0.5f, last, 0.02f);
        stage.Seconds(1);
        Assert.Equal(1, last);

        stage.Engine.Frame.Scale = 0;
        var (scaled, unscaled) = (Tween.Run(node, 1, _ => { }), Tween.Run(node, 1, _ => { }).Unscaled());
        stage.Seconds(2);
        Assert.Equal((true, false), (scaled.IsActive, unscaled.IsActive));
    });

    [Fact]
    public void A_punch_and_a_shake_end_where_they_began() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("node").Node;
        (node.LocalPosition, node.LocalRotation) = (Vector3.One, Rotation.FromEuler(0, 0, 30));
        node.Punch(new Vector3(0, 0, 5), 0.5f, 20);
        node.Shake(new Vector3(1, 0, 0), 0.5f, 15);
        float mostTurn = 0, mostWay = 0;
        while (Tween.IsRunning(node))
        {
            stage.Frames(1);
            mostTurn = Math.Max(mostTurn, Rotation.Angle(node.LocalRotation, Rotation.FromEuler(0, 0, 30)));
            mostWay = Math.Max(mostWay, Vector3.Distance(node.LocalPosition, Vector3.One));
        }

        Assert.InRange(mostTurn, 2, 5.01f);
        Assert.InRange(mostWay, 0.2f, 1);
        Assert.Equal((Vector3.One, Rotation.FromEuler(0, 0, 30)), (node.LocalPosition, node.LocalRotation));
    });

    [Fact]
    public void Every_ease_begins_at_0_and_ends_at_1_and_in_and_out_mirror_each_other()
    {
        foreach (var ease in Enum.GetValues<Ease>().Where(x => x < Ease.Flash))
        {
            Assert.Equal(0, Easing.Value(ease, 0), 1e-3f);
            Assert.Equal(1, Easing.Value(ease, 1), 1e-3f);
        }

        foreach (var ease in new[] { Ease.InSine, Ease.InCubic, Ease.InExpo, Ease.InBack, Ease.InBounce })
            Assert.Equal(Easing.Value(ease, 0.3f), 1 - Easing.Value(ease + 1, 0.7f), 1e-5f);
        Assert.Equal(0.875f, Easing.Value(Ease.OutCubic, 0.5f), 1e-5f);
        Assert.Equal(0.0625f, Easing.Value(Ease.InOutCubic, 0.25f), 1e-5f);
        Assert.Equal(1.0877f, Easing.Value(Ease.OutBack, 0.5f), 1e-3f);
        Assert.Equal(15, Easing.Value(Ease.Linear, 10, 20, 0.5f));
    }

    [Theory]
    [InlineData("0:0 1:1", 0.25f, 0.15625f)]
    [InlineData("0:0 1:1", -1, 0)]
    [InlineData("-2:10 0:25 2:50", 5, 50)]
    [InlineData("0:0:0:2 2:4:2:0", 1.5f, 3)]
    public void A_curve_goes_through_its_keys_and_holds_its_ends(string text, float time, float value) =>
        Assert.Equal(value, Curve.Parse(text).Evaluate(time), 1e-5f);
}
