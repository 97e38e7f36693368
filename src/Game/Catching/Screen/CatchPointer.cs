namespace OrvikClient.Catching;

/// <summary>Points to a creature that has left the picture.</summary>
public sealed class CatchPointer : Component
{
    private readonly SceneObject pointerL;
    private readonly SceneObject pointerR;

    protected override void OnCreate() => UpdatePointers();

    protected override void OnLateUpdate() => UpdatePointers();

    private void UpdatePointers()
    {
        bool isLost = false, isLeft = false;
        if (CatchManager.S is { CurrentStep: CatchManager.StepType.Catch } catching)
        {
            var seen = catching.MainCamera.WorldToViewport(catching.TargetCreaturePos);
            isLost = seen.Z <= 0 || seen.X is < 0 or > 1 || seen.Y is < 0 or > 1;
            isLeft = seen.Z > 0 == seen.X < 0.5f;
        }

        pointerL.SetActive(isLost && isLeft);
        pointerR.SetActive(isLost && !isLeft);
    }
}
