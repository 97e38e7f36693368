/*
 * Marks the chosen and the wanted element on a fixed set of buttons, which OnCreate collects once.
 * The base class calls UpdateView when the target or the shooting changes and Show when the
 * element does; this class adds the step of the catch as a further trigger. UpdateView works the
 * whole row out anew from CatchManager and TutorialManager, so the tutorial arrow is all that it
 * remembers between calls.
 */
using OrvikClient.App;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>A row of elements to choose from. What the creature's weak point wants pulses.</summary>
public sealed class CatchMagicButtons : CatchMagicControl
{
    private readonly SceneObject pRoot;
    private readonly SceneObject? lbTapHere;
    private SceneObject? pTutorialArrow;
    [NotCopied]
    private MagicButtonView[] buttons = [];

    public void UpdateControlMode(ClientSettings.CatchMode m)
    {
        // The pattern covers both modes before the && applies, so without complex controls the row
        // is hidden in Joystick as well.
        pRoot.SetActive(m is ClientSettings.CatchMode.Joystick or ClientSettings.CatchMode.StaticControls && CatchManager.S.ComplexControlsEnabled);
        UpdateView();
    }

    public void SetArrowTextVisibilty(bool isVisible) => lbTapHere?.SetActive(isVisible);

    protected override void OnCreate() => buttons = [.. Owner.GetComponentsInChildren<MagicButtonView>(includeInactive: true)];

    protected override void OnStart()
    {
        base.OnStart();
        var catching = CatchManager.S;
        catching.OnCurrentStepChanged += UpdateView;
        if (!catching.ComplexControlsEnabled)
            pRoot.SetActive(false);
        UpdateView();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        CatchManager.S?.OnCurrentStepChanged -= UpdateView;
    }

    protected override void UpdateView()
    {
        var catching = CatchManager.S;
        if (!catching.ComplexControlsEnabled)
            return;
        var current = catching.MagicType;
        bool isTutorial = TutorialManager.TutorialActive;
        bool mustChange = TutorialManager.NeedsOtherMagic;
        pTutorialArrow?.SetActive(mustChange && catching.CurrentStep == CatchManager.StepType.Catch);
        // The arrow has just been hidden above. Dropping the reference keeps later calls from
        // showing it again, even if another element is needed later.
        if (!mustChange && catching.CurrentStep == CatchManager.StepType.Catch)
            pTutorialArrow = null;
        var wanted = isTutorial ? MagicElementsType.Fire : RequiredTarget;
        foreach (var button in buttons)
        {
            button.SetPressed(button.magicType == current);
            button.SetRequired(button.magicType == wanted && wanted != current);
        }
    }

    protected override void Show(MagicElementsType element)
    {
        UpdateView();
        if (TutorialManager.TutorialActive)
            AnalyticsController.TrackEvent(MetricaKeys.tut2ndCreatureMagic);
    }
}
