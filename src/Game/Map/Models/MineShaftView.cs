namespace OrvikClient.Map;

/// <summary>A mine shaft; one that works for the player shows it.</summary>
public sealed class MineShaftView : BaseItemView
{
    private readonly MapPlaceCollider placeCollider;
    private readonly SceneObject activeStateFXObject;

    public MapPlaceCollider PlaceCollider => placeCollider;

    public void SetActiveStateEffectState(bool isOn) => activeStateFXObject.SetActive(isOn);
}
