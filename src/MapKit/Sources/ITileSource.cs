namespace MapKit;

/// <summary>Where the map comes from. Reading happens on worker threads, several tiles at a time.</summary>
public interface ITileSource : IDisposable
{
    /// <summary>The line that must stand beside the map, or nothing.</summary>
    string Credit { get; }

    /// <summary>
    /// What the source knows of a tile of <see cref="GridPoint.Level"/>; null where it has nothing.
    /// Fails with <see cref="TileFetchException"/> when asking again later may help, and with <see cref="InvalidDataException"/> when the tile is broken.
    /// </summary>
    TilePiece? Read(TileId tile);

    /// <summary>What was read last only stands in for streets that can't be had now.</summary>
    bool IsStandIn => false;

    /// <summary>Nothing of what was read is shown any more, so that others may come.</summary>
    void Renew()
    {
    }
}
