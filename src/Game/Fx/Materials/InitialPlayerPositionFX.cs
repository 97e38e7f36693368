using OrvikClient.Map;

namespace OrvikClient.Fx;

/// <summary>A column of light over the place where the player began, as long as an arrow shows the way there.</summary>
public sealed class InitialPlayerPositionFX : Component
{
    private readonly SceneObject lightColumn;

    protected override void OnCreate() => lightColumn.SetActive(false);

    protected override void OnUpdate()
    {
        if (StartingPositionPointerController.S is { } pointer)
            lightColumn.SetActive(pointer.IsArrowEnabled);
    }
}
