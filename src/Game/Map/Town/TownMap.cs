using LibCore.Running;
using MapKit;
using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Fx;
using OrvikClient.Helpers;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Map;

/// <summary>Loads the town around a moving place. What is there stays while the player catches or fights, so that he finds it on his return.</summary>
public sealed partial class TownMap : Component
{
    /// <summary>Metres that a place moves until the town is looked at anew.</summary>
    private const float Step = 25;

    /// <summary>Metres from the middle of a large house to its garden.</summary>
    private const float RoomReach = 50;

    /// <summary>Metres round a thing that no house stands on.</summary>
    private const float RoomWidth = 4;

    /// <summary>Metres behind a thing without a wall.</summary>
    private const float Outlook = 40;

    private static readonly LogCat Log = new("Map");
    private static readonly PerGame<TileMap?> OpenStreets = new(static () => null);

    private CancellationTokenSource? loading;
    private bool mapUpdateEnabled;
    private Coordinates? mapReloadLocation;
    private Coordinates? lastRequestedLocation;

    /// <summary>Everything around the last place is there.</summary>
    public event Action? OnMapReloaded;

    /// <summary>Nothing is loaded while it is off; what was asked for meanwhile comes then.</summary>
    public bool MapUpdateEnabled
    {
        get => mapUpdateEnabled;
        set
        {
            mapUpdateEnabled = value;
            Reload();
        }
    }

    /// <summary>The town has been there once.</summary>
    public bool MapLoaded { get; private set; }

    /// <summary>The ground at the last place is there, and maybe nothing around it.</summary>
    public bool IsGroundThere => lastRequestedLocation is { } here && Tiles.IsKnown(GridPoint.Of(here.ToServer()));

    public TileMap Tiles => Streets;

    /// <summary>A piece is missing because it cannot be fetched.</summary>
    public bool HasTileDownloadingFailed => Streets.HasFetchFailed;

    /// <summary>Opened when somebody first needs them; they stay until the game ends.</summary>
    private static TileMap Streets => OpenStreets.Value ??= MapSource.Open();

    /// <summary>Real streets are asked for while the game still starts.</summary>
    public static void ReadAhead()
    {
        if (MapSource.IsReal && ClientSettings.LastKnownPosition.Value is { } last)
            Streets.ReadAhead(GridPoint.Of(last.ToServer()));
    }

    /// <summary>The game ends.</summary>
    public static void CloseStreets()
    {
        OpenStreets.Value?.Dispose();
        OpenStreets.Value = null;
    }

    /// <summary>The town follows a place; small steps of it cost nothing.</summary>
    public void OnLocationChanged(Coordinates location)
    {
        if (lastRequestedLocation != null && lastRequestedLocation.DistanceFromPoint(location) < Step)
            return;
        mapReloadLocation = lastRequestedLocation = location;
        Reload();
    }

    /// <summary>
    /// Where something stands that belongs to a place: beside a house instead of in it, on the pavement instead of on the street. Things go to
    /// their place itself where the town is not known.
    /// </summary>
    public Vector3 FindRoom(Vector3 pos) =>
        Tiles.FindRoom(At(pos), RoomWidth, RoomReach).OnPlane.FromWholePlane().ToEngineVector().ToX0Z(pos.Y);

    /// <summary>What a real place is called on the map; none when it has no name of its own.</summary>
    public string? FindName(GeoCoordinates place) => Tiles.FindName(GridPoint.Of(place));

    public string? FindStreet(GeoCoordinates place) => Tiles.FindStreet(GridPoint.Of(place));

    /// <summary>
    /// From where a camera can look at a place with nothing in between: the direction nearest to the wanted one. One that shows more than a wall behind
    /// the place is better, and in a wood trees are better than houses; the wanted one stays when houses are all around.
    /// </summary>
    public Vector3 FindView(Vector3 pos, Vector3 direction, float distance) =>
        FindView(direction, x => !IsOnWay(pos, x, distance, IsInTheWay) && !IsOnWay(pos, -x, Outlook, Tiles.IsHouse))
        ?? FindView(direction, x => !IsOnWay(pos, x, distance, IsInTheWay))
        ?? FindView(direction, x => !IsOnWay(pos, x, distance, Tiles.IsHouse))
        ?? direction;

    /// <summary>No house hides a place from a camera.</summary>
    public bool IsSeen(Vector3 pos, Vector3 camera)
    {
        var way = (camera - pos) with { Y = 0 };
        return !Tiles.IsHouse(At(pos)) && !IsOnWay(pos, Vector3.Normalize(way), way.Length(), Tiles.IsHouse);
    }

    /// <summary>Looks at the whole town anew. After a change of language each piece stays until its successor is there.</summary>
    public void ForceMapReload(Coordinates location)
    {
        Log.Log($"ForceMapReload c={location}");
        mapReloadLocation = lastRequestedLocation = location;
        Reload();
    }

    /// <summary>Takes everything away until the next place is told.</summary>
    public void Clear()
    {
        Streets.Clear();
        mapReloadLocation = lastRequestedLocation = null;
    }

    protected override void OnCreate()
    {
        Streets.TileBuilt += MapPointsOfInterestManager.RegisterQuadData;
        Streets.ParallelLoads = GlobalGpuSettingsController.Quality switch
        {
            EQualitySettingsPreset.Low => 2,
            EQualitySettingsPreset.Medium => 4,
            _ => 8,
        };
    }

    protected override void OnDestroy()
    {
        loading?.Cancel();
        OpenStreets.Value?.TileBuilt -= MapPointsOfInterestManager.RegisterQuadData;
    }

    private static GridPoint At(Vector3 pos) => GridPoint.Of(pos.ToWholePlane());

    private static Vector3? FindView(Vector3 direction, Predicate<Vector3> isGood)
    {
        const int Turn = 15;
        for (int turn = 0; turn <= 180; turn += Turn)
        {
            foreach (int side in new[] { turn, -turn })
            {
                var tried = Vector3.Transform(direction, Rotation.FromEuler(0, side, 0));
                if (isGood(Vector3.Normalize(tried)))
                    return tried;
            }
        }

        return null;
    }

    private static bool IsOnWay(Vector3 pos, Vector3 direction, float distance, Predicate<GridPoint> hides)
    {
        // The picture is wider than a line.
        const float WayStep = 2, Aside = 1.6f;
        var aside = new Vector3(direction.Z, 0, -direction.X) * Aside;
        for (float at = WayStep; at <= distance; at += WayStep)
        {
            var place = pos + direction * at;
            if (hides(At(place)) || hides(At(place + aside)) || hides(At(place - aside)))
                return true;
        }

        return false;
    }

    private bool IsInTheWay(GridPoint place) => Tiles.IsHouse(place) || Tiles.IsTreeOrLamp(place);

    private void Reload()
    {
        if (!mapUpdateEnabled || mapReloadLocation is not { } location)
            return;
        mapReloadLocation = null;
        loading?.Cancel();
        loading = new CancellationTokenSource();
        LoadAsync(location, loading.Token).RunInParrallel(configureAwait: true);
    }

    /// <summary>Nearest first. A newer place takes over what is left.</summary>
    private async Task LoadAsync(Coordinates location, CancellationToken cancel)
    {
        Streets.Language = (GameManager.S?.Language ?? LocLanguage.EN).ToString().ToLowerInvariant();
        await Streets.LoadAsync(GridPoint.Of(location.ToServer()), cancel);
        if (cancel.IsCancellationRequested)
            return;
        MapLoaded = true;
        OnMapReloaded.TellEach();
    }
}
