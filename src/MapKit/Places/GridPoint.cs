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
    public const double TileEdge = 2 * Math.PI * EarthRadius / TilesAround;

    private const double EarthRadius = 6_371_000;
    private const double LatitudeLimit = 85.0511287798066;

    public TileId Tile => new(Level, (int)Math.Floor(X), (int)Math.Floor(Y));

    public double Longitude => (X / TilesAround * 360) - 180;

    public double Latitude => Math.Atan(Math.Sinh(Math.PI * (1 - (2 * Y / TilesAround)))) * 180 / Math.PI;

    /// <summary>Metres east of the plane's own zero point.</summary>
    public double PlaneX => (X - (TilesAround / 2)) * TileEdge;

    /// <summary>Metres north of the plane's own zero point.</summary>
    public double PlaneNorth => ((TilesAround / 2) - Y) * TileEdge;

    public static GridPoint FromDegrees(double latitude, double longitude)
    {
        double angle = Math.Clamp(latitude, -LatitudeLimit, LatitudeLimit) * Math.PI / 180;
        return new(
            (longitude + 180) / 360 * TilesAround,
            (1 - (Math.Asinh(Math.Tan(angle)) / Math.PI)) / 2 * TilesAround);
    }

    public static GridPoint FromPlane(double x, double north) =>
        new((x / TileEdge) + (TilesAround / 2), (TilesAround / 2) - (north / TileEdge));

    /// <summary>
    /// Metres from here to another place, east and south. Across the date line it is the short way,
    /// so that the map goes on there.
    /// </summary>
    public (double East, double South) MetresTo(GridPoint other) =>
        (Math.IEEERemainder(other.X - X, TilesAround) * TileEdge, (other.Y - Y) * TileEdge);
}
