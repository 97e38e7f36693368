using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <summary>Guidance above the windows: messages of the mentor, hints that point at a control, and controls that have to be pressed.</summary>
public sealed class TutorialOverlay : UIOverlay<TutorialOverlay>, IGameEventQueueBlocker
{
    public delegate void BeforeHintShowEvent(HintShowEventArgs args);

    /// <summary>A hint is about to appear; handlers may change or cancel it.</summary>
    public event BeforeHintShowEvent? OnBeforeHintShow;

    public event Action? OnDialogsHidden;

    public event Action? OnHintsHidden;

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

    public enum HintSide
    {
        Top = 0,
        Bottom = 1,
        Bottom_ArrowDown = 2,
    }

    public enum ForceArrowSide
    {
        None = 0,
        Left = 1,
        Top = 2,
        Right = 3,
        Bottom = 4,
    }

    public OffsetType CurrentOffsetType { get; set; }

    public bool IsMessageVisible => false;

    public bool IsEventBlocked => IsMessageVisible;

    public bool HasHintsVisible => false;

    public void ShowTutorialMessage(LocKey message, MessageType type, bool showMentor, Action? onClose = null, OffsetType offsetType = OffsetType.Default) =>
        ShowTutorialMessage(null, message, type, showMentor, onClose, offsetType);

    public void ShowTutorialMessage(LocKey? title, LocKey message, MessageType type, bool showMentor, Action? onClose = null, OffsetType offsetType = OffsetType.Default) =>
        OnDialogsHidden?.Invoke();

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
    }

    public void ShowHintFor(Component srcObject, string message, HintSide side, float heightOffset = 0) =>
        OnBeforeHintShow?.Invoke(new HintShowEventArgs { SrcObject = srcObject, Message = message, Side = side, HeightOffset = heightOffset });

    /// <summary>A hint that is shown once in a player's life: the flag in his profile tells.</summary>
    public void ShowHintFor(
        Component srcObject,
        string message,
        HintSide side,
        TutorialHintType hintType,
        TutorialHintType2 hintType2 = 0,
        float showDelay = 0,
        bool showMentor = false,
        bool completeOnShow = false,
        float heightOffset = 0) => ShowHintFor(srcObject, message, side, heightOffset);

    public void HideAllHints() => OnHintsHidden?.Invoke();

    public void EnableHintMentor(bool v)
    {
    }

    /// <summary>Lifts a copy of a control above everything, with an arrow at it.</summary>
    public void ForcePressOn<T>(T srcObject, ForceArrowSide arrow)
        where T : Component
    {
    }

    public override void OnShow(ShowOverlayArgs? args)
    {
    }

    public override void OnHide(HideOverlayArgs? args)
    {
    }

    public override void Clear() => HideAllHints();

    public override UiProcessState OnBackButtonPressed() => UiProcessState.None;

    /// <summary>One hint to be shown.</summary>
    public sealed class HintShowEventArgs
    {
        public Component? SrcObject { get; set; }

        /// <summary>Further away from the control than usual.</summary>
        public float HeightOffset { get; set; }

        public string Message { get; set; } = "";

        public HintSide Side { get; set; }

        public TutorialHintType? HintType { get; set; }

        public TutorialHintType2? HintType2 { get; set; }

        public bool Cancel { get; set; }

        public bool ShowMentor { get; set; }

        public bool CompleteOnShow { get; set; }
    }
}
