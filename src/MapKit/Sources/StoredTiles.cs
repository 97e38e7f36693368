using System.Net;
using System.Text.RegularExpressions;

namespace MapKit;

/// <summary>
/// Surveyed tiles from an archive or the web. Where the store ends at a coarser level, the parent is read once and shared by all tiles inside it.
/// </summary>
internal sealed partial class StoredTiles(ITileStore store) : ITileSource
{
    private const int CoarsestLevel = 12;
    private const int TilesKept = 24;

    private readonly Lock guard = new();
    private readonly LinkedList<(TileId Id, Lazy<VectorTile?> Tile)> recent = new();

    public string Credit { get; } = PlainText(store.Credit) is { Length: > 0 } credit ? credit : "© OpenStreetMap contributors";

    public TilePiece? Read(TileId tile)
    {
        for (int level = Math.Min(tile.Level, store.FinestLevel); level >= CoarsestLevel; level--)
        {
            int levels = tile.Level - level;
            if (ReadShared(tile.Parent(levels)) is not { } found)
                continue;
            int mask = (1 << levels) - 1;
            return new(found, TileSchema.Of(found), levels, tile.X & mask, tile.Y & mask);
        }

        return null;
    }

    public void Dispose() => store.Dispose();

    /// <summary>Credits of archives are often written as a piece of a web page.</summary>
    private static string PlainText(string text) => WebUtility.HtmlDecode(Markup().Replace(text, "")).Trim();

    [GeneratedRegex("<[^>]*>")]
    private static partial Regex Markup();

    private VectorTile? ReadShared(TileId id)
    {
        Lazy<VectorTile?> tile;
        lock (guard)
        {
            var node = recent.First;
            while (node != null && node.Value.Id != id)
                node = node.Next;
            if (node != null)
                recent.Remove(node);
            else
                node = new((id, new(() => store.Read(id) is { Length: > 0 } bytes ? VectorTileReader.Read(bytes) : null)));
            recent.AddFirst(node);
            if (recent.Count > TilesKept)
                recent.RemoveLast();
            tile = node.Value.Tile;
        }

        try
        {
            return tile.Value;
        }
        catch
        {
            // A failure must not stick: the next attempt asks the store again.
            lock (guard)
                recent.Remove((id, tile));
            throw;
        }
    }
}
