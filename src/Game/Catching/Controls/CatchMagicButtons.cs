using OrvikClient.App;
using OrvikClient.Platform;
using RuvAzor.Data;

namespace OrvikClient.Catching;

/// <summary>A row of elements to choose from. What the creature's weak point wants pulses.</summary>
public sealed class CatchMagicButtons : Component
{
    private readonly SceneObject pRoot;
    private readonly SceneObject? lbTapHere;
    private SceneObject? pTutorialArrow;
    [NotCopied]
    private MagicButtonView[] buttons = [];

    private MagicElementsType requiredTarget;

    public void UpdateControlMode(ClientSettings.CatchMode m)
    {
        pRoot.SetActive(m is ClientSettings.CatchMode.Joystick or ClientSettings.CatchMode.StaticControls && CatchManager.S.ComplexControlsEnabled);
        UpdateView();
    }

    public void SetArrowTextVisibilty(bool isVisible) => lbTapHere?.SetActive(isVisible);

    protected override void OnCreate() => buttons = [.. Owner.GetComponentsInChildren<MagicButtonView>(includeInactive: true)];

    protected override void OnStart()
    {
        var catching = CatchManager.S;
        catching.OnMagicTypeChanged += S_OnMagicTypeChanged;
        catching.OnIsShootingChanged += S_OnIsShootingChanged;
        catching.OnCurrentStepChanged += UpdateView;
        CatchTargetingPlane.S.OnTargetChanged += S_OnTargetChanged;
        if (!catching.ComplexControlsEnabled)
            pRoot.SetActive(false);
        UpdateView();
    }

    protected override void OnDestroy()
    {
        if (CatchTargetingPlane.S is { } plane)
            plane.OnTargetChanged -= S_OnTargetChanged;
        if (CatchManager.S is not { } catching)
            return;
        catching.OnMagicTypeChanged -= S_OnMagicTypeChanged;
        catching.OnIsShootingChanged -= S_OnIsShootingChanged;
        catching.OnCurrentStepChanged -= UpdateView;
    }

    private void UpdateView()
    {
        var catching = CatchManager.S;
        if (!catching.ComplexControlsEnabled)
            return;
        var current = catching.MagicType;
        bool isTutorial = TutorialManager.TutorialActive;

        // The second catch teaches to take the right element.
        bool mustChange = isTutorial && current != MagicElementsType.Fire;
        pTutorialArrow?.SetActive(mustChange && catching.CurrentStep == CatchManager.StepType.Catch);
        if (!mustChange && catching.CurrentStep == CatchManager.StepType.Catch)
            pTutorialArrow = null;
        var wanted = isTutorial ? MagicElementsType.Fire : requiredTarget;
        foreach (var button in buttons)
        {
            button.SetPressed(button.magicType == current);
            button.SetRequired(button.magicType == wanted && wanted != current);
        }
    }

    private void S_OnTargetChanged(MagicElementsType element)
    {
        requiredTarget = element;
        UpdateView();
    }

    private void S_OnIsShootingChanged(bool isShooting) => UpdateView();

    private void S_OnMagicTypeChanged(MagicElementsType element)
    {
        if (!IsActive)
            return;
        SoundManager.S?.Vibrate();
        UpdateView();
        if (TutorialManager.TutorialActive)
            AnalyticsController.TrackEvent(MetricaKeys.tut2ndCreatureMagic);
    }
}
