using OrvikClient.App;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <content>Panels that slide and fade in and out with the steps.</content>
public sealed partial class CatchWindow
{
    private const float PanelSeconds = 0.35f;

    private readonly RectNode pTopPanel;
    private readonly Control pTimer;
    private readonly Control joystickArea;
    private readonly Control pTargetDeviation;
    private readonly RectNode pMagicButtonsRoot;
    private readonly RectNode pAbilities;

    /// <summary>Where panels stand in sight, and how far from there they are out of it.</summary>
    [NotCopied]
    private readonly Dictionary<RectNode, (Vector2 Place, Vector2 Away)> slides = [];

    private Tween Slide(RectNode panel, bool isShown)
    {
        Tween.Kill(panel);
        var (place, away) = slides[panel];
        return panel.MoveTo(isShown ? place : place + away, PanelSeconds).Eased(Ease.OutCubic);
    }

    private static void Fade(Control panel, bool isShown)
    {
        Tween.Kill(panel);
        float from = panel.Alpha, to = isShown ? 1 : 0;
        Tween.Run(panel, PanelSeconds, t => panel.Alpha = float.Lerp(from, to, t));
    }

    private void HidePanels()
    {
        foreach (var panel in new[] { pTimer, joystickArea, pTargetDeviation })
            panel.Alpha = 0;
        foreach (var (panel, away) in new[] { (pTopPanel, new Vector2(0, 300)), (pMagicButtonsRoot, new Vector2(0, -400)), (pAbilities, new Vector2(300, 0)) })
        {
            slides[panel] = (panel.AnchoredPosition, away);
            panel.AnchoredPosition += away;
        }

        pMagicButtonsRoot.Owner.SetActive(false);
    }

    private void PlayUIStartAnim(bool forward)
    {
        Slide(pTopPanel, forward);
        Fade(pTimer, forward);
        if (CatchManager.S.Desc is { cType: <= CatchType.PointOfInterestCapture })
            PlayUIMagicButtonsAnim(forward);
    }

    private void PlayUIControlsAnim(bool forward)
    {
        var type = CatchManager.S.Desc!.cType;
        if (type == CatchType.Auto)
            return;
        if (type == CatchType.PowerMeter)
        {
            pAttackPowerMeter.SetActive(forward);
            joystickSensor.SetAvailable(false);
            return;
        }

        Fade(joystickArea, forward);
        Fade(pTargetDeviation, forward);
        if (!TutorialManager.TutorialActive)
            Slide(pAbilities, forward);
    }

    private void PlayUIMagicButtonsAnim(bool forward)
    {
        if (TutorialManager.TutorialActive && TutorialManager.IsFirstCatch)
            return;
        var root = pMagicButtonsRoot.Owner;
        if (forward)
            root.SetActive(true);
        Slide(pMagicButtonsRoot, forward).Then(() =>
        {
            root.SetActive(forward);
            if (forward && TutorialManager.TutorialActive)
                buttons.SetArrowTextVisibilty(true);
        });
    }
}
