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
