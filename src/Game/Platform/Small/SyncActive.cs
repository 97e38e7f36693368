namespace OrvikClient.Platform;

/// <summary>Another object is on and off together with this one.</summary>
public sealed class SyncActive : Component
{
    private readonly SceneObject? slaveObject;

    protected override void OnEnable() => slaveObject?.SetActive(true);

    protected override void OnDisable() => slaveObject?.SetActive(false);
}
