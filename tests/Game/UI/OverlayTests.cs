using OrvikClient.Helpers;
using OrvikClient.MainScreen;
using OrvikClient.UI.Core;
using RuvAzor.Data;

namespace GameTests.UI;

public class OverlayTests
{
    private static readonly LocKey Message = new("TutorialHint/MapMovement");

    [Fact]
    public void A_fade_takes_its_time_whatever_the_game_s_and_tells_everybody_who_waits() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        stage.Engine.Frame.Scale = 0;
        var plane = SceneObject.NewRect("plane", stage.Manager.UIRoot).AddComponent<Box>();
        var fader = plane.Owner.AddComponent<Fader>();
        var told = new List<string>();
        fader.FadeIn(() => told.Add("in"));
        stage.Seconds(0.25f);
        Assert.Equal(0.5f, plane.Alpha, 0.05f);
        fader.FadeOut(() => told.Add("out"));
        Assert.Equal(["in"], told);
        stage.Seconds(0.2f);
        Assert.True(fader.IsFading);
        stage.Seconds(0.1f);
        Assert.Equal(["in", "out"], told);
        Assert.False(plane.Owner.ActiveSelf);
        fader.FadeIn(() => told.Add("at once"), 0);
        Assert.Equal((1, "at once"), (plane.Alpha, told[^1]));
    });

    [Fact]
    public void Loading_tells_how_far_it_is() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var loading = stage.Manager.ShowOverlay<LoadingOverlay>()!;
        await loading.ShowLoadingScreenAsync(animated: true, LoadingOverlay.FullscreenType.AfterTutorial, MapLayerType.Ground);
        loading.LoadingProgress_OnBeginProgress();
        loading.LoadingProgress_OnProgressChanged(25);
        Assert.Contains(loading.Owner.GetComponentsInChildren<Text>(), x => x.Value == "50%");
        loading.LoadingProgress_OnProgressChanged(60);
        Assert.Equal(1, loading.Owner.GetComponentInChildren<Bar>()!.Value);

        var hidden = loading.HideLoadingScreenAsync(animated: true);
        Assert.True(loading.IsFullScreenVisible);
        await hidden;
        Assert.False(loading.IsFullScreenVisible);
    });

    /// <summary>The first steps end behind a screen of their own. When that change fails, the map comes behind the usual one.</summary>
    [Fact]
    public void A_loading_screen_takes_the_one_before_it_along() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var loading = stage.Manager.ShowOverlay<LoadingOverlay>()!;
        await loading.ShowLoadingScreenAsync(animated: true, LoadingOverlay.FullscreenType.AfterTutorial, MapLayerType.Ground);
        await loading.ShowLoadingScreenAsync(animated: true, LoadingOverlay.FullscreenType.Default, MapLayerType.Ground);
        await loading.HideLoadingScreenAsync(animated: true);
        Assert.DoesNotContain(loading.Owner.GetComponentsInChildren<Fader>(includeInactive: true), static x => x.IsVisible);
    });

    [Fact]
    public void A_tutorial_message_can_be_tapped_away_when_it_has_been_read() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var tutorial = stage.Manager.ShowOverlay<TutorialOverlay>()!;
        int closed = 0;
        tutorial.ShowTutorialMessage(Message, TutorialOverlay.MessageType.Dialog, showMentor: true, () => closed++);
        stage.Seconds(0.8f);
        Tap();
        Assert.True(tutorial.IsMessageVisible);
        stage.Seconds(0.3f);
        Tap();
        Assert.Equal((false, 1), (tutorial.IsMessageVisible, closed));

        tutorial.ShowTutorialMessage(Message, TutorialOverlay.MessageType.StaticPopup, showMentor: false);
        stage.Seconds(2);
        Tap();
        Assert.True(tutorial.IsMessageVisible);
        stage.Manager.PushWindow<PlainWindow>();
        Assert.False(tutorial.IsMessageVisible);

        void Tap()
        {
            stage.Engine.Input.ReportButton(0, isDown: true);
            stage.Engine.Input.ReportButton(0, isDown: false);
            stage.Frames(3);
        }
    });

    [Fact]
    public void Hints_come_late_go_together_and_can_be_refused() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var tutorial = stage.Manager.ShowOverlay<TutorialOverlay>()!;
        var target = MakeButton(stage, new Vector2(-300, 0));
        int spawned = 0;
        tutorial.OnBeforeHintShow += x =>
        {
            spawned++;
            x.Cancel = x.Message == "no";
        };
        tutorial.ShowHintFor(target, "later", TutorialOverlay.HintSide.Top, TutorialHintType.None, showDelay: 1);
        stage.Seconds(0.9f);
        Assert.Equal(0, spawned);
        stage.Seconds(0.2f);
        tutorial.ShowHintFor(target, "now", TutorialOverlay.HintSide.Bottom);
        Assert.Equal((2, true), (spawned, tutorial.HasHintsVisible));
        tutorial.ShowHintFor(target, "no", TutorialOverlay.HintSide.Top);
        Assert.False(tutorial.HasHintsVisible);
    });

    [Fact]
    public void A_control_that_has_to_be_pressed_lies_above_everything_and_stays_with_the_original() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var tutorial = stage.Manager.ShowOverlay<TutorialOverlay>()!;
        var target = MakeButton(stage, new Vector2(-300, 0));
        tutorial.ForcePressOn(target, TutorialOverlay.ForceArrowSide.Right);
        target.Rect.AnchoredPosition = new Vector2(100, 400);
        stage.Frames(1);
        var copy = tutorial.Owner.GetComponentInChildren<Button>()!;
        Assert.Equal(target.Node.Position, copy.Node.Position);
        Assert.Same(copy.Owner, stage.Engine.Interface.FindHit(stage.Manager.UICanvasScaler.ToPixels(new Vector2(100, 400))));
        tutorial.Clear();
        Assert.False(copy.IsAlive());
    });

    [Theory]
    [InlineData(-500, 600, -540 + 310 + 50, -1)] // near the left edge, in the upper half: the tooltip hangs below
    [InlineData(100, -600, 100, 1)]
    public void A_tooltip_stands_beside_its_control_within_the_screen(float x, float y, float expected, int side) => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var tooltips = stage.Manager.ShowOverlay<TooltipOverlay>()!;
        var target = MakeButton(stage, new Vector2(x, y));
        tooltips.ShowTooltip(target.Rect, "Title", "What it is for");
        stage.Seconds(0.5f);
        var shown = (RectNode)tooltips.Node.Find("tooltip")!;
        Assert.Equal(expected, shown.Position.X, 0.5f);
        Assert.Equal(side, MathF.Sign(shown.ToWorldPoint(new Vector3(shown.LocalRect.Center, 0)).Y - y));
        stage.Click(target);
        stage.Seconds(0.5f);
        Assert.False(shown.Owner.ActiveSelf);
    });

    [Fact]
    public void In_a_window_of_another_size_hints_follow_and_tooltips_go() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var (tutorial, tooltips) = (stage.Manager.ShowOverlay<TutorialOverlay>()!, stage.Manager.ShowOverlay<TooltipOverlay>()!);
        var target = MakeButton(stage, new Vector2(-400, 0));
        tutorial.ShowHintFor(target, "here", TutorialOverlay.HintSide.Top);
        tooltips.ShowTooltip(target.Rect, "Title", "What it is for");
        var bubble = tutorial.Owner.GetComponentInChildren<TutorialHintPanel>()!.Rect;
        Assert.Equal(0, bubble.GetWorldRect().Center.X, 1f);

        // Where there is room it stands by its control.
        foreach (var (width, height, place) in new[] { (1600, 900, -400), (1920, 1080, -400), (1080, 1920, 0) })
        {
            stage.Engine.Screen.Resize(width, height, 160);
            stage.Frames(3);
            Assert.Equal(place, bubble.GetWorldRect().Center.X, 1f);
        }

        Assert.False(((RectNode)tooltips.Node.Find("tooltip")!).Owner.ActiveSelf);
    });

    private static Button MakeButton(InterfaceStage stage, Vector2 place)
    {
        var button = SceneObject.NewRect("button", stage.Manager.UIRoot).AddComponent<Button>();
        (button.Rect.Size, button.Rect.AnchoredPosition) = (new Vector2(200, 100), place);
        return button;
    }
}
