namespace OrvikClient.Catching;

/// <summary>Shows something only while the creature can be shot at.</summary>
public sealed class CatchStepHandler : Component
{
    private readonly SceneObject pCatch;

    protected override void OnStart()
    {
        CatchManager.S.OnCurrentStepChanged += Apply;
        Apply();
    }

    protected override void OnDestroy()
    {
        if (CatchManager.S is { } catching)
            catching.OnCurrentStepChanged -= Apply;
    }

    private void Apply() => pCatch.SetActive(CatchManager.S.CurrentStep == CatchManager.StepType.Catch);
}
