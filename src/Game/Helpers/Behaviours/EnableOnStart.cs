namespace OrvikClient.Helpers;

/// <summary>Switches another object on before its own first frame.</summary>
public sealed class EnableOnStart : Component
{
    private readonly SceneObject? target;

    protected override void OnStart() => target.OrNone()?.SetActive(true);
}
