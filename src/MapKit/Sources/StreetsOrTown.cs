namespace MapKit;

/// <summary>
/// Streets from elsewhere, or the built-in town where they can't be had at once. The first tile decides it for all that are shown together:
/// streets never change under the player's feet. The town also goes on where the streets end that can be had.
/// </summary>
/// <param name="open">Opens the streets; fails like <see cref="ITileSource.Read"/>.</param>
/// <param name="patience">How long the first tile may take.</param>
internal sealed class StreetsOrTown(Func<ITileSource> open, TimeSpan patience) : ITileSource
{
    private static readonly LogCat Log = new("Map");

    /// <summary>A failure to open them doesn't stick.</summary>
    private readonly Lazy<ITileSource> streets = new(open, LazyThreadSafetyMode.PublicationOnly);
    private readonly TownTiles town = new();
    private volatile Choice choice = new();
    private volatile bool isStandIn;

    public string Credit => choice.Source?.Credit ?? "";

    public bool IsStandIn => isStandIn;

    public TilePiece? Read(TileId tile)
    {
        var current = choice;
        lock (current)
            current.Source ??= Choose(tile);
        try
        {
            var piece = current.Source.Read(tile);
            isStandIn = current.Source == town;
            return piece;
        }
        catch (Exception ex) when (ex is InvalidDataException or TileFetchException { IsOffline: true })
        {
            Log.Log($"The built-in town goes on at {tile}: {ex.Message}");
            isStandIn = true;
            return town.Read(tile);
        }
    }

    public void Renew() => choice = new();

    public void Dispose()
    {
        if (streets.IsValueCreated)
            streets.Value.Dispose();
    }

    private ITileSource Choose(TileId first)
    {
        // On a thread of its own: what comes too late now is kept for the next time.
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

    /// <summary>Has no source until the first tile is read.</summary>
    private sealed class Choice
    {
        public ITileSource? Source { get; set; }
    }
}
