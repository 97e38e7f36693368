namespace MapKit;

/// <summary>A point in a tile's own units: x east, y south from its north-west corner.</summary>
public readonly record struct TilePoint(int X, int Y);
