using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>How one kind of thing shows on the map and what a tap on it does.</summary>
public interface IMapItemView
{
    bool TutorialMarkerVisible { get; }

    /// <summary>The pointer at the screen's edge may point at it.</summary>
    bool IsPointOfInterest { get; }

    /// <summary>False keeps the view although the thing has gone.</summary>
    bool CanDelete { get; }

    /// <summary>A tap is accepted.</summary>
    bool CanInteract { get; }

    /// <summary>The largest distance from which a tap is accepted; 0 for any.</summary>
    float MinInteractionDistance { get; }

    /// <summary>A tap acts at once instead of bringing the camera near.</summary>
    bool UsesImmediateInteraction { get; }

    /// <summary>It turns to the player before it acts.</summary>
    bool ShouldBeRotatedBeforeImmediateInteraction { get; }

    /// <summary>Called once, right after the view was made.</summary>
    void Init(PlaceView placeView, IVisualMapItem info);

    void UpdateView(IVisualMapItem info);

    /// <summary>The player has engaged the thing.</summary>
    void Viewed(PlacePoint placePoint);

    void UpdateVisibility(bool rootVisible, bool isSelected);

    void OnAfterSelected();

    void OnAfterUnselected();

    void OnBeforeDestroyed();

    /// <summary>How far above its usual place the camera looks.</summary>
    float GetCameraTargetPosHeightOffset();
}
