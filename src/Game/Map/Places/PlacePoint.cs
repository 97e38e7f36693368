using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// One thing on the map. While it is near enough to be seen it has a <see cref="PlaceView"/> and, on the same object, the view of its kind. It
/// belongs to the <see cref="MapPlaceManager"/>.
/// </summary>
/// <param name="pos">In the map's scene.</param>
public sealed partial class PlacePoint(Vector3 pos)
{
    private static readonly LogCat Log = new("Map");

    /// <summary>On the whole plane: it is the same place wherever the scene's zero point moves to.</summary>
    private Position2 place = pos.ToWholePlane();
    private PlaceView? placeView;
    private IMapItemView? itemView;
    private bool tutorialMarkerVisible = true;
    private bool rootVisible = true;

    /// <summary>What the rules know of it.</summary>
    public IVisualMapItem? Info { get; private set; }

    /// <summary>0 while nothing is known of it.</summary>
    public int Id => Info?.Id ?? 0;

    /// <summary>Where it lies in the scene now.</summary>
    public Vector3 WorldPos
    {
        get => place.FromWholePlane().ToEngineVector().ToX0Z();
        set
        {
            place = value.ToWholePlane();
            MoveView();
        }
    }

    /// <summary>False once it has gone from the map for good.</summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>On the ground, as it was when the visibility was last looked at.</summary>
    public float DistanceFromPlayer { get; private set; }

    /// <summary>It is turning to the player, to act then.</summary>
    public bool IsBeingRotated { get; set; }

    public bool IsViewCreated => View != null;

    public PlaceView.CameraPositionPlace? CameraPlace => View == null ? null : placeView!.CameraPlace;

    public Node? ObjectRef => View == null ? null : placeView!.ObjectRef;

    /// <summary>Metres of ground that it takes.</summary>
    public float Radius => View == null ? 0 : placeView!.Radius;

    public bool CanInteract => View?.CanInteract ?? false;

    public float MinInteractionDistance => View?.MinInteractionDistance ?? 0;

    public bool UsesImmediateInteraction => View?.UsesImmediateInteraction ?? false;

    public bool ShouldBeRotatedBeforeImmediateInteraction => View?.ShouldBeRotatedBeforeImmediateInteraction ?? false;

    public bool IsPointOfInterest => View?.IsPointOfInterest ?? false;

    /// <summary>Whether the thing itself may be seen; its place stays.</summary>
    public bool RootVisible
    {
        get => View == null ? rootVisible : placeView!.RootVisible;
        set
        {
            if (rootVisible == value)
                return;
            rootVisible = value;
            UpdateVisibility();
        }
    }

    public bool TutorialMarkerVisible
    {
        set
        {
            if (tutorialMarkerVisible == value)
                return;
            tutorialMarkerVisible = value;
            UpdateTutorialMarker();
        }
    }

    /// <summary>Somebody may have destroyed the place behind its back.</summary>
    private IMapItemView? View => placeView.IsAlive() ? itemView : null;

    public T? GetView<T>()
        where T : class => View as T;

    /// <summary>The rules tell something new of it.</summary>
    public void UpdateView(IVisualMapItem itemInfo)
    {
        if (!IsAlive)
            return;
        Info = itemInfo;
        UpdateVisibility();
        Try(() => View?.UpdateView(itemInfo));
    }

    /// <summary>It stays, but nothing is seen of it until the next look at its visibility.</summary>
    public void Hide() => DeleteView();

    public void Destroy()
    {
        DeleteView();
        IsAlive = false;
    }

    /// <summary>To be called when the scene's zero point has moved.</summary>
    public void MoveView()
    {
        if (placeView.IsAlive())
            placeView.Node.LocalPosition = WorldPos;
    }

    public void SetViewed() => View?.Viewed(this);

    public void OnAfterSelected()
    {
        View?.OnAfterSelected();
        UpdateTutorialMarker();
    }

    public void OnAfterUnselected()
    {
        Try(() => View?.OnAfterUnselected());
        UpdateTutorialMarker();
    }

    public void UpdateTutorialMarker()
    {
        if (View != null)
            placeView!.ShowTutorialMarker(RootVisible && TutorialManager.TutorialActive && !MapPlaceManager.S.HasSelection && tutorialMarkerVisible);
    }

    private void OnClick() => MapPlaceManager.S?.PlaceOnClick(this);
}
