using System.Numerics;
using SceneEngine;

namespace EngineTests.Input;

public class InputTests
{
    [Fact]
    public void The_left_button_is_a_finger_and_a_quick_click_takes_two_frames() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var input = stage.Engine.Input;
        input.ReportMouse(new Vector2(10, 20));
        input.ReportButton(0, true);
        input.ReportMouse(new Vector2(12, 20));
        input.ReportButton(0, false);
        input.ReportMouse(new Vector2(50, 20));

        var seen = new List<(TouchPhase? Phase, Vector2 Place, bool Held)>();
        for (int i = 0; i < 3; i++)
        {
            stage.Frames(1);
            seen.Add((input.Touches.FirstOrDefault() is { } touch && input.Touches.Count > 0 ? touch.Phase : null, input.MousePosition, input.IsButtonHeld(0)));
        }

        Assert.Equal(
            [
                (TouchPhase.Began, new Vector2(12, 20), true),
                (TouchPhase.Ended, new Vector2(50, 20), false),
                (null, new Vector2(50, 20), false),
            ],
            seen);
    });

    [Fact]
    public void A_finger_moves_rests_and_is_lost_with_the_window() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var input = stage.Engine.Input;
        input.ReportFinger(0, Vector2.Zero, true);
        input.ReportFinger(1, Vector2.One, true);
        stage.Frames(1);
        input.ReportFinger(1, new Vector2(4, 1), true);
        stage.Frames(1);
        Assert.Equal([(TouchPhase.Stationary, 0f), (TouchPhase.Moved, 3f)], input.Touches.Select(x => (x.Phase, x.Delta.X)));
        input.ReportLost();
        stage.Frames(1);
        Assert.All(input.Touches, x => Assert.Equal(TouchPhase.Canceled, x.Phase));
        stage.Frames(1);
        Assert.Empty(input.Touches);
    });

    [Fact]
    public void An_element_that_fails_to_answer_the_pointer_does_not_end_the_frame() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var canvas = SceneObject.NewRect("canvas").AddComponent<Canvas>();
        var silent = SceneObject.NewRect("silent", canvas.Node).AddComponent<Silent>();
        stage.Frames(2);
        game.Log.ExpectError("no answer");
        Assert.Equal(2, silent.Frames);
    });

    [Fact]
    public void Keys_are_pressed_once_held_and_released() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        var input = stage.Engine.Input;
        input.ReportKey(Key.Escape, true);
        input.ReportText("ж");
        stage.Frames(1);
        Assert.Equal((true, true, false, "ж"), (input.WasPressed(Key.Escape), input.IsHeld(Key.Escape), input.WasReleased(Key.Escape), input.TypedText));
        input.ReportKey(Key.Escape, true);
        stage.Frames(1);
        Assert.Equal((false, 1), (input.WasPressed(Key.Escape), input.StruckKeys.Count));
        input.ReportKey(Key.Escape, false);
        stage.Frames(1);
        Assert.Equal((true, false, ""), (input.WasReleased(Key.Escape), input.IsHeld(Key.Escape), input.TypedText));
    });

    private sealed class Silent : Component, IStopsPointer
    {
        public int Frames { get; private set; }

        public bool Stops(Vector2 place) => Frames > 0 ? true : throw new InvalidOperationException("no answer");

        protected override void OnUpdate() => Frames++;
    }
}
