using System.Collections.Concurrent;
using LibCore.Running;

namespace MapKit;

/// <summary>
/// The tiles around a moving place. They are read and built on worker threads, nearest first; all members belong to the main thread.
/// </summary>
/// <param name="source">The map disposes it with itself.</param>
public sealed class TileMap(ITileSource source) : IDisposable
{
    /// <summary>A tile stays until it is so much further away than it had to be to come: walking along an edge builds nothing twice.</summary>
    private const double Patience = 150;

    /// <summary>Metres between what two tiles tell of one place.</summary>
    private const double SamePlace = 1;

    /// <summary>Metres to the nearest writing of its name within which a place belongs to a street.</summary>
    private const float StreetReach = 200;

    private static readonly LogCat Log = new("Map");
    private static readonly TimeSpan FirstPause = TimeSpan.FromSeconds(1);
    private static readonly TimeSpan FirstPauseOffline = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    private readonly List<MapTile> tiles = [];
    private readonly ConcurrentBag<TileMesher> meshers = [];

    /// <summary>A tile has been built and is part of the map.</summary>
    public event Action<MapTile>? TileBuilt;

    public IReadOnlyList<MapTile> Tiles => tiles;

    /// <summary>The line to show beside the map, or nothing.</summary>
    public string Credit => source.Credit;

    /// <summary>Metres of map to have in every direction; the default means nine tiles most of the time.</summary>
    public double Range { get; set; } = 600;

    /// <summary>How many tiles are read and built at the same time.</summary>
    public int ParallelLoads { get; set; } = 4;

    /// <summary>Two letters. After a change the next <see cref="LoadAsync(GridPoint, CancellationToken)"/> builds every tile anew, which stays as it is until then.</summary>
    public string Language { get; set; } = "en";

    /// <summary>Tells, on any thread, whether there are letters for a name. Places and streets without such a name have none.</summary>
    public Predicate<string>? CanWrite { get; init; }

    /// <summary>A tile is missing or only stood in for, because it could not be fetched; true until one arrives again.</summary>
    public bool HasFetchFailed { get; private set; }

    /// <summary>The ground is there on which a place lies.</summary>
    public bool IsKnown(GridPoint place) => tiles.Exists(x => x.Id == place.Tile && x.Ground != null);

    /// <summary>
    /// The nearest place where something has room to stand; between houses that leave none, one on the street. It is the place itself where the town is not
    /// there yet, or full within so many metres.
    /// </summary>
    /// <param name="place">Where it would like to stand.</param>
    /// <param name="width">Metres round it that no house may stand on.</param>
    /// <param name="reach">Metres that it may be moved.</param>
    public GridPoint FindRoom(GridPoint place, double width, double reach)
    {
        if (!IsKnown(place))
            return place;
        var near = tiles.FindAll(x => Distance(place, x.Id) <= reach + width + OpenGround.Overhang);
        return Find(place, reach, x => HasRoom(near, x) && IsClear(near, x, width)) ?? Find(place, reach, x => IsClear(near, x, width)) ?? place;
    }

    /// <summary>The name of the place of interest that lies there; none for those that the map knows by their kind only.</summary>
    public string? FindName(GridPoint place) =>
        tiles.SelectMany(x => x.PointsOfInterest).FirstOrDefault(x => x.Name != null && Distance(place, x.Place) < SamePlace)?.Name;

    /// <summary>The name of the nearest street; none where no street near by has one.</summary>
    public string? FindStreet(GridPoint place) => tiles
        .SelectMany(tile => tile.Labels.Select(x => (x.Text, Distance: x.DistanceTo(tile.Corner.MetresTo(place)))))
        .Where(x => x.Distance < StreetReach)
        .DefaultIfEmpty()
        .MinBy(x => x.Distance).Text;

    /// <summary>False also where the town is not there yet.</summary>
    public bool IsHouse(GridPoint place) => IsHouse(tiles, place);

    /// <summary>Under the crown of a tree or at a lamp; false also where the town is not there yet.</summary>
    public bool IsTreeOrLamp(GridPoint place) => tiles.Exists(x => x.Ground?.IsTreeOrLamp(place.X - x.Id.X, place.Y - x.Id.Y) == true);

    /// <summary>Adds the tiles that a place needs, not yet built, and drops those that are far from it.</summary>
    public void Arrange(GridPoint place)
    {
        var far = tiles.Where(x => Distance(place, x.Id) > Range + Patience).ToList();
        if (far.Count > 0 && far.Count == tiles.Count)
            source.Renew();
        foreach (var tile in far)
        {
            tile.Drop();
            tiles.Remove(tile);
        }

        var here = place.Tile;
        int reach = (int)Math.Ceiling(Range / GridPoint.TileEdge);
        for (int south = -reach; south <= reach; south++)
        {
            for (int east = -reach; east <= reach; east++)
            {
                var id = here.Neighbour(east, south);
                if (id.Y is >= 0 and < GridPoint.TilesAround && Distance(place, id) <= Range && !tiles.Exists(x => x.Id == id))
                    tiles.Add(new(id));
            }
        }
    }

    /// <summary>Drops all tiles.</summary>
    public void Clear()
    {
        tiles.ForEach(x => x.Drop());
        tiles.Clear();
        source.Renew();
    }

    public void Dispose()
    {
        Clear();
        source.Dispose();
    }

    /// <summary>Has the source look for a place's tile, so that it is at hand when the map is needed. What fails is tried again then.</summary>
    public void ReadAhead(GridPoint place) => _ = MainThread.Current.RunAside(() => source.Read(place.Tile));

    /// <summary>
    /// Arranges the map around a place and builds what is missing, nearest first. Cancelled, it begins no further tile;
    /// those at work are finished and kept.
    /// </summary>
    public async Task LoadAsync(GridPoint place, CancellationToken cancel = default)
    {
        Arrange(place);
        var missing = new Queue<MapTile>(tiles.Where(x => x.Language != Language).OrderBy(x => Distance(place, x.Id)));
        await Task.WhenAll(Enumerable.Range(0, ParallelLoads).Select(_ => LoadNext()));

        async Task LoadNext()
        {
            while (!cancel.IsCancellationRequested && missing.TryDequeue(out var tile))
                await LoadAsync(tile);
        }
    }

    /// <summary>Reads and builds one tile. Where the source cannot be reached it tries again and again, with growing pauses, until the tile is dropped.</summary>
    public Task LoadAsync(MapTile tile)
    {
        if (tile.Loading == null || (tile.Loading.IsCompleted && tile.Language != Language))
            tile.Loading = LoadOnceAsync(tile);
        return tile.Loading;
    }

    private static double Distance(GridPoint place, GridPoint other)
    {
        var (east, south) = place.MetresTo(other);
        return double.Hypot(east, south);
    }

    /// <summary>Metres from a place to the nearest point of a tile.</summary>
    private static double Distance(GridPoint place, TileId tile)
    {
        var (east, south) = place.MetresTo(new(tile.X + 0.5, tile.Y + 0.5));
        const double Half = GridPoint.TileEdge / 2;
        return double.Hypot(Math.Max(0, Math.Abs(east) - Half), Math.Max(0, Math.Abs(south) - Half));
    }

    private static GridPoint Move(GridPoint place, double direction, double metres)
    {
        var (sin, cos) = Math.SinCos(direction);
        return new(place.X + (sin * metres / GridPoint.TileEdge), place.Y + (cos * metres / GridPoint.TileEdge));
    }

    private static bool IsHouse(List<MapTile> tiles, GridPoint place)
    {
        foreach (var tile in tiles)
        {
            if (tile.Ground?.IsHouse(place.X - tile.Id.X, place.Y - tile.Id.Y) == true)
                return true;
        }

        return false;
    }

    private static bool HasRoom(List<MapTile> tiles, GridPoint place)
    {
        bool isKnown = false;
        foreach (var tile in tiles)
        {
            if (tile.Ground is not { } ground)
                continue;
            if (ground.IsTaken(place.X - tile.Id.X, place.Y - tile.Id.Y))
                return false;
            isKnown |= tile.Id == place.Tile;
        }

        return isKnown;
    }

    private static bool IsClear(List<MapTile> tiles, GridPoint place, double width)
    {
        const int Directions = 8;
        bool isClear = !IsHouse(tiles, place);
        for (int i = 0; i < Directions && isClear; i++)
            isClear = !IsHouse(tiles, Move(place, i * Math.Tau / Directions, width));
        return isClear;
    }

    private static GridPoint? Find(GridPoint place, double reach, Predicate<GridPoint> isWanted)
    {
        const double Step = 2;
        const int MostDirections = 48;
        for (double away = 0; away <= reach; away += Step)
        {
            int directions = Math.Clamp((int)(away * 2), 1, MostDirections);
            for (int i = 0; i < directions; i++)
            {
                var tried = Move(place, i * Math.Tau / directions, away);
                if (isWanted(tried))
                    return tried;
            }
        }

        return null;
    }

    private async Task LoadOnceAsync(MapTile tile)
    {
        for (int attempt = 0; !tile.IsDropped; attempt++)
        {
            string language = Language;
            try
            {
                var mesh = await MainThread.Current.RunAside(() => Build(tile.Id, language));
                HasFetchFailed = source.IsStandIn;
                if (language != Language)
                    continue;
                Finish(mesh);
                return;
            }
            catch (TileFetchException ex)
            {
                HasFetchFailed |= ex.IsOffline;
                var pause = (ex.IsOffline ? FirstPauseOffline : FirstPause) * Math.Pow(2, Math.Min(attempt, 6));
                pause = pause < LongestPause ? pause : LongestPause;
                Log.Log($"{ex.Message}; next attempt in {pause.TotalSeconds} s");
                await MainThread.Current.Delay(pause, tile.Dropped)
                    .ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing | ConfigureAwaitOptions.ContinueOnCapturedContext);
            }
            catch (InvalidOperationException) when (tile.IsDropped)
            {
                // The map was disposed while the source was read.
            }
            catch (Exception ex)
            {
                HasFetchFailed = true;
                Log.LogWarning($"Tile data missing {tile.Id}: {ex.Message}");
                if (ex is not (InvalidDataException or IOException))
                    Log.LogError(ex);
                Finish(new());
                return;
            }
        }

        void Finish(TileMesh mesh)
        {
            if (tile.IsDropped)
                return;
            tile.Fill(mesh, Language);
            TileBuilt?.Invoke(tile);
        }
    }

    private TileMesh Build(TileId id, string language)
    {
        if (!meshers.TryTake(out var mesher))
            mesher = new();
        try
        {
            return mesher.Build(id, source.Read(id), language, CanWrite);
        }
        finally
        {
            meshers.Add(mesher);
        }
    }
}
