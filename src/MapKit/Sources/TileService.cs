using System.Text.Json;

namespace MapKit;

/// <summary>What a tile service says of itself (TileJSON).</summary>
/// <param name="Tiles">Addresses of its tiles, with {z}, {x} and {y}; each gives the same.</param>
/// <param name="MaxZoom">The finest level.</param>
/// <param name="Attribution">Whose map it is.</param>
internal sealed record TileService(string[] Tiles, int MaxZoom = GridPoint.Level, string Attribution = "")
{
    /// <exception cref="InvalidDataException">It is something else.</exception>
    public static TileService Read(byte[] json)
    {
        try
        {
            return JsonSerializer.Deserialize<TileService>(json, JsonSerializerOptions.Web) is { Tiles: [var first, ..] } service && WebTiles.IsPattern(first)
                ? service
                : throw new InvalidDataException("The description names no tiles");
        }
        catch (JsonException ex)
        {
            throw new InvalidDataException($"This describes no tiles: {ex.Message}", ex);
        }
    }
}
