using OrvikClient.Helpers;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.App;

/// <summary>
/// Hints that come by themselves after the tutorial, where a screen has something new: of a visible overlay first, else of the window on top.
/// </summary>
public sealed class SoftTutorialHints : Singleton<SoftTutorialHints>
{
    private bool autoHintsEnabled;

    public bool AutoHintsEnabled
    {
        get => autoHintsEnabled;
        set
        {
            if (autoHintsEnabled == value)
                return;
            autoHintsEnabled = value;
            TutorialOverlay.S?.HideAllHints();
            if (value)
                UpdateAutoHint();
        }
    }

    public static LocKey GetKey(TutorialHintType t) => new($"TutorialHint/{t}");

    public static LocKey GetKey(TutorialHintType2 t) => new($"TutorialHint/{t}");

    /// <summary>Looks for a hint and gives it.</summary>
    public void UpdateAutoHint()
    {
        if (!autoHintsEnabled || TutorialManager.TutorialActive)
            return;
        TutorialOverlay.S.HideAllHints();
        var offers = WindowManager.S.VisibleOverlays.OfType<ITutorialHintProvider>().Select(x => x.GetTutorialHint());
        var hint = offers.FirstOrDefault(x => x != null) ?? (WindowManager.S.GetTopWindow<BaseWindow>() as ITutorialHintProvider)?.GetTutorialHint();
        if (hint == null)
            return;
        string text = Localizer.Get(hint.HintType2 != 0 ? GetKey(hint.HintType2) : GetKey(hint.HintType));
        TutorialOverlay.S.ShowHintFor(hint.Object, text, hint.Side, hint.HintType, hint.HintType2, hint.ShowDelay, hint.ShowMentor, hint.CompleteOnShow);
    }

    protected override void OnStart() => WindowManager.OnCreated(manager =>
    {
        manager.OnAfterWindowOpened += OnWindowOpened;
        manager.OnWindowClosed += OnWindowClosed;
    });

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (WindowManager.S is not { } manager)
            return;
        manager.OnAfterWindowOpened -= OnWindowOpened;
        manager.OnWindowClosed -= OnWindowClosed;
    }

    private void OnWindowOpened(BaseWindow window) => UpdateAutoHint();

    private void OnWindowClosed(BaseWindow window)
    {
        if (autoHintsEnabled && !TutorialManager.TutorialActive)
            TutorialOverlay.S.HideAllHints();
    }
}
