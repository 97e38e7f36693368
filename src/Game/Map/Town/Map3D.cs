using MapKit;
using OrvikClient.Data;
using OrvikClient.Helpers;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>
/// The map's picture: the town around the player, in the colours of the time and the world. New players take their first steps in a town that is
/// the same for all.
/// </summary>
public sealed class Map3D : Singleton<Map3D>
{
    private static readonly LogCat Log = new("Map");

    /// <summary>For the ground under the player's feet.</summary>
    private const float LongestWaitForGround = 8;

    /// <summary>Streets around it that take longer appear before the player's eyes.</summary>
    private const float LongestWaitForTown = 2;

    /// <summary>A town that is there is on the screen by then.</summary>
    private const float LongestWaitForPicture = 1;

    private readonly SceneObject root;
    private readonly TownRenderer town;
    private readonly TownMap map;
    private readonly MapColorPreset dayColors;
    private readonly MapColorPreset nightColors;

    /// <summary>Those of the stone world.</summary>
    private readonly MapColorPreset duskColors;

    private ColorModeType colorMode;
    private bool isInTutorialMap;

    /// <summary>What is painted now; null before the first time.</summary>
    private ColorModeType? painted;

    public event Action? OnColorsChanged;

    public enum ColorModeType
    {
        Auto = 0,
        ForceDay = 1,
        ForceNight = 2,
        Dusk = 3,
    }

    /// <summary>The streets and what loads them.</summary>
    public TownMap Map => map;

    public bool HasTileDownloadingFailed => map.HasTileDownloadingFailed;

    /// <summary>The streets around the player are there.</summary>
    public bool IsTownThere => isInTutorialMap ? town.Map != map.Tiles : map.MapLoaded;

    /// <summary>At least the player stands on something.</summary>
    public bool IsGroundThere => isInTutorialMap ? IsTownThere : map.IsGroundThere;

    /// <summary>Nothing of the town is still to appear.</summary>
    public bool IsTownShown => town.Map!.Tiles.All(static x => x.IsShown);

    public bool IsNightMode => painted == ColorModeType.ForceNight;

    /// <summary>False while the game is somewhere else.</summary>
    public bool MapDisplayEnabled
    {
        get => root.ActiveSelf;
        set
        {
            if (root.ActiveSelf == value)
                return;
            Log.Log($"SetMapEnabled={value}");
            root.SetActive(value);
            UpdateMapState();
        }
    }

    public ColorModeType ColorMode
    {
        get => colorMode;
        set
        {
            if (colorMode == value)
                return;
            colorMode = value;
            UpdateMapColors();
        }
    }

    public MapColorPreset MapColors => IsDusk ? GetDuskMapColorPreset() : IsNightMode ? nightColors : dayColors;

    /// <summary>The same as the town shows them.</summary>
    public MapLook Look => town.Look;

    private static bool IsDusk => MapLocationController.S?.IsDuskMap == true;

    public MapColorPreset GetDuskMapColorPreset()
    {
        if (IsDusk)
            return duskColors;
        Log.LogError($"Error! Is not dusk mode now. Current mode {MapLocationController.S?.Mode}");
        return dayColors;
    }

    /// <summary>Whoever comes to the map finds a finished town, unless that takes too long.</summary>
    public static async Task WaitForTownAsync()
    {
        await WaitWhileAsync(static x => !x.IsGroundThere, LongestWaitForGround);
        await WaitWhileAsync(static x => !x.IsTownThere, LongestWaitForTown);
        await WaitWhileAsync(static x => !x.IsTownShown, LongestWaitForPicture);

        static async Task WaitWhileAsync(Predicate<Map3D> isMissing, float atMost)
        {
            for (float waited = 0; waited < atMost && S is { } map && isMissing(map); waited += Frame.UnscaledDelta)
                await Frame.Next();
        }
    }

    /// <summary>Everything is built anew around a place.</summary>
    public void ForceUpdateMap(Coordinates c)
    {
        if (!isInTutorialMap)
            map.ForceMapReload(c);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        map.MapUpdateEnabled = false;
    }

    protected override void OnStart()
    {
        if (MapLocationController.S is { } location)
        {
            location.OnActualPositionChanged += S_OnActualPositionChanged;
            location.OnAfterLocationChanged += S_OnAfterLocationChanged;
            location.OnMapModeChanged += S_OnMapModeChanged;

            // He may have been brought here before anybody listened.
            if (location.CurrentLocation is { } here)
                map.OnLocationChanged(here);
        }

        town.Map = map.Tiles;
        town.Player = CharacterViewController.S?.Node;
        UpdateMapColors();
        UpdateMapState();
    }

    protected override void OnLateUpdate()
    {
        town.Watched.Clear();
        MapPlaceManager.S.OrNone()?.ListSeen(town.Watched);
    }

    protected override void OnDestroy()
    {
        if (MapLocationController.S is { } location)
        {
            location.OnActualPositionChanged -= S_OnActualPositionChanged;
            location.OnAfterLocationChanged -= S_OnAfterLocationChanged;
            location.OnMapModeChanged -= S_OnMapModeChanged;
        }

        LeaveTutorialMap();
        base.OnDestroy();
    }

    private static MapLook LookOf(MapColorPreset colors) => colors.look switch
    {
        nameof(MapLooks.ByNight) => MapLooks.ByNight,
        nameof(MapLooks.StoneWorld) => MapLooks.StoneWorld,
        _ => MapLooks.ByDay,
    };

    private void UpdateMapColors()
    {
        var wanted = colorMode == ColorModeType.Auto ? ColorModeType.ForceDay : colorMode;
        if (painted == wanted)
            return;
        painted = wanted;
        ApplyColorsToMap();
        OnColorsChanged.TellEach();
    }

    private void ApplyColorsToMap() => town.Look = LookOf(MapColors);

    private void UpdateMapState()
    {
        if (!root.ActiveSelf || MapLocationController.S is not { } location)
            return;
        switch (location.Mode)
        {
            case MapGameMode.NotSet:
                break;
            case MapGameMode.Tutorial:
                map.MapUpdateEnabled = false;
                ColorMode = ColorModeType.Auto;
                EnterTutorialMapAsync().RunInParrallel(configureAwait: true);
                break;
            default:
                LeaveTutorialMap();
                ColorMode = location.IsDuskMap ? ColorModeType.Dusk : ColorModeType.Auto;
                map.MapUpdateEnabled = true;
                break;
        }
    }

    private async Task EnterTutorialMapAsync()
    {
        if (isInTutorialMap)
            return;
        isInTutorialMap = true;
        map.Clear();
        var fixedTown = await TutorialMap.LoadAsync();
        if (isInTutorialMap)
            (town.Map, town.Origin) = (fixedTown, TutorialMap.Place);
    }

    private void LeaveTutorialMap()
    {
        if (!isInTutorialMap)
            return;
        isInTutorialMap = false;
        if (town.Map != map.Tiles)
            town.Map?.Dispose();
        (town.Map, town.Origin) = (map.Tiles, null);
        if (MapLocationController.S?.CurrentLocation is { } here)
            map.OnLocationChanged(here);
    }

    private void S_OnActualPositionChanged(Coordinates? c)
    {
        if (c != null)
            map.OnLocationChanged(c);
    }

    private void S_OnAfterLocationChanged(Coordinates c, MovementType movementType)
    {
        if (movementType == MovementType.Instant)
            map.OnLocationChanged(c);
    }

    private void S_OnMapModeChanged(MapGameMode mode) => UpdateMapState();
}
