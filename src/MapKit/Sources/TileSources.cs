namespace MapKit;

/// <summary>Opens what the settings, the command line or a play script name as the map's source.</summary>
public static class TileSources
{
    /// <param name="name">
    /// "town" or nothing for the built-in town; the path of an .mbtiles or .pmtiles archive; or a web address with {z}, {x} and {y}.
    /// </param>
    /// <param name="cacheFolder">Keeps what was fetched from the web.</param>
    public static ITileSource Open(string? name, string cacheFolder)
    {
        if (string.IsNullOrEmpty(name) || name == "town")
            return new TownTiles();
        if (name.StartsWith("http://", StringComparison.Ordinal) || name.StartsWith("https://", StringComparison.Ordinal))
        {
            return name.Contains("{z}") && name.Contains("{x}") && name.Contains("{y}")
                ? new StoredTiles(new WebTiles(name, cacheFolder))
                : throw new ArgumentException($"The address needs {{z}}, {{x}} and {{y}}: {name}", nameof(name));
        }

        return Path.GetExtension(name).ToLowerInvariant() switch
        {
            ".mbtiles" => new StoredTiles(new MbTilesArchive(name)),
            ".pmtiles" => new StoredTiles(new PmTilesArchive(name)),
            _ => throw new ArgumentException($"No map source: {name}", nameof(name)),
        };
    }
}
