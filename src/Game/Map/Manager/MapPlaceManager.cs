using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.MapUI;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// Puts things on the map around the player and takes them away, and knows which one the player looks at. Either all that is in sight is shown,
/// or the camera has come near to one thing and everything else is hidden.
/// </summary>
public sealed partial class MapPlaceManager : Singleton<MapPlaceManager>
{
    private static readonly LogCat Log = new("Map");
    private static readonly PerGame<bool> IsSpawnDisabled = new(() => false);

    private readonly List<PlacePoint> places = new(32);
    private readonly List<PlacePoint> debugPlaces = [];
    private readonly PlaceView placeTemplate;
    private readonly MapRenderLayer overlayLayer;
    private readonly SceneObject? initialPlayerPositionIndicatorPrefab;

    /// <summary>Metres beside the player that no house may hide.</summary>
    private readonly float playerSightRadius = 8;

    /// <summary>Metres: whoever is seen from his knees up is seen.</summary>
    private readonly float kneeHeight = 1.5f;

    /// <summary>Metres more round a thing that the player looks at.</summary>
    private readonly float lookedAtMargin = 8;

    /// <summary>Metres that the player walks until everything is looked at anew.</summary>
    private readonly int minUpdateDistance = 15;

    /// <summary>Panels and the search show so many metres for one of the scene.</summary>
    private readonly float distanceScale = 1;

    [NotCopied]
    private SceneObject? initialPlayerPositionIndicator;

    [NotCopied]
    private Coordinates? lastUpdatedLocation;

    private float maxSearchDist;

    /// <summary>Nothing new appears while it is set.</summary>
    public static bool DisableMapObjectsSpawn
    {
        get => IsSpawnDisabled.Value;
        set => IsSpawnDisabled.Value = value;
    }

    /// <summary>Where the player stands; the map's camera goes with him.</summary>
    public static Vector3 PlayerPos => MapEnvironmentController.S.OrNone()?.Node.Position ?? Vector3.Zero;

    public PlaceView PlacePrefab => placeTemplate;

    public MapRenderLayer OverlayLayer => overlayLayer;

    /// <summary>What the player has tapped on, while its panel is open.</summary>
    [NotCopied]
    public PlacePoint? SelectedPlace { get; private set; }

    public bool HasSelection => SelectedPlace != null;

    public IReadOnlyList<PlacePoint> AllPlaces => places;

    /// <summary>Those near enough to be seen.</summary>
    public IEnumerable<PlacePoint> VisiblePlaces => places.Where(x => x.IsAlive && x.IsViewCreated);

    private static IServerMap Map => Server.S.Map;

    /// <summary>A real place is there for players only in some worlds, or not at all yet.</summary>
    public static bool IsOpenHere(IVisualMapItem info) => info is not MapPointOfInterestInfo place
        || (StaticData.S.GetPOIData(place.Type, allowUnusedTypeProcessing: true) is { AvailableToPlayer: true } data
            && (data.MapLayerRefs.Length == 0 || data.MapLayerRefs.Contains(CurrentLayer)));

    /// <summary>The map's things are looked at anew as soon as there is time.</summary>
    public void UpdateGeneratedPlaces()
    {
        needUpdatePlaces = true;
        lastUpdatedLocation = MapLocationController.S?.CurrentLocation;
    }

    /// <summary>The next step of the player has everything looked at anew.</summary>
    public void ResetLastUpdatedLocation() => lastUpdatedLocation = null;

    /// <summary>Everything lies elsewhere in the scene now. Whoever has leapt far away finds the receiver of his delivery near him again.</summary>
    public void OnOriginMoved()
    {
        foreach (var view in Owner.GetComponentsInChildren<PlaceView>(includeInactive: true))
            view.Point?.MoveView();
        ResetLastUpdatedLocation();
        if (DeliveryReceiverPlacePoint is { } receiver && GroundDistance(receiver.WorldPos, PlayerPos) > maxSearchDist)
            TryUpdateCurrentContractDeliveryReceiver(PlayerPos);
    }

    /// <summary>Adds the places of all that the player has to see: what he looks at, or himself and whatever he can tap on.</summary>
    public void ListSeen(List<SeenPlace> seen)
    {
        if (!HasSelection)
            seen.Add(new(PlayerPos + Vector3.UnitY * kneeHeight, playerSightRadius));
        foreach (var place in places)
            Add(place);
        Add(portalPlacePoint);
        Add(DeliveryReceiverPlacePoint);

        void Add(PlacePoint? place)
        {
            if (place is { IsAlive: true, IsViewCreated: true, RootVisible: true })
                seen.Add(new(place.WorldPos + Vector3.UnitY * kneeHeight, HasSelection ? place.Radius + lookedAtMargin : place.Radius / 2));
        }
    }

    /// <summary>Shows one thing alone.</summary>
    public void ShowPlace(PlacePoint obj)
    {
        SelectedPlace = obj;
        UpdateVisibilities();
        obj.OnAfterSelected();
        if (CharacterViewController.S is not { } avatar)
            return;
        avatar.IsVisible = false;
        avatar.DisableMoving(resetPosition: false);
        avatar.UpdateVisibility();
    }

    /// <summary>Shows everything that is in sight.</summary>
    public void ShowAllPlaces()
    {
        var selected = SelectedPlace;
        SelectedPlace = null;
        UpdateVisibilities();
        selected?.OnAfterUnselected();
        if (CharacterViewController.S is { } avatar)
        {
            avatar.IsVisible = true;
            avatar.UpdateVisibility();
        }

        TopPanelOverlay.S?.UpdateView();
    }

    /// <summary>Leaves the map without anything on it.</summary>
    public void StopAll()
    {
        CameraZoomOut(instant: true, resumeUserEvents: false);
        StopAllRoutines();
        lastUpdatedLocation = null;
        needUpdatePlaces = IsUpdatingCreatures = false;
        RemovePlaces(_ => true);
    }

    /// <summary>To be called before the rules' map is emptied.</summary>
    public void ResetAllStart()
    {
        Log.Log(">>>> ResetAllStart");
        StopAll();
    }

    public void ResetAllFinish()
    {
        Log.Log(">>>> ResetAllFinish");
        StartBgWorker();
    }

    /// <summary>Marks where a player who does not follow the device began.</summary>
    public void UpdateInitialPositionIndicator()
    {
        var start = !HasSelection && MapLocationController.S is { } location && (location.MapLayer == MapLayerType.StoneWorld || !location.IsGPSLocationMode)
            ? location.LastKnownInitialPosition
            : null;
        if (start != null && !initialPlayerPositionIndicator.IsAlive())
            initialPlayerPositionIndicator = initialPlayerPositionIndicatorPrefab?.Instantiate(Node);
        if (start != null && initialPlayerPositionIndicator.IsAlive())
            initialPlayerPositionIndicator.Node.Position = start.convertCoordinateToVector(0);
        initialPlayerPositionIndicator.OrNone()?.SetActive(start != null);
    }

    internal void UpdateVisibilities()
    {
        foreach (var place in places)
            place.UpdateVisibility();
        foreach (var place in debugPlaces)
            place.UpdateVisibility();
        UpdatePortalPlacePoint();
        UpdateContractDeliveryReceiverPlacePoint();
        UpdateInitialPositionIndicator();
        MapItemsHintManager.S?.AllowHints = !HasSelection;
    }

    protected override void OnEnable()
    {
        needUpdatePlaces = false;
        StartBgWorker();
        CameraZoomOut(instant: true, resumeUserEvents: false);
    }

    protected override void OnDisable() => CancelZoomAnimations();

    protected override void OnStart()
    {
        var settings = StaticData.S.Settings;
        maxSearchDist = settings.MaxSearchDistance + settings.MapGeneration.QuadSizeMeters * 1.4f;
        if (MapLocationController.S is { } location)
        {
            location.OnAfterLocationChanged += S_OnAfterLocationChanged;
            location.OnInitialPositionChanged += S_OnInitialPositionChanged;
            location.OnMapLayerChanged += S_OnMapLayerChanged;
            location.OnMapModeChanged += S_OnMapModeChanged;
            location.OnGPSStateChanged += S_OnGPSStateChanged;
            location.OnGPSPermissionChanged += ResetLastUpdatedLocation;
            location.OnGPSLocationModeChanged += UpdateInitialPositionIndicator;
        }

        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Map3D.S?.Map.OnMapReloaded += UpdateGeneratedPlaces;
        Localizer.OnLanguageChanged += Localizer_OnLanguageChanged;
        ShowAllPlaces();
        LoadModelsAsync().RunInParrallel(configureAwait: true);
    }

    protected override void OnUpdate()
    {
        UpdateCreaturesForSearch();
        UpdateFxRequests();
        UpdateCurrentPortalByTime();
        FollowShape();
        UpdateQuadMarkers();
    }

    protected override void OnDestroy()
    {
        TutorialManager.S?.OnBeforeMapUnloaded();
        if (MapLocationController.S is { } location)
        {
            location.OnAfterLocationChanged -= S_OnAfterLocationChanged;
            location.OnInitialPositionChanged -= S_OnInitialPositionChanged;
            location.OnMapLayerChanged -= S_OnMapLayerChanged;
            location.OnMapModeChanged -= S_OnMapModeChanged;
            location.OnGPSStateChanged -= S_OnGPSStateChanged;
            location.OnGPSPermissionChanged -= ResetLastUpdatedLocation;
            location.OnGPSLocationModeChanged -= UpdateInitialPositionIndicator;
        }

        Client.S?.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
        Map3D.S?.Map.OnMapReloaded -= UpdateGeneratedPlaces;
        Localizer.OnLanguageChanged -= Localizer_OnLanguageChanged;
        base.OnDestroy();
    }

    private void S_OnAfterLocationChanged(Coordinates c, MovementType movementType)
    {
        if (lastUpdatedLocation != null && lastUpdatedLocation.DistanceFromPoint(c) < minUpdateDistance)
            return;
        UpdateGeneratedPlaces();
        UpdateVisibilities();
    }

    private void S_OnInitialPositionChanged(Coordinates? c) => UpdateInitialPositionIndicator();

    private void S_OnMapLayerChanged(MapLayerType mapLayer)
    {
        UpdateInitialPositionIndicator();
        UpdateGeneratedPlaces();
    }

    private void S_OnMapModeChanged(MapGameMode mode)
    {
        CameraZoomOut(instant: true, resumeUserEvents: false);
        lastUpdatedLocation = null;
    }

    /// <summary>Whoever accepts a delivery finds its receiver at once, and after the delivery nobody waits any more.</summary>
    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Contracts) && DeliveryReceiverPlacePoint?.Info?.DataRef != FindDelivery()?.DataId)
            TryUpdateCurrentContractDeliveryReceiver(PlayerPos);
    }

    private void S_OnGPSStateChanged(LocationManager.ServiceStatus status) => ResetLastUpdatedLocation();

    private void Localizer_OnLanguageChanged()
    {
        UpdateGeneratedPlaces();
        UpdatePortalPlacePoint();
    }
}
