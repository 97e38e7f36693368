namespace MapKit;

/// <summary>
/// A place on Earth counted in map tiles: x goes east from the date line, y south from the map's northern edge.
/// Tiles and the game's plane share one projection, so that a place is a plain multiplication away from either.
/// </summary>
public readonly record struct GridPoint(double X, double Y)
{
    /// <summary>The level of detail that the map is built from.</summary>
    public const int Level = 16;

    public const int TilesAround = 1 << Level;

    /// <summary>Edge of a tile in metres of the game's plane.</summary>
    public const double TileEdge = 2 * Math.PI * GeoTypesExtensions.EarthRadius / TilesAround;

    public TileId Tile => new(Level, (int)Math.Floor(X), (int)Math.Floor(Y));

    /// <summary>The point of the game's plane, counted from the plane's own zero point and not from its movable origin.</summary>
    public Position2 OnPlane => new((X - (TilesAround / 2)) * TileEdge, ((TilesAround / 2) - Y) * TileEdge);

    public GlobalCoordinates OnGlobe => GeoTypesExtensions.Projection.ToGlobal(OnPlane);

    /// <summary>The map ends before the poles; a place beyond comes to lie on its edge.</summary>
    public static GridPoint Of(GlobalCoordinates place)
    {
        var point = Of(GeoTypesExtensions.Projection.ToPlane(place));
        return point with { Y = Math.Clamp(point.Y, 0, TilesAround) };
    }

    public static GridPoint Of(Position2 onPlane) =>
        new((onPlane.x / TileEdge) + (TilesAround / 2), (TilesAround / 2) - (onPlane.y / TileEdge));

    /// <summary>
    /// Metres from here to another place, east and south. Across the date line it is the short way,
    /// so that the map goes on there.
    /// </summary>
    public (double East, double South) MetresTo(GridPoint other) =>
        (Math.IEEERemainder(other.X - X, TilesAround) * TileEdge, (other.Y - Y) * TileEdge);
}
