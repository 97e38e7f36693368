namespace MapKit;

/// <summary>The part of a decoded tile that covers one map tile: a source that ends at a coarser level gives a square of the parent.</summary>
/// <param name="Tile">The decoded tile.</param>
/// <param name="Schema">The names its layers and properties go by.</param>
/// <param name="Levels">How many levels coarser the decoded tile is.</param>
/// <param name="Column">Which square of it, from the west.</param>
/// <param name="Row">Which square of it, from the north.</param>
public sealed record TilePiece(VectorTile Tile, TileSchema Schema, int Levels = 0, int Column = 0, int Row = 0);
