using SceneEngine;

namespace EngineTests.Objects;

public class LifeTests
{
    [Fact]
    public void Callbacks_come_in_their_order() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var recorder = new SceneObject("thing").AddComponent<Recorder>();
        Assert.Equal("create enable", recorder.Text);

        stage.Frames(2);
        recorder.Owner.SetActive(false);
        recorder.Owner.SetActive(true);
        stage.Frames(1);
        recorder.Enabled = false;
        stage.Frames(1);
        recorder.Owner.Destroy();
        Assert.False(recorder.IsAlive());
        stage.Frames(1);
        Assert.Equal("create enable start update late update late disable enable update late disable destroy", recorder.Text);
    });

    [Fact]
    public void A_sleeping_object_wakes_with_everything_in_it_when_it_is_first_activated() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var parent = new SceneObject("parent");
        parent.SetActive(false);
        var child = new SceneObject("child", parent.Node).AddComponent<Recorder>();
        stage.Frames(2);
        Assert.Equal("", child.Text);
        parent.SetActive(true);
        Assert.Equal("create enable", child.Text);
    });

    [Fact]
    public void An_error_names_the_object_and_the_others_go_on() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        new SceneObject("bad", new SceneObject("room").Node).AddComponent<Failing>();
        var good = new SceneObject("good").AddComponent<Recorder>();
        stage.Frames(1);
        Assert.Equal("create enable start update late", good.Text);
        game.Log.ExpectError("room/bad (Failing): Update failed: System.InvalidOperationException: broken");
    });

    [Fact]
    public void What_was_destroyed_is_gone_at_once_and_says_goodbye_at_the_end_of_the_frame() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var parent = new SceneObject("parent");
        var child = new SceneObject("child", parent.Node).AddComponent<Recorder>();
        stage.Frames(1);
        parent.Destroy();

        Assert.False(child.Owner.IsAlive());
        Assert.Null(child.OrNone());
        Assert.Empty(stage.Engine.Scenes.FindAll<Recorder>(includeInactive: true));
        Assert.EndsWith("late", child.Text);
        stage.Frames(1);
        Assert.EndsWith("late disable destroy", child.Text);
        Assert.Empty(stage.Engine.Scenes.Active.Roots);
    });

    private sealed class Failing : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("broken");
    }
}
