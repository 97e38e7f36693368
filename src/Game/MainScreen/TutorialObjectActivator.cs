using OrvikClient.App;

namespace OrvikClient.MainScreen;

/// <summary>Shows some things during the first steps only.</summary>
public sealed class TutorialObjectActivator : Component
{
    private readonly SceneObject?[] targetObject = [];

    protected override void OnEnable() => Show(TutorialManager.TutorialActive);

    protected override void OnDisable() => Show(false);

    private void Show(bool v)
    {
        foreach (var target in targetObject)
            target?.SetActive(v);
    }
}
