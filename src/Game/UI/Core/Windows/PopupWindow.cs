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

    public enum BlurModeType
    {
        /// <summary>Blurred on a telephone's layout, plain on a tablet's.</summary>
        OnlyIfNormalSize = 0,
        ForceOn = 1,
        ForceOff = 2,
    }

    public virtual bool ShowTopPanel => false;

    public virtual bool ShowButtonsPanel => false;

    /// <summary>It is on its way out, and takes no more answers until it is shown again.</summary>
    [NotCopied]
    public bool IsClosing { get; private set; }

    /// <summary>Enter presses its green button; false where that would be done in haste.</summary>
    public virtual bool IsAnsweredByEnter => true;

    public virtual BlurModeType BlurMode => BlurModeType.OnlyIfNormalSize;

    protected override WindowStyle InternalWindowStyle => WindowStyle.ShowWithFrameDelay | (IsBlurred ? WindowStyle.BluredBackground : 0);

    private bool IsBlurred =>
        BlurMode == BlurModeType.ForceOn || (BlurMode == BlurModeType.OnlyIfNormalSize && GameManager.S?.UISizeType == UISizeType.Phone);

    public override void OnBackButtonPressed() => OnCloseClick();

    /// <summary>Plays the hide movement, when there is one, and closes the popup.</summary>
    public virtual void OnCloseClick()
    {
        if (IsClosing)
            return;
        IsClosing = true;

        // A movement that fails is no reason to stay.
        if (!Log.Try(BeginLeaving) || AnimManager is not { HasAnimation: true })
            Leave();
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

    private protected sealed override void Renew()
    {
        IsClosing = false;
        LetPointerIn(true);
    }

    protected override void OnAfterShow() => AnimManager?.Showing();

    /// <summary>Once after the player has closed it, however often he has pressed.</summary>
    protected virtual void OnClosed()
    {
    }

    private void BeginLeaving()
    {
        PlaySound(WindowManager.S.DefaultWindowClosingSound);
        LetPointerIn(false);
        AnimManager?.Hiding(Leave);
    }

    /// <summary>A popup that did not get away can be closed again.</summary>
    private void Leave()
    {
        if (Log.Try(ClosePopupWindow) || !WindowManager.S.IsInStack(this))
            OnClosed();
        else
            Renew();
    }

    /// <summary>What is pressed in a popup that goes would begin something that has no place any more.</summary>
    private void LetPointerIn(bool isLetIn) => GetComponent<Control>()?.LetsPointerIn = isLetIn;
}
