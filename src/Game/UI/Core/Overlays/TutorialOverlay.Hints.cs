using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using RuvAzor.Data;

namespace OrvikClient.UI.Core;

/// <content>Bubbles that point at controls. Several can be there together; a tap takes them all away.</content>
public sealed partial class TutorialOverlay
{
    private const int LoggedLength = 64;

    private readonly RectNode pHint;
    private readonly TutorialHintPanel pHintPrefab;

    [NotCopied]
    private readonly List<TutorialHintPanel> hintsList = new(4);

    private HintShowEventArgs? hintWithDelay;
    private float hintDelayTimer = -1;

    public delegate void BeforeHintShowEvent(HintShowEventArgs args);

    /// <summary>A hint is about to appear; handlers may change or cancel it.</summary>
    public event BeforeHintShowEvent? OnBeforeHintShow;

    public event Action? OnHintsHidden;

    public enum HintSide
    {
        Top = 0,
        Bottom = 1,
        Bottom_ArrowDown = 2,
    }

    public bool HasHintsVisible => pHint.Owner.ActiveSelf;

    public void ShowHintFor(Component srcObject, string message, HintSide side, float heightOffset = 0) =>
        Request(new HintShowEventArgs { SrcObject = srcObject, Message = message, Side = side, HeightOffset = heightOffset }, 0);

    /// <summary>A hint that a player sees once: a flag in his profile remembers it. One that waits takes the place of another that waits.</summary>
    /// <param name="srcObject">What it points at.</param>
    /// <param name="message">Ready to be read.</param>
    /// <param name="side">Where the bubble stands.</param>
    /// <param name="hintType">The flag; 0 for none.</param>
    /// <param name="hintType2">The flag when it is one of the second set.</param>
    /// <param name="showDelay">Seconds until it appears.</param>
    /// <param name="showMentor">Told to those who listen to <see cref="OnBeforeHintShow"/>.</param>
    /// <param name="completeOnShow">Sets the flag when it appears.</param>
    /// <param name="heightOffset">Further away from the control than usual.</param>
    public void ShowHintFor(
        Component srcObject,
        string message,
        HintSide side,
        TutorialHintType hintType,
        TutorialHintType2 hintType2 = 0,
        float showDelay = 0,
        bool showMentor = false,
        bool completeOnShow = false,
        float heightOffset = 0)
    {
        Log.Log($"ShowHintFor: '{srcObject.GetFullPath()}' a='{side}' delay={showDelay}s message='{message.ClampWithEllepsis(LoggedLength)}'");
        Request(
            new HintShowEventArgs
            {
                SrcObject = srcObject,
                Message = message,
                Side = side,
                HintType = hintType2 == 0 ? hintType : null,
                HintType2 = hintType2 == 0 ? null : hintType2,
                ShowMentor = showMentor,
                CompleteOnShow = completeOnShow,
                HeightOffset = heightOffset,
            },
            showDelay);
    }

    public void HideAllHints()
    {
        if (!HasHintsVisible)
            return;
        Log.Log("HideAllHints");
        pHint.Owner.SetActive(false);
        foreach (var hint in hintsList)
            hint.Owner.Destroy();
        hintsList.Clear();
        clickTimer = -1;
        ForgetWaiting();
        OnHintsHidden?.Invoke();
        mentor.SetActive(false);
    }

    public void EnableHintMentor(bool v) => mentor.SetActive(v);

    private void Request(HintShowEventArgs hint, float delay)
    {
        pHint.Owner.SetActive(true);
        mentor.SetActive(false);
        clickTimer = clickTimeoutSec;
        if (delay > 0)
            (hintWithDelay, hintDelayTimer) = (hint, delay);
        else
            TrySpawnHint(hint);
    }

    /// <summary>True while a hint waits for its time.</summary>
    private bool AwaitHint()
    {
        if (hintDelayTimer < 0 || hintWithDelay is not { } hint)
            return false;
        hintDelayTimer -= Frame.UnscaledDelta;
        if (hintDelayTimer <= 0)
            TrySpawnHint(hint);
        return true;
    }

    private void TrySpawnHint(HintShowEventArgs hint)
    {
        if (IsSeen(hint))
        {
            HideAllHints();
            return;
        }

        OnBeforeHintShow?.Invoke(hint);
        if (hint.Cancel || !hint.SrcObject.IsAlive())
        {
            HideAllHints();
            return;
        }

        ForgetWaiting();
        var panel = pHintPrefab.Instantiate(pHint);
        panel.Owner.SetActive(true);
        panel.Init(hint.SrcObject!, hint.HeightOffset, hint.Message, hint.Side);
        hintsList.Add(panel);
        pHint.RecursiveUpdateLayout();
    }

    /// <summary>Asks the player's profile, and notes there what is about to be seen.</summary>
    private static bool IsSeen(HintShowEventArgs hint)
    {
        if (hint.HintType is { } first and not 0)
        {
            if (first.IsCompleted())
                return true;
            if (hint.CompleteOnShow)
                first.MakeCompleted();
        }
        else if (hint.HintType2 is { } second and not 0)
        {
            if (second.IsCompleted())
                return true;
            if (hint.CompleteOnShow)
                second.MakeCompleted();
        }

        return false;
    }

    private void ForgetWaiting() => (hintWithDelay, hintDelayTimer) = (null, -1);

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
