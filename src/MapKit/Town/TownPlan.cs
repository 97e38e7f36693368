namespace MapKit;

/// <summary>
/// The town's street plan before the land bends it: numbered lines from north to south and from west to east, seven to a tile edge.
/// Every fourth is a main street; some inner pieces are left out, which makes double blocks and T-crossings.
/// </summary>
internal static class TownPlan
{
    public const double Spacing = GridPoint.TileEdge / 7;

    private const long LinesAround = GridPoint.TilesAround * 7L;

    public enum Way
    {
        NorthSouth,
        WestEast,
    }

    /// <summary>Where a line lies: metres east or south.</summary>
    public static double Line(long line, Way way) =>
        (line + ((StableHash.Fraction(Number(line), (long)way, 11) - 0.5) * 0.36)) * Spacing;

    /// <summary>The line's own number: east of the date line the count starts again.</summary>
    public static long Number(long line) => TownGround.Wrap(line, LinesAround);

    public static bool IsMain(long line) => (line & 3) == 0;

    /// <summary>Half the width of a street with its pavements.</summary>
    public static double HalfWidth(long line) => IsMain(line) ? 7.5 : 5;

    /// <summary>Whether the street on a line is there between two crossing lines, <paramref name="along"/> and the next one.</summary>
    public static bool HasStreet(long line, Way way, long along)
    {
        // Only pieces that touch no other candidate may go, or three blocks would merge.
        bool canGo = (line & 3) == 2 && (way == Way.NorthSouth || (along & 3) is 0 or 3);
        return !canGo || StableHash.Fraction(Number(line), Number(along), 21 + (long)way) >= 0.4;
    }
}
