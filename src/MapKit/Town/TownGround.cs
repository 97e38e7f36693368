namespace MapKit;

/// <summary>
/// The lie of the land under the town. Everything hangs on one pair of coordinates, metres east of the date line and south of the map's
/// northern edge, so that neighbouring tiles agree; the land closes round the Earth.
/// </summary>
internal static class TownGround
{
    public const double World = GridPoint.TilesAround * GridPoint.TileEdge;

    /// <summary>Width of the grass along both banks.</summary>
    public const double BankWidth = 15;

    private const int Rivers = GridPoint.TilesAround / 3;
    private const double RiverSpacing = World / Rivers;

    /// <summary>Bends the straight town plan softly: this alone turns a grid into a town.</summary>
    public static (double X, double Y) Bend(double u, double v) => (
        u + ((Noise(u, v, 430, 1) - 0.5) * 150) + ((Noise(u, v, 150, 3) - 0.5) * 16),
        v + ((Noise(u, v, 430, 2) - 0.5) * 150) + ((Noise(u, v, 150, 4) - 0.5) * 16));

    /// <summary>A smooth random surface between 0 and 1 with hills of the given size.</summary>
    public static double Noise(double x, double y, double size, int kind)
    {
        long columns = (long)(World / size);
        double column = x / World * columns;
        double row = y / size;
        long left = (long)Math.Floor(column);
        long top = (long)Math.Floor(row);
        double right = Smooth(column - left);
        double lower = Smooth(row - top);
        double At(long east, long south) => StableHash.Fraction(Wrap(left + east, columns), top + south, kind);
        double upperEdge = double.Lerp(At(0, 0), At(1, 0), right);
        double lowerEdge = double.Lerp(At(0, 1), At(1, 1), right);
        return double.Lerp(upperEdge, lowerEdge, lower);
    }

    public static long Wrap(long number, long count) => ((number % count) + count) % count;

    /// <summary>Metres from the nearest river bank, negative in the water.</summary>
    public static double ToWater(double x, double y)
    {
        double nearest = double.MaxValue;
        long here = (long)Math.Floor(x / RiverSpacing);
        for (long river = here - 1; river <= here + 1; river++)
        {
            var (middle, half, slant) = River(river, y);
            nearest = Math.Min(nearest, (Math.Abs(x - middle) / slant) - half);
        }

        return nearest;
    }

    /// <summary>The rivers whose water can reach into a stretch of land.</summary>
    public static IEnumerable<long> RiversNear(double west, double east)
    {
        for (long river = (long)Math.Floor(west / RiverSpacing) - 1; river <= (long)Math.Floor(east / RiverSpacing) + 1; river++)
            yield return river;
    }

    /// <summary>Where a river runs at one latitude: its middle, half its width, and how much longer a cut along the latitude is.</summary>
    public static (double Middle, double Half, double Slant) River(long river, double y)
    {
        double slope = (Middle(river, y + 5) - Middle(river, y - 5)) / 10;
        return (Middle(river, y), 19 + (10 * RiverNoise(river, y, 300, 9)), Math.Sqrt(1 + (slope * slope)));
    }

    private static double Middle(long river, double y) =>
        ((river + 0.42) * RiverSpacing) + ((RiverNoise(river, y, 900, 7) - 0.5) * 620) + ((RiverNoise(river, y, 260, 8) - 0.5) * 90);

    private static double RiverNoise(long river, double y, double size, int kind)
    {
        long number = Wrap(river, Rivers);
        long step = (long)Math.Floor(y / size);
        return double.Lerp(
            StableHash.Fraction(step, number, kind),
            StableHash.Fraction(step + 1, number, kind),
            Smooth((y / size) - step));
    }

    private static double Smooth(double t) => t * t * (3 - (2 * t));
}
