using OrvikClient.App;
using OrvikClient.MainScreen;

namespace OrvikClient.UI.Core;

/// <summary>
/// A window in front of others, which comes and goes with a movement. Its close button and the back key call <see cref="OnCloseClick"/>.
/// </summary>
public abstract class PopupWindow : BaseWindow, ITopPanelHider
{
    /// <summary>The movement; the part <c>Popup</c> brings one along.</summary>
    protected PopupWindowAnimationManager? AnimManager;

    [NotCopied]
    private bool wasOpened;

    public enum BlurModeType
    {
        /// <summary>Blurred on a telephone's layout, plain on a tablet's.</summary>
        OnlyIfNormalSize = 0,
        ForceOn = 1,
        ForceOff = 2,
    }

    public virtual bool ShowTopPanel => false;

    public virtual bool ShowButtonsPanel => false;

    public virtual BlurModeType BlurMode => BlurModeType.OnlyIfNormalSize;

    protected override WindowStyle InternalWindowStyle => WindowStyle.ShowWithFrameDelay | (IsBlurred ? WindowStyle.BluredBackground : 0);

    private bool IsBlurred =>
        BlurMode == BlurModeType.ForceOn || (BlurMode == BlurModeType.OnlyIfNormalSize && GameManager.S?.UISizeType == UISizeType.Phone);

    public override void OnBackButtonPressed() => OnCloseClick();

    /// <summary>Plays the hide movement, when there is one, and closes the popup.</summary>
    public virtual void OnCloseClick()
    {
        if (AnimManager is not { HasAnimation: true })
        {
            Leave();
            return;
        }

        wasOpened = false;
        LetPointerIn(false);
        AnimManager.Hiding(Leave);
    }

    /// <summary>Closes the popup now.</summary>
    public void ClosePopupWindow()
    {
        if (!WindowManager.S.IsInStack(this))
            return;
        WindowManager.S.PopWindow(this);
        TopPanelOverlay.S?.ResetToDefaultTopBottomPanelAnimation();
    }

    protected override void OnAwake() => AnimManager ??= Owner.GetComponentInChildren<PopupWindowAnimationManager>(includeInactive: true);

    protected override void OnAfterShow()
    {
        if (wasOpened || AnimManager is not { HasAnimation: true })
            return;
        wasOpened = true;
        AnimManager.Showing();
    }

    protected override void OnBeforeHide()
    {
        wasOpened = false;
        LetPointerIn(true);
    }

    /// <summary>Once after the player has closed it, however often he has pressed.</summary>
    protected virtual void OnClosed()
    {
    }

    private void Leave()
    {
        ClosePopupWindow();
        OnClosed();
    }

    /// <summary>What is pressed in a popup that goes would begin something that has no place any more.</summary>
    private void LetPointerIn(bool isLetIn) => GetComponent<Control>()?.LetsPointerIn = isLetIn;
}
