using OrvikClient.Platform;

namespace GameTests.Platform;

public class TouchTests
{
    [Fact]
    public void Fingers_answer_as_a_mouse_does() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var input = stage.Engine.Input;
        input.ReportFinger(3, new Vector2(10, 20), true);
        stage.Frames();
        Assert.True(TouchInput.GetMouseButtonDown(0) && TouchInput.GetMouseButton(0));
        Assert.Equal((100_003, new Vector3(10, 20, 0)), (TouchInput.PressFingerIndexId, TouchInput.mousePosition));
        stage.Frames();
        Assert.False(TouchInput.GetMouseButton(0) || TouchInput.GetMouseButton(100_003));
        input.ReportFinger(3, new Vector2(12, 20), true);
        stage.Frames();
        Assert.True(TouchInput.GetMouseButton(100_003));
        input.ReportFinger(3, new Vector2(12, 20), false);
        stage.Frames();
        Assert.True(TouchInput.GetMouseButtonUp(0) && TouchInput.GetMouseButtonUp(100_003));
        stage.Frames();
        Assert.Equal((false, true), (TouchInput.GetMouseButtonUp(0), TouchInput.GetMouseButtonUp(100_003)));
    });

    [Fact]
    public void Tweens_of_a_list_end_together() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var node = new SceneObject("moved").Node;
        int ends = 0;
        var list = new TweenList(node.MoveTo(Vector3.One, 1), node.ScaleTo(2, 2)).OnComplete(() => ends++);
        Assert.Equal(2, list.CalcTotalLength());
        stage.Seconds(1.5f);
        Assert.False(list.IsFinished);
        list.Play();
        Assert.True(list.IsPlaying);
        stage.Seconds(0.6f);
        Assert.Equal((1, true), (ends, list.IsFinished));

        var stopped = new TweenList(node.MoveTo(Vector3.Zero, 9)).OnComplete(() => ends++).Play();
        stopped.Stop();
        stopped.Stop();
        Assert.Equal((2, Vector3.Zero), (ends, node.LocalPosition));
        Assert.True(new TweenList().Play().IsFinished);

        var even = new TweenList(node.MoveTo(new Vector3(6, 0, 0), 4), node.TurnTo(Rotation.FromEuler(0, 90, 0), 90)).SetSpeedBased().Play();
        stage.Seconds(1.4f);
        Assert.True(even.IsPlaying);
        stage.Seconds(0.2f);
        Assert.True(even.IsFinished);
    });
}
