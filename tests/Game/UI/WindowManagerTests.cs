using OrvikClient.UI.Core;
using OrvikClient.UI.Core.Exceptions;
using RuvAzor.Data;

namespace GameTests.UI;

public class WindowManagerTests
{
    [Fact]
    public void A_window_is_there_at_once_and_comes_back_from_the_cache() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        var told = new List<string>();
        manager.OnBeforeWindowShown += x => told.Add($"before {x.IsVisible}");
        manager.OnAfterWindowOpened += x => told.Add($"opened {x.IsVisible}");
        manager.OnWindowClosed += x => told.Add($"closed {x.IsCached}");

        var window = manager.PushWindow<PlainWindow>(new PlainWindow.WindowArgs());
        Assert.Equal("Window PlainWindow already in stack!", Assert.Throws<UIException>(() => manager.PushWindow<PlainWindow>()).Message);
        Assert.Same(window, manager.PushWindowOnce<PlainWindow>());
        Assert.Same(window, manager.GetWindowByName<BaseWindow>("plainwindow"));
        manager.PopWindow(window);
        Assert.Same(window, manager.PushWindow<PlainWindow>());

        Assert.Equal(["awake", "created with arguments", "shown", "hiding", "cached", "created", "shown"], window.Story);
        Assert.Equal(["before False", "opened True", "closed True", "before False", "opened True"], told);
    });

    [Fact]
    public void Windows_come_anew_when_their_templates_have_changed() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        var low = manager.PushWindow<ManyWindow>();
        var changed = manager.PushWindow<PlainWindow>(new PlainWindow.WindowArgs());
        var high = manager.PushWindow<QuestionWindow>();
        var closed = manager.PushWindow<OtherWindow>();
        manager.PopWindow(closed);
        stage.Frames(2);
        stage.Add<PlainWindow>();
        stage.Add<OtherWindow>();
        Assert.Equal((true, false), (manager.IsOutdated(changed), manager.IsOutdated(high)));

        manager.RenewWindows();
        stage.Frames(2);
        var renewed = manager.GetWindow<PlainWindow>()!;
        Assert.Equal([low, renewed, high], manager.Windows);
        Assert.Equal(["awake", "created with arguments", "shown"], renewed.Story);
        Assert.True(high.IsVisible);
        Assert.NotSame(closed, manager.PushWindow<OtherWindow>());
    });

    [Fact]
    public void What_an_opaque_window_covers_sleeps_until_it_is_on_top_again() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        var low = manager.PushWindow<PlainWindow>();
        var glass = manager.PushWindow<GlassWindow>();
        Assert.True(low.Owner.ActiveSelf);
        var high = manager.PushWindow<OtherWindow>();
        Assert.Equal((false, false), (low.Owner.ActiveSelf, glass.Owner.ActiveSelf));

        manager.PopWindow(high);
        Assert.Equal((true, true), (low.Owner.ActiveSelf, glass.Owner.ActiveSelf));
        manager.PushWindow<OtherWindow>();
        ManyWindow? next = null;
        manager.OnWindowClosed += _ => next ??= manager.PushWindow<ManyWindow>();
        manager.PopAllWindows();
        Assert.Equal([glass, next!], manager.Windows);
    });

    [Fact]
    public void A_popup_is_seen_a_frame_later_with_all_around_it_waiting() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        manager.PushWindow<PlainWindow>();
        var popup = manager.PushWindow<QuestionWindow>();
        manager.OnBackButtonPressed();
        Assert.Equal((false, true), (popup.IsVisible, manager.IsEventsProcessingPaused));
        stage.Frames(1);
        Assert.Equal((true, false), (popup.IsVisible, manager.IsEventsProcessingPaused));
        popup.IsEventBlocked = true;
        Assert.True(manager.IsEventsProcessingPaused);

        // It closes with a movement; the window above it stays for the frame in which it gets its background back.
        var above = manager.PushWindow<OtherWindow>();
        manager.PopWindow(above);
        manager.PopWindow(above);
        Assert.True(above.Owner.ActiveSelf);
        stage.Seconds(1);
        Assert.False(above.Owner.ActiveSelf);
        int presses = 0;
        var panel = popup.Node.Find("panel")!.Owner.GetComponent<Control>()!;
        panel.Click += () => presses++;
        stage.Click(panel);
        manager.OnBackButtonPressed();
        Assert.True(manager.IsTopWindow(popup));
        stage.Click(panel);
        manager.OnBackButtonPressed();
        Assert.Equal((1, 1), (presses, popup.Answers));
        stage.Seconds(1);
        Assert.False(manager.IsInStack(popup));

        manager.PushWindow<QuestionWindow>();
        stage.Seconds(1);
        stage.Click(panel);
        Assert.Equal(2, presses);
    });

    [Fact]
    public void Windows_that_are_not_on_top_go_with_a_warning() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        var low = manager.PushWindow<PlainWindow>();
        var (first, second) = (manager.PushWindow<ManyWindow>(), manager.PushWindow<ManyWindow>());
        manager.PopWindow(low);
        Assert.Contains(game.Log.Lines, x => x.Contains("Window stack top is '[GameTests.UI.ManyWindow]' while popping 'PlainWindow'"));
        Assert.Equal([first, second], manager.Windows);
        manager.PopAllWindows();
        stage.Frames(1);
        Assert.Equal((false, true), (first.IsAlive(), second.IsAlive()));
    });

    [Fact]
    public void A_window_that_fails_leaves_the_others_as_they_were() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var low = stage.Manager.PushWindow<PlainWindow>();
        stage.Manager.OnWindowClosed += _ => throw new InvalidOperationException("a listener fails");
        var failing = stage.Manager.PushWindow<FailingWindow>();
        stage.Frames(1);
        game.Log.ExpectError("it can't be shown");
        game.Log.ExpectError("it can't be hidden");
        game.Log.ExpectError("a listener fails");
        Assert.Equal((false, true), (failing.Owner.ActiveSelf, failing.IsCached));
        game.Log.ExpectError("RunInParrallel");
        Assert.Equal([low], stage.Manager.Windows);
        stage.Manager.OnBackButtonPressed();
        Assert.Equal("back", low.Story[^1]);
        Assert.Throws<UIException>(() => stage.Manager.PushWindow(typeof(Nowhere)));
        Assert.Throws<InvalidOperationException>(() => stage.Manager.PushWindow<FailingWindow>(new PlainWindow.WindowArgs()));
        Assert.Equal([low], stage.Manager.Windows);
        Assert.Empty(stage.Engine.Scenes.FindAll<FailingWindow>(includeInactive: true));
    });

    [Fact]
    public void A_popup_that_fails_on_its_way_out_is_gone_all_the_same() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var waiting = stage.Manager.PushModalWindowAsync<QuestionWindow>();
        stage.Seconds(1);
        var question = stage.Manager.GetWindow<QuestionWindow>()!;
        question.FailAtMoving();
        stage.Engine.Scenes.FindAll<BlurredBGRoot>().Single().GetComponent<Control>()!.Destroy();
        stage.Frames(1);
        stage.Manager.OnBackButtonPressed();
        stage.Seconds(1);
        game.Log.ExpectError("belongs to no object");
        game.Log.ExpectError("NullReferenceException");
        Assert.Equal((true, false, 0), (waiting.IsCompleted, question.Owner.ActiveSelf, stage.Manager.Windows.Count()));
    });

    [Fact]
    public void An_overlay_that_fails_while_it_is_hidden_is_gone_all_the_same() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        stage.Manager.ShowOverlay<TutorialOverlay>()!.ShowTutorialMessage(
            LocKeys.attentionTitle, TutorialOverlay.MessageType.Dialog, showMentor: false, onClose: () => throw new InvalidOperationException("nobody listens"));
        Assert.True(stage.Manager.HideOverlayWithResult<TutorialOverlay>());
        game.Log.ExpectError("nobody listens");
        Assert.False(stage.Manager.IsOverlayVisible<TutorialOverlay>());
    });

    [Fact]
    public void A_window_that_cannot_be_made_ahead_keeps_no_other_from_it() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var resources = stage.Engine.Resources;
        resources.Add("Windows/AdsGiftWindow", new TemplateReader(resources).Read("<Box/>", "a window without its class"));
        for (var preloading = stage.Manager.PreloadWindows(); !preloading.IsDone;)
            stage.Frames(1);
        game.Log.ExpectError("AdsGiftWindow: required component not found");
        game.Log.ExpectError("NullReferenceException");
        Assert.Contains(game.Log.Lines, x => x.Contains("windows are ready"));
    });

    [Fact]
    public void A_window_that_is_closed_while_it_opens_is_never_seen() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        var window = stage.Manager.PushWindow<HastyWindow>();
        stage.Frames(3);
        Assert.Equal((false, false), (window.IsVisible, window.Owner.ActiveSelf));
    });

    [Fact]
    public void Waiting_for_a_window_ends_with_it_or_when_nobody_waits_any_more() => TestGame.Run(async game =>
    {
        using var stage = new InterfaceStage(game);
        var manager = stage.Manager;
        using var impatience = new CancellationTokenSource();
        var waiting = manager.PushModalWindowAsync(new PlainWindow.WindowArgs(), impatience.Token);
        await impatience.CancelAsync();
        await waiting;
        Assert.True(manager.IsInStack<PlainWindow>());

        var shown = manager.PushWindowAndWaitToShownAsync<QuestionWindow>();
        Assert.False(shown.IsCompleted);
        var question = await shown;
        Assert.True(question.IsVisible);
        manager.RemoveWindow<QuestionWindow>();
        Assert.Throws<UIException>(() => manager.PushWindowSection<OtherWindow, GlassWindow>(x => x.Node));
    });

    [Fact]
    public void It_is_known_whether_a_pointer_touches_the_interface_or_the_game() => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        stage.Engine.Input.ReportMouse(new Vector2(540, 960));
        stage.Frames(1);
        Assert.Equal(WindowManager.PointerOverUIResult.PassUI, WindowManager.IsPointerOverUIObject(hitOnlyFilter: true));
        stage.Manager.PushWindow<GlassWindow>().Owner.AddComponent<RaycastTarget>();
        Assert.Equal(WindowManager.PointerOverUIResult.OnUI, WindowManager.IsPointerOverUIObject());
        Assert.Equal(WindowManager.PointerOverUIResult.OnFilteredUI, WindowManager.IsPointerOverUIObject(hitOnlyFilter: true));

        // Nobody means what lies behind a window.
        stage.Manager.PushWindow<OtherWindow>();
        Assert.Equal(WindowManager.PointerOverUIResult.OnUI, WindowManager.IsPointerOverUIObject(hitOnlyFilter: true));
    });

    [Theory]
    [InlineData(1080, 1920, 1080, 0)]
    [InlineData(1920, 1080, 1080, 3413.3f - 1080)]
    public void The_interface_keeps_its_width_on_a_broad_screen_and_knows_what_is_beside_it(int width, int height, float actual, float beside) => TestGame.Run(game =>
    {
        using var stage = new InterfaceStage(game);
        stage.Engine.Screen.Resize(width, height, 160);
        Assert.Equal(actual, stage.Manager.ActualScreenSize.X, 0.1f);
        Assert.Equal(beside, stage.Manager.DeltaScreenWidth, 0.1f);
        var seen = stage.Manager.UICamera!.WorldToScreen(new Vector3(0, stage.Manager.FullScreenSize.Y / 2, 0));
        Assert.Equal(height, seen.Y, 0.1f);

        // Nothing beside the window gets through it.
        stage.Manager.PushWindow<PlainWindow>();
        stage.Frames(1);
        Assert.NotNull(stage.Engine.Interface.FindHit(new Vector2(1, 1)));
    });
}
