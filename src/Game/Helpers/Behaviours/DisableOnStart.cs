namespace OrvikClient.Helpers;

/// <summary>Switches its object off before the first frame, when everything has woken.</summary>
public sealed class DisableOnStart : Component
{
    protected override void OnStart() => Owner.SetActive(false);
}
