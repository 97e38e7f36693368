using OrvikClient.Helpers;
using OrvikClient.MainScreen;
using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>
/// Guidance above the windows: messages of the mentor (here), hints that point at a control, and controls that have to be pressed. A tap
/// counts only after <see cref="clickTimeoutSec"/>, so that nobody misses a text by accident.
/// </summary>
public sealed partial class TutorialOverlay : UIOverlay<TutorialOverlay>, IGameEventQueueBlocker
{
    private static readonly LogCat Log = new("Tutorial");

    private readonly SceneObject pRoot;
    private readonly float clickTimeoutSec = 1;
    private readonly RectNode windowRT;
    private readonly Text? lbTitle;
    private readonly Text lbMessage;
    private readonly SceneObject pHider;
    private readonly SceneObject btContinue;
    private readonly SceneObject mentor;

    /// <summary>Seconds until a tap counts; negative when it does.</summary>
    private float clickTimer = -1;

    private MessageType? messageType;
    private Action? onCloseMessage;

    /// <summary>A message was closed.</summary>
    public event Action? OnDialogsHidden;

    public enum MessageType
    {
        /// <summary>Darkens the screen; a tap goes on.</summary>
        Dialog = 0,

        /// <summary>A tap goes on.</summary>
        TransparentDialog = 1,

        /// <summary>Stays until it is closed by code.</summary>
        StaticPopup = 2,
    }

    public enum OffsetType
    {
        Default = 0,
        GPSIssuesHint = 1,
        GPSLinkHint = 2,
        EnergyDepletionHint = 3,
        NewCatchingInfo = 4,
    }

    /// <summary>Where the last message stood.</summary>
    public OffsetType CurrentOffsetType { get; set; }

    public bool IsMessageVisible => pRoot.ActiveSelf;

    public bool IsEventBlocked => IsMessageVisible;

    private bool IsClosedByTap => messageType is MessageType.Dialog or MessageType.TransparentDialog;

    public void ShowTutorialMessage(LocKey message, MessageType type, bool showMentor, Action? onClose = null, OffsetType offsetType = OffsetType.Default) =>
        ShowTutorialMessage(null, message, type, showMentor, onClose, offsetType);

    /// <summary>Shows a message in place of the last one, which is closed.</summary>
    public void ShowTutorialMessage(LocKey? title, LocKey message, MessageType type, bool showMentor, Action? onClose = null, OffsetType offsetType = OffsetType.Default)
    {
        CurrentOffsetType = offsetType;
        PlaceMessage(offsetType);
        if (IsMessageVisible)
            CloseMessage();
        messageType = type;
        pRoot.SetActive(true);
        mentor.SetActive(showMentor);
        pHider.SetActive(type == MessageType.Dialog);
        btContinue.SetActive(type != MessageType.StaticPopup);
        if (lbTitle != null)
        {
            lbTitle.Owner.SetActive(title != null);
            lbTitle.Value = title is { } key ? ((DialogText)key).Value : "";
        }

        lbMessage.Value = ((DialogText)message).Value;
        pRoot.RecursiveUpdateLayout();
        lbMessage.Align = lbMessage.LineCount < 2 ? TextAlign.Center : TextAlign.Left;
        if (type != MessageType.StaticPopup)
            clickTimer = clickTimeoutSec;
        onCloseMessage = onClose ?? onCloseMessage;
    }

    /// <summary>For routines: yields until no message is visible.</summary>
    public IWait ShowTutorialMessageAndWait(LocKey message, MessageType type, bool showMentor, OffsetType offsetType = OffsetType.Default)
    {
        ShowTutorialMessage(message, type, showMentor, null, offsetType);
        return Wait.Until(WaitUntilVisible);
    }

    /// <summary>True when no message is visible.</summary>
    public bool WaitUntilVisible() => !IsMessageVisible;

    public void CloseMessage()
    {
        var closed = onCloseMessage;
        onCloseMessage = null;
        closed?.Invoke();
        if (messageType != null)
            OnDialogsHidden?.Invoke();
        messageType = null;
        pRoot.SetActive(false);
        clickTimer = -1;
        TopPanelOverlay.S?.EnableDialogMentor(false);
    }

    public override void OnShow(ShowOverlayArgs? args)
    {
        pHint.Owner.SetActive(false);
        tutorialArrowRoot.Owner.SetActive(false);
        pRoot.SetActive(false);
        mentor.SetActive(false);
        WindowManager.S.OnBeforeWindowShown += MakeRoom;
        Engine.Screen.Resized += Screen_Resized;
    }

    public override void OnHide(HideOverlayArgs? args)
    {
        if (WindowManager.S is { } manager)
            manager.OnBeforeWindowShown -= MakeRoom;
        Engine.Screen.Resized -= Screen_Resized;
        CloseMessage();
        Clear();
    }

    /// <summary>Ends the forced press and all hints; a message stays.</summary>
    public override void Clear()
    {
        EndForcedPress();
        HideAllHints();
    }

    public override UiProcessState OnBackButtonPressed()
    {
        if (!IsClosedByTap)
            return UiProcessState.None;
        CloseMessage();
        return UiProcessState.Handled;
    }

    protected override void OnUpdate()
    {
        if (AwaitHint())
            return;
        if (clickTimer >= 0)
            clickTimer -= Frame.UnscaledDelta;
        if (clickTimer >= 0 || !WindowManager.IsUserAnytherePressedUp())
            return;
        if (IsClosedByTap)
            CloseMessage();
        else if (HasHintsVisible)
            HideAllHints();
        else
            return;
        clickTimer = clickTimeoutSec;
    }

    protected override void OnLateUpdate() => FollowForcedPress();

    private void MakeRoom(BaseWindow window)
    {
        CloseMessage();
        HideAllHints();
    }
}
