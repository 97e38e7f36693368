namespace OrvikClient.Map;

/// <summary>Makes the collider beside it something to tap on.</summary>
public sealed class MapPlaceCollider : Component, IGestureTapHandler
{
    [field: NotCopied]
    public event Action? OnClick;

    public void DoClick() => OnClick?.Invoke();
}
