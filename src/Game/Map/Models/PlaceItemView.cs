namespace OrvikClient.Map;

/// <summary>An item that is tapped on itself, is hidden while it rests, and shows by an effect that it is ready.</summary>
public abstract class PlaceItemView : BaseItemView
{
    private readonly MapPlaceCollider placeCollider;
    private readonly SceneObject? fxObject;

    public MapPlaceCollider PlaceCollider => placeCollider;

    /// <summary>Hidden it can still be tapped.</summary>
    public bool IsVisible
    {
        get => Model.Enabled;
        set
        {
            if (Model.Enabled == value)
                return;
            Model.Enabled = value;
            if (value)
                PlayDefaultAnimation();
        }
    }

    public void PlayDefaultAnimation() => Player.Play(IdleClip);

    public void SetEffectState(bool isOn) => fxObject?.SetActive(isOn);
}
