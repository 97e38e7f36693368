namespace MapKit;

/// <summary>Opens what the settings, the command line or a play script name as the map's source.</summary>
public static class TileSources
{
    /// <summary>No player waits longer for his first streets.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(3);

    /// <param name="name">
    /// "town" or nothing for the built-in town; the path of an .mbtiles or .pmtiles archive; or the web address of tiles, with {z}, {x} and {y}, or of a
    /// service's description (TileJSON). Where the web gives no streets at the start, the town stands there.
    /// </param>
    /// <param name="cacheFolder">Keeps what was fetched from the web.</param>
    public static ITileSource Open(string? name, string cacheFolder)
    {
        if (string.IsNullOrEmpty(name) || name == "town")
            return new TownTiles();
        if (IsWeb(name))
            return new StreetsOrTown(() => new StoredTiles(new WebTiles(name, cacheFolder)), Patience);
        return Path.GetExtension(name).ToLowerInvariant() switch
        {
            ".mbtiles" => new StoredTiles(new MbTilesArchive(name)),
            ".pmtiles" => new StoredTiles(new PmTilesArchive(name)),
            _ => throw new ArgumentException($"No map source: {name}", nameof(name)),
        };
    }

    internal static bool IsWeb(string address) =>
        address.StartsWith("http://", StringComparison.Ordinal) || address.StartsWith("https://", StringComparison.Ordinal);
}
