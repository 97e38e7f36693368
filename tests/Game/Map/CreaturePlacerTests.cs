using OrvikClient.Map;

namespace GameTests.Map;

public class CreaturePlacerTests
{
    private static readonly Vector2 Middle = new(540, 960);

    [Fact]
    public void A_quick_tap_is_a_click_and_a_held_press_drags() => Run((stage, placer, creature) =>
    {
        int clicks = 0;
        placer.OnClick += () => clicks++;
        var place = creature.Node.Position;
        Touch(stage, 0, Middle, isDown: true);
        Touch(stage, 0, Middle, isDown: false);
        Assert.Equal((1, place), (clicks, creature.Node.Position));

        Touch(stage, 0, Middle, isDown: true);
        stage.Seconds(0.1f);
        Touch(stage, 0, Middle + new Vector2(200, 0), isDown: true);
        var shown = placer.LocalCamera.WorldToScreen(creature.Node.Position);
        Assert.Equal(740, shown.X, 1f);
        Touch(stage, 0, Middle, isDown: false);
        Assert.Equal(1, clicks);
    });

    [Fact]
    public void Two_fingers_scale_until_both_are_up() => Run((stage, placer, creature) =>
    {
        float scale = 1;
        placer.OnScaleChanged += x => scale = x;
        Touch(stage, 0, Middle, isDown: true);
        Touch(stage, 1, Middle + new Vector2(100, 0), isDown: true);
        Touch(stage, 1, Middle + new Vector2(300, 0), isDown: true);
        Assert.Equal(3, scale, 0.01f);
        Touch(stage, 1, Middle, isDown: true);
        Assert.Equal(0.15f, scale, 0.001f);

        var place = creature.Node.Position;
        Touch(stage, 1, Middle, isDown: false);
        stage.Seconds(0.1f);
        Touch(stage, 0, Middle + new Vector2(200, 0), isDown: true);
        Assert.Equal(place, creature.Node.Position);
    });

    private static void Touch(TestStage stage, int finger, Vector2 pixels, bool isDown)
    {
        stage.Engine.Input.ReportFinger(finger, pixels, isDown);
        stage.Frames();
    }

    private static void Run(Action<TestStage, CreaturePlacerControl, SceneObject> play) => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        var placer = new SceneObject("placer", camera.Node).AddComponent<CreaturePlacerControl>();
        placer.SetAim(new SceneObject("aim", camera.Node).Node);
        var creature = new SceneObject("creature");
        placer.Begin(creature, null, Middle, isGroundPlaceSupported: false);
        Touch(stage, 0, Middle, isDown: true);
        Touch(stage, 0, Middle, isDown: false);
        play(stage, placer, creature);
    });
}
