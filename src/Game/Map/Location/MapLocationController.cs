using System.Collections;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// Where the player is, and in which world. Places come from his taps, from the position receiver and from what was remembered; everything on
/// the map follows its events.
/// </summary>
public sealed partial class MapLocationController : Singleton<MapLocationController>
{
    private const float SavePeriodSec = 1;
    private const float PermissionPeriodSec = 5;

    private static readonly LogCat Log = new("Map");

    private readonly LocationManager locationManager;

    /// <summary>Metres that the player moves until the rules are asked for more of the map.</summary>
    private readonly float minUpdateDistance = 10;

    /// <summary>Metres: a tap closer to the player is no wish to walk.</summary>
    private readonly float minMovementDistance = 15;

    private float lastSavePosTime;
    private long lastLeap;
    private Coordinates? prevUpdatePos;
    private Coordinates? actualPosition;
    private MapLayerType mapLayer;
    private bool locationUpdateEnabled;

    /// <summary>The player goes to a place, or is there.</summary>
    public event Action<Coordinates, MovementType>? OnAfterLocationChanged;

    public event Action<Coordinates?>? OnActualPositionChanged;

    /// <summary>The starting position is another one, or lies elsewhere in the scene.</summary>
    public event Action<Coordinates?>? OnInitialPositionChanged;

    public event Action<float>? OnDistanceFromInitialGPSPositionChanged;

    public event Action<LocationManager.ServiceStatus>? OnGPSStateChanged;

    public event Action<MapGameMode>? OnMapModeChanged;

    public event Action<MapLayerType>? OnMapLayerChanged;

    public event Action? OnGPSLocationModeChanged;

    public event Action? OnGPSPermissionChanged;

    /// <summary>Where the player goes; <see cref="ActualPosition"/> is where he stands.</summary>
    public Coordinates? CurrentLocation { get; set; }

    public MapGameMode Mode { get; private set; }

    public bool IsNoGPSMap => Mode is MapGameMode.NoGPSMap or MapGameMode.DuskNoGPSMap;

    public bool IsFullMap => Mode is MapGameMode.FullMap or MapGameMode.DuskFullMap;

    public bool IsDuskMap => Mode is MapGameMode.DuskNoGPSMap or MapGameMode.DuskFullMap;

    public MapLayerType MapLayer
    {
        get => mapLayer;
        set
        {
            if (mapLayer == value)
                return;
            mapLayer = value;
            UpdateMapMode();
            OnMapLayerChanged.TellEach(value);
        }
    }

    /// <summary>Changes of the place are applied and told: while the map is shown and the camera is near to nothing.</summary>
    public bool LocationUpdateEnabled
    {
        get => locationUpdateEnabled && !TutorialManager.TutorialActive;
        set
        {
            if (locationUpdateEnabled == value)
                return;
            locationUpdateEnabled = value;
            if (LocationUpdateEnabled)
                UpdateInitialLocation();
            else
                prevUpdatePos = null;
        }
    }

    public Coordinates? ActualPosition
    {
        get => actualPosition;
        set
        {
            if (actualPosition == value)
                return;
            actualPosition = value;
            GlobalSettings.S?.SystemDataProvider.LastPlayerPosition = value?.ToServer();
            OnActualPositionChanged?.Invoke(value);
        }
    }

    /// <summary>Where a player who walks by hand can return to.</summary>
    public Coordinates? LastKnownInitialPosition
    {
        get => ClientSettings.LastKnownInitialPosition.Value;
        set
        {
            if (LastKnownInitialPosition == value)
                return;
            ClientSettings.LastKnownInitialPosition.Value = value;
            OnInitialPositionChanged.TellEach(value);
        }
    }

    private bool IsPlayable => IsNoGPSMap || IsFullMap;

    /// <summary>Brings the player to a place.</summary>
    /// <param name="isActualPosition">He stands there, and is not only on his way.</param>
    public void UpdateLocation(Coordinates c, MovementType movementType, bool isActualPosition)
    {
        CurrentLocation = c;
        bool hasOriginMoved = UpdateLibraryOrigin(c);
        if (IsPlayable)
        {
            SavePosition(c, movementType);
            if (isActualPosition && (movementType == MovementType.Instant || ActualPosition == null))
                ActualPosition = c;
        }

        if (IsGPSLocationMode)
            LastKnownInitialPosition = c;
        if (LocationUpdateEnabled && Mode != MapGameMode.Tutorial)
            Announce(c, movementType, hasOriginMoved);
        TryRequestMapQuads(hasOriginMoved);
        if (!hasOriginMoved)
            return;
        MapPlaceManager.S?.OnOriginMoved();
        UpdateMapPlacesView();
        OnInitialPositionChanged.TellEach(LastKnownInitialPosition);
    }

    public void UpdateMapMode()
    {
        bool hasSignal = GPSPermissionStatus == PermissionResultType.PERMISSION_GRANTED
            && GPSStatus is LocationManager.ServiceStatus.Weak or LocationManager.ServiceStatus.Found;
        var mode = (TutorialManager.TutorialActive, hasSignal, mapLayer == MapLayerType.Ground) switch
        {
            (true, _, _) => MapGameMode.Tutorial,
            (_, false, true) => MapGameMode.NoGPSMap,
            (_, false, false) => MapGameMode.DuskNoGPSMap,
            (_, true, true) => MapGameMode.FullMap,
            _ => MapGameMode.DuskFullMap,
        };
        if (mode == Mode)
            return;
        Log.Log($"MapGameMode >>>> {Mode}->{mode}");
        prevUpdatePos = null;
        Mode = mode;
        OnMapModeChanged.TellEach(mode);
        if (LocationUpdateEnabled)
            UpdateInitialLocation();
    }

    /// <summary>Sees to it that the rules have the map around the player.</summary>
    public void TryRequestMapQuads(bool force)
    {
        if (Mode == MapGameMode.Tutorial || CurrentLocation is not { } here || Client.S is not { } client)
            return;
        if (!force && (!LocationUpdateEnabled || (prevUpdatePos != null && prevUpdatePos.DistanceFromPoint(here) < minUpdateDistance)))
            return;
        prevUpdatePos = here;
        client.Profile.LoadQuadsForLocation(here.ToServer());
    }

    public void UpdateMapPlacesView() => MapPlaceManager.S?.UpdateGeneratedPlaces();

    protected override void OnCreate()
    {
        base.OnCreate();
        mapLayer = ClientProfile.S?.CurrentWorld ?? MapLayerType.Ground;
        if (StateManager.S is { } states)
        {
            states.OnStateChanged += S_OnStateChanged;
            S_OnStateChanged(states.State);
        }

        locationManager.onLocationChanged += LocationManager_OnLocationChanged;
        locationManager.onOriginSet += LocationManager_OnOriginSet;
        locationManager.OnGPSStateChanged += LocationManager_OnGPSStateChanged;
        locationManager.OnInitialGPSPositionChanged += LocationManager_OnGPSPositionChanged;
        locationManager.OnActualGPSPositionChanged += LocationManager_OnActualGPSPositionChanged;
        Localizer.OnLanguageChanged += Localizer_OnLanguageChanged;
    }

    protected override void OnStart()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnMapUpdated += GameEvents_OnMapUpdated;
            events.OnProfileUpdated += GameEvents_OnProfileUpdated;
            events.OnSecondsTick += GameEvents_OnSecondsTick;
        }

        FollowReceiver();
        locationManager.StartGPS();
        ActualPosition = ClientSettings.LastKnownPosition.Value;
        var start = ChooseStart();
        ProcessInitialPositionChange(start);
        GPSPermissionStatus = GetGPSPermissionsStatus();
        StartRoutine(WatchPermission());
        if (GPSPermissionStatus != PermissionResultType.PERMISSION_GRANTED)
            LastKnownInitialPosition = start;
        if (DebugStatus.Value is { } said)
            Debug_SetStatus(said);
        UpdateMapMode();

        IEnumerator WatchPermission()
        {
            while (true)
            {
                yield return Wait.Seconds(PermissionPeriodSec);
                UpdateGPSPermissionState();
            }
        }
    }

    protected override void OnDestroy()
    {
        Localizer.OnLanguageChanged -= Localizer_OnLanguageChanged;
        StateManager.S?.OnStateChanged -= S_OnStateChanged;
        if (Client.S?.GameEvents is { } events)
        {
            events.OnMapUpdated -= GameEvents_OnMapUpdated;
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= GameEvents_OnSecondsTick;
        }

        base.OnDestroy();
    }

    private void Announce(Coordinates c, MovementType movementType, bool hasOriginMoved)
    {
        if (!IsPlayable)
        {
            Log.LogError($"Unknown mode {Mode}");
            return;
        }

        // Whoever is on his way goes on from where he is, although that lies elsewhere in the scene now.
        if (hasOriginMoved && movementType != MovementType.Instant && ActualPosition is { } here)
            Tell(here, MovementType.Instant);
        Tell(c, movementType);

        void Tell(Coordinates place, MovementType movement) =>
            OnAfterLocationChanged.TellEach((place, movement), static (x, step) => x(step.place, step.movement));
    }

    /// <summary>Leaps are kept at once, steps once a second.</summary>
    private void SavePosition(Coordinates c, MovementType movementType)
    {
        if (movementType != MovementType.Instant && ClientSettings.LastKnownPosition.Value != null && Frame.Time - lastSavePosTime <= SavePeriodSec)
            return;
        ClientSettings.LastKnownPosition.Value = c;
        lastSavePosTime = Frame.Time;
    }

    private void UpdateInitialLocation()
    {
        if ((IsGPSLocationMode ? locationManager.currentLocation : CurrentLocation) is { } here)
            UpdateLocation(here, MovementType.Normal, false);
    }

    private void S_OnStateChanged(GameState state) => locationManager.EnableGPSLocationPolling = state == GameState.GlobalMap;

    private void GameEvents_OnMapUpdated(MapQuadsUpdatedEvent ev) => UpdateMapPlacesView();

    /// <summary>The player has used an item that lets him leap. The rules have chosen where to.</summary>
    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (!changes.HasFlag(ProfileUpdateFlags.Items)
            || ClientProfile.S.Items.FindInEffect(ConsumableItemType.Teleport, GameplayTime.UtcTicks) is not { Teleport.TeleportedPosition: var place } item
            || item.StartActionTimeUTC == lastLeap)
            return;
        lastLeap = item.StartActionTimeUTC;
        UpdateLocation(place.ToMapKit(), MovementType.Instant, isActualPosition: true);
    }

    private void GameEvents_OnSecondsTick()
    {
        if (!IsGranted && IsPositionChangeDue && GPSStatus != LocationManager.ServiceStatus.Initializing)
            ScheduleNextPositionChange();
        FollowReceiver();
    }

    private void Localizer_OnLanguageChanged()
    {
        if (CurrentLocation is { } here)
            Map3D.S?.ForceUpdateMap(here);
    }
}
