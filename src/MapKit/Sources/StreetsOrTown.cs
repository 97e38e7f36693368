namespace MapKit;

/// <summary>
/// Streets from elsewhere, or the built-in town where they can't be had at once. The first tile decides it until the player leaps to a far place:
/// streets never change under his feet. Without a network the town also goes on where the streets end that are kept.
/// </summary>
/// <param name="open">Opens the streets; fails like <see cref="ITileSource.Read"/>.</param>
/// <param name="patience">How long the first tile may take.</param>
internal sealed class StreetsOrTown(Func<ITileSource> open, TimeSpan patience) : ITileSource
{
    /// <summary>Tiles between two that are read one after the other: nobody walks so far at once.</summary>
    private const int Leap = 8;

    private static readonly LogCat Log = new("Map");

    private readonly Lock guard = new();

    /// <summary>A failure to open them doesn't stick.</summary>
    private readonly Lazy<ITileSource> streets = new(open, LazyThreadSafetyMode.PublicationOnly);
    private readonly TownTiles town = new();
    private volatile ITileSource? chosen;
    private TileId last;

    public string Credit => chosen?.Credit ?? "";

    public TilePiece? Read(TileId tile)
    {
        ITileSource source;
        lock (guard)
        {
            if (chosen == null || Math.Abs(tile.X - last.X) > Leap || Math.Abs(tile.Y - last.Y) > Leap)
                chosen = Choose(tile);
            (source, last) = (chosen, tile);
        }

        try
        {
            return source.Read(tile);
        }
        catch (TileFetchException ex) when (ex.IsOffline)
        {
            return town.Read(tile);
        }
    }

    public void Dispose()
    {
        if (streets.IsValueCreated)
            streets.Value.Dispose();
    }

    private ITileSource Choose(TileId first)
    {
        // On a thread of its own: what comes too late now is kept for the next start.
        var known = Task.Factory.StartNew(() => streets.Value.Read(first), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        string reason = "they take too long";
        try
        {
            if (Task.WaitAny([known], patience) == 0)
            {
                if (known.GetAwaiter().GetResult() != null)
                    return streets.Value;
                reason = "they end before";
            }
        }
        catch (Exception ex) when (ex is TileFetchException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            reason = ex.Message;
        }

        Log.Log($"The map shows the built-in town, because there are no other streets: {reason}");
        return town;
    }
}
