namespace OrvikClient.Helpers;

/// <summary>Switches on the objects it names, or everything below its own object.</summary>
public sealed class EnableChildOnStart : Component
{
    private readonly List<SceneObject> specificChildren = [];

    protected override void OnCreate()
    {
        foreach (var child in specificChildren.Count > 0 ? specificChildren : [.. Owner.IterateChildren(recursive: true)])
            child.SetActive(true);
    }
}
