namespace OrvikClient.Helpers;

/// <summary>For objects that are only there while a scene is made.</summary>
public sealed class DestroyOnStart : Component
{
    protected override void OnCreate() => Owner.Destroy();
}
