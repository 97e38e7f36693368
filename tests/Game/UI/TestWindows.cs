using OrvikClient.UI.Core;

namespace GameTests.UI;

/// <summary>A window that fills the screen and notes what happens to it.</summary>
public class PlainWindow : BaseWindow
{
    public List<string> Story { get; } = [];

    public sealed class WindowArgs : BaseWindowArgs;

    public override void OnBackButtonPressed() => Story.Add("back");

    protected override void OnAwake() => Story.Add("awake");

    protected override void OnAfterCreated() => Story.Add(Args<WindowArgs>() == null ? "created" : "created with arguments");

    protected override void OnAfterShow() => Story.Add("shown");

    protected override void OnBeforeHide() => Story.Add("hiding");

    protected override void OnAddedToCache() => Story.Add("cached");
}

public sealed class OtherWindow : PlainWindow;

public sealed class GlassWindow : PlainWindow
{
    protected override WindowStyle InternalWindowStyle => WindowStyle.TransparentView | WindowStyle.TransparentInput | WindowStyle.IgnorePopAllWindows;
}

/// <summary>With arguments it fails even earlier.</summary>
public sealed class FailingWindow : PlainWindow
{
    protected override void OnAfterCreated()
    {
        if (Args<WindowArgs>() != null)
            throw new InvalidOperationException("it can't be created");
    }

    protected override void OnAfterShow() => throw new InvalidOperationException("it can't be shown");

    protected override void OnBeforeHide() => throw new InvalidOperationException("it can't be hidden");
}

public sealed class ManyWindow : PlainWindow
{
    protected override WindowStyle InternalWindowStyle => WindowStyle.MultipleInstances;
}

public sealed class QuestionWindow : PopupWindow, IGameEventQueueBlocker
{
    public bool IsEventBlocked { get; set; }

    public int Answers { get; private set; }

    public override BlurModeType BlurMode => BlurModeType.ForceOn;

    /// <summary>Its panel has no place that could move.</summary>
    public void FailAtMoving() => AnimManager = new PopupWindowAnimationManager { AnimationType = PopupWindowAnimationManager.AnimType.Scale };

    public override void OnCloseClick()
    {
        base.OnCloseClick();
        Answers++;
    }
}

/// <summary>Closes itself as soon as its background is there.</summary>
public sealed class HastyWindow : PopupWindow
{
    public override BlurModeType BlurMode => BlurModeType.ForceOn;

    protected override void OnAfterBgBlurred(BlurredBGRoot image) => ClosePopupWindow();
}

/// <summary>Has no template.</summary>
public sealed class Nowhere : PlainWindow;
