namespace MapKit;

/// <summary>Stored tiles as bytes, by level, column and row (from the north). Read from several threads at once.</summary>
internal interface ITileStore : IDisposable
{
    string Credit { get; }

    /// <summary>The finest level worth asking for.</summary>
    int FinestLevel { get; }

    /// <summary>Null where the store has no such tile.</summary>
    byte[]? Read(TileId tile);
}
