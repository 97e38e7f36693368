/*
 * Turns one cell of the street plan into land use, houses, hedges, water, paths and points of
 * interest. Draw works out the block's edges, skips a cell that a merged neighbour covers, and
 * hands the block to one builder such as Park or Cottages. The builders work in plan metres and
 * send shapes to the TownCanvas, which bends them and keeps what its tile shows. Their luck is
 * hashed from the block's id, a question number and sometimes a counter, so neighbouring tiles
 * agree on a block; changing a question number redraws the town.
 */
namespace MapKit;

/// <summary>Decides what stands on a block of the town plan and draws it.</summary>
internal static class TownBlocks
{
    /// <summary>
    /// Pick takes a hash modulo the length of this list, so adding, removing or moving an entry
    /// changes shops all over the town.
    /// </summary>
    private static readonly string[] Shops =
    [
        "cafe", "bakery", "books", "restaurant", "florist", "supermarket", "pharmacy",
        "library", "toys", "ice_cream", "bank", "cinema", "hotel", "post_office",
    ];

    public static void Draw(TownCanvas canvas, long column, long row)
    {
        // Where a street is left out two blocks are one, and the western or northern one of them draws it.
        if (!TownPlan.HasStreet(column, TownPlan.Way.NorthSouth, row) || !TownPlan.HasStreet(row, TownPlan.Way.WestEast, column))
            return;
        long lastColumn = column + (TownPlan.HasStreet(column + 1, TownPlan.Way.NorthSouth, row) ? 1 : 2);
        long lastRow = row + (TownPlan.HasStreet(row + 1, TownPlan.Way.WestEast, column) ? 1 : 2);
        // Number wraps the lines round the Earth, so both sides of the date line give one id. The
        // shift clears the low eight bits, which leaves offsets 0 to 255 for the features of this
        // block. The edges lie half a street's width in from the lines.
        var block = new TownBlock(
            (long)StableHash.Of(TownPlan.Number(column), TownPlan.Number(row), 40) << 8,
            TownPlan.Line(column, TownPlan.Way.NorthSouth) + TownPlan.HalfWidth(column),
            TownPlan.Line(row, TownPlan.Way.WestEast) + TownPlan.HalfWidth(row),
            TownPlan.Line(lastColumn, TownPlan.Way.NorthSouth) - TownPlan.HalfWidth(lastColumn),
            TownPlan.Line(lastRow, TownPlan.Way.WestEast) - TownPlan.HalfWidth(lastRow));
        bool isDouble = lastColumn - column > 1 || lastRow - row > 1;
        double use = block.Chance(41);

        // Downtown and suburbs change slowly over the land.
        double density = 0.35
            + (0.75 * (TownGround.Noise(block.MiddleU, block.MiddleV, 8 * TownPlan.Spacing, 42) - 0.5))
            + (0.25 * block.Chance(43));
        // The order of these tests matters: park, square and school ignore density, and only then
        // do thin areas become cottages. With use 0.8 a block gets slabs at density 0.6 but
        // cottages at 0.45. A double block is a park far more often, at 0.45 instead of 0.09.
        if (use < (isDouble ? 0.45 : 0.09))
            Park(canvas, block);
        else if (use > 0.93)
            Square(canvas, block);
        else if (use > 0.88)
            School(canvas, block);
        else if (density <= 0.5)
            Cottages(canvas, block);
        else if (use > 0.78)
            Slabs(canvas, block);
        else
            ClosedRows(canvas, block);
    }

    /// <summary>Lawn, mostly with a pond, and paths from the corners to a ring in the middle.</summary>
    private static void Park(TownCanvas canvas, TownBlock block)
    {
        canvas.Area("landuse", block.Id, canvas.Rectangle(block.West, block.North, block.East, block.South, 4), "park");
        double u = block.West + (block.Width * (0.3 + (0.4 * block.Chance(4))));
        double v = block.North + (block.Depth * (0.35 + (0.3 * block.Chance(5))));
        double size = Math.Min(block.Width, block.Depth) * 0.2;
        if (block.Chance(6) < 0.65)
        {
            // The shore swings between 0.70 and 1.16 of size. The angle is multiplied by whole
            // numbers, so the outline meets itself after a full turn; a factor such as 2.5 would
            // leave a step.
            double Shore(double angle) =>
                size * (0.93 + (0.15 * Math.Sin((angle * 2) + (block.Chance(51) * 6))) + (0.08 * Math.Sin((angle * 3) + (block.Chance(52) * 6))));
            canvas.Area("water", block.Id + 1, [.. Circle(24).Select(x => canvas.Place(u + (x.Cos * Shore(x.Angle) * 1.25), v + (x.Sin * Shore(x.Angle))))], "pond");
        }

        // Before clamping, the ring reaches 1.98 of size along U and 1.65 along V, outside the
        // pond's 1.45 and 1.16. Clamping keeps it 4 m within the block, and Math.Clamp throws if a
        // block is under 8 m wide or deep.
        double ring = size * 1.65;
        (double U, double V)[] round =
        [
            .. Circle(16).Select(x => (
                Math.Clamp(u + (x.Cos * ring * 1.2), block.West + 4, block.East - 4),
                Math.Clamp(v + (x.Sin * ring), block.North + 4, block.South - 4))),
        ];
        // Way draws an open line, so the first point is repeated to close the ring.
        Path(2, [.. round, round[0]]);
        // V grows southwards, so of the 16 points number 2 lies at 45 degrees, to the south-east,
        // and 6, 10 and 14 face the other corners in turn. The paths start 3 m outside the block
        // to meet the street.
        Path(3, Straight((block.East + 3, block.South + 3), round[2]));
        Path(4, Straight((block.West - 3, block.South + 3), round[6]));
        Path(5, Straight((block.West - 3, block.North - 3), round[10]));
        Path(6, Straight((block.East + 3, block.North - 3), round[14]));

        canvas.Point(block.Id + 7, u + (ring * 1.2) + 5, v, "park");
        canvas.Point(block.Id + 8, u - ring, v + (ring * 0.8), "playground");
        canvas.Point(block.Id + 9, block.West + 8, block.North + 10, "drinking_water");
        canvas.Point(block.Id + 10, block.East - 9, block.North + 12, "artwork");

        void Path(int number, IEnumerable<(double U, double V)> course) =>
            canvas.Way(block.Id + number, course, bridges: false, [new("kind", "path"), new("kind_detail", "footway")]);
    }

    /// <summary>A paved square with the town hall, its tower, a fountain and four lawns.</summary>
    private static void Square(TownCanvas canvas, TownBlock block)
    {
        var (u, v, width, depth) = (block.MiddleU, block.MiddleV, block.Width, block.Depth);
        canvas.Area("landuse", block.Id, canvas.Rectangle(block.West, block.North, block.East, block.South, 4), "pedestrian");
        // The hall covers the middle 40% of the width and 32% of the depth; the tower below stands
        // against its north wall without overlapping it.
        canvas.House(block.Id + 1, u - (width * 0.2), v - (depth * 0.16), u + (width * 0.2), v + (depth * 0.16), 13, "hipped", "civic");
        canvas.House(block.Id + 2, u - 4, v - (depth * 0.16) - 8, u + 4, v - (depth * 0.16), 25, "pyramid", "tower");
        double fountain = block.South - (depth * 0.17);
        canvas.Area("water", block.Id + 3, [.. Circle(12).Select(x => canvas.Place(u + (x.Cos * 5), fountain + (x.Sin * 5)))], "fountain");
        foreach (var (number, lawnU, lawnV) in new[]
        {
            (4, block.West + 4, block.North + 4), (5, block.East - 4 - (width * 0.2), block.North + 4),
            (6, block.West + 4, block.South - 4 - (depth * 0.24)), (7, block.East - 4 - (width * 0.2), block.South - 4 - (depth * 0.24)),
        })
        {
            canvas.Area("landuse", block.Id + number, canvas.Rectangle(lawnU, lawnV, lawnU + (width * 0.2), lawnV + (depth * 0.24)), "park");
        }

        canvas.Point(block.Id + 8, u, v + (depth * 0.3), "townhall");
        canvas.Point(block.Id + 9, u - (width * 0.35), v + (depth * 0.35), "monument");
        canvas.Point(block.Id + 10, u + (width * 0.35), v + (depth * 0.35), "cafe");
    }

    /// <summary>An L-shaped school with a sports ground.</summary>
    private static void School(TownCanvas canvas, TownBlock block)
    {
        canvas.Area("landuse", block.Id, canvas.Rectangle(block.West, block.North, block.East, block.South, 4), "school");
        canvas.Area("landuse", block.Id + 1, canvas.Rectangle(block.West + 5, block.North + (block.Depth * 0.48), block.East - 5, block.South - 5), "pitch");
        // The north wing ends at 16 m, where the west wing begins, so the two meet without
        // overlap. The west wing stops at 44% of the depth, short of the pitch at 48%, and has a
        // length only if the block is deeper than about 36.4 m.
        canvas.House(block.Id + 2, block.West + 6, block.North + 5, block.East - 6, block.North + 16, 8, "gabled", "school");
        canvas.House(block.Id + 3, block.West + 6, block.North + 16, block.West + 17, block.North + (block.Depth * 0.44), 8, "gabled", "school");
        canvas.Point(block.Id + 4, block.MiddleU + 8, block.North + (block.Depth * 0.4), "school");
        canvas.Point(block.Id + 5, block.MiddleU, block.North + (block.Depth * 0.72), "sports");
    }

    /// <summary>Town houses wall to wall round a green court, with shops at the pavement.</summary>
    private static void ClosedRows(TownCanvas canvas, TownBlock block)
    {
        const double Pavement = 2.2;
        const double Narrowest = 7;
        Pave(canvas, block, "commercial");
        double depth = 12.5 + (block.Chance(7) * 2);
        double west = block.West + Pavement;
        double north = block.North + Pavement;
        double east = block.East - Pavement;
        double south = block.South - Pavement;
        // Shared by all four rows and never reset, so each plot has its own id and its own luck.
        int number = 0;
        Row(west, east, (a, b) => (a, north, b, north + depth));
        Row(west, east, (a, b) => (a, south - depth, b, south));
        // The north and south rows already fill the corners, so the side rows start and end one
        // house depth further in.
        Row(north + depth, south - depth, (a, b) => (west, a, west + depth, b));
        Row(north + depth, south - depth, (a, b) => (east - depth, a, east, b));
        canvas.Area("landuse", block.Id + 90, canvas.Rectangle(west + depth + 2, north + depth + 2, east - depth - 2, south - depth - 2), "garden");
        canvas.Point(block.Id + 100, block.West + (block.Width * block.Chance(65, 0)), block.North - 1, block.Pick(Shops, 66, 0));
        canvas.Point(block.Id + 101, block.West - 1, block.North + (block.Depth * block.Chance(65, 1)), block.Pick(Shops, 66, 1));
        canvas.Point(block.Id + 102, block.West + (block.Width * block.Chance(65, 2)), block.South + 1, block.Pick(Shops, 66, 2));
        canvas.Point(block.Id + 103, block.East + 1, block.North + (block.Depth * block.Chance(65, 3)), block.Pick(Shops, 66, 3));

        void Row(double from, double to, Func<double, double, (double West, double North, double East, double South)> place)
        {
            // A remainder under 7 m is added to the last house. With 20 m left, a draw of 15 would
            // leave 5, so the house takes all 20; a draw of 11 leaves 9 for one more. A stretch of
            // 7 m or less gets nothing.
            while (to - from > Narrowest)
            {
                number++;
                double width = Math.Min(9 + (block.Chance(61, number) * 8), to - from);
                if (to - from - width < Narrowest)
                    width = to - from;
                var (a, b, c, d) = place(from, from + width);
                double height = 7.5 + (3 * Math.Floor(block.Chance(62, number) * 4));
                // About one plot in ten stays empty, yet its width and number are still used up,
                // which leaves a gap in the row.
                if (block.Chance(63, number) >= 0.1)
                    canvas.House(block.Id + number, a, b, c, d, height, block.Chance(64, number) < 0.75 ? "gabled" : "flat", block.Chance(68, number) < 0.6 ? "retail" : "apartments");
                from += width;
            }
        }
    }

    /// <summary>High flat houses standing free on a lawn.</summary>
    private static void Slabs(TownCanvas canvas, TownBlock block)
    {
        Pave(canvas, block, "commercial");
        canvas.Area("landuse", block.Id + 90, canvas.Rectangle(block.West + 4, block.North + 4, block.East - 4, block.South - 4), "grass");
        int number = 0;
        for (double u = block.West + 10; u + 15 < block.East - 4; u += 32)
        {
            // The test keeps each slab over 16 m long and at least 8 m off the south edge. In a
            // block 40 m deep the only one starts at 9 and is 23 m long; in deeper ones the length
            // stops at 28, leaving 14 m before the next.
            for (double v = block.North + 9; v + 24 < block.South; v += 42)
            {
                number++;
                double height = 15 + (3 * Math.Floor(block.Chance(67, number) * 5));
                canvas.House(block.Id + number, u, v, u + 14, v + Math.Min(28, block.South - v - 8), height, "flat", "apartments");
            }
        }

        canvas.Point(block.Id + 95, block.MiddleU, block.North + 2, "bus_stop");
    }

    /// <summary>Small houses with front gardens along all four streets, some with a shed behind.</summary>
    private static void Cottages(TownCanvas canvas, TownBlock block)
    {
        Pave(canvas, block, "residential");
        canvas.Area("landuse", block.Id + 90, canvas.Rectangle(block.West + 2.5, block.North + 2.5, block.East - 2.5, block.South - 2.5, 3), "garden");
        int number = 0;
        Side(block.West + 3, block.East - 3, block.North, 1, (a, b, c, d) => (a, b, c, d));
        Side(block.West + 3, block.East - 3, block.South, -1, (a, b, c, d) => (a, b, c, d));
        // The side rows keep 21 m from the corners because houses on the north and south streets
        // reach up to 22 m in, and side houses start at least 0.11 of a plot further on. Above 66
        // m of depth more than 24 m remain, enough for a plot.
        if (block.Depth > 66)
        {
            // Side works along and across a street; for the west and east streets this swaps the
            // two back into U and V.
            Side(block.North + 21, block.South - 21, block.West, 1, (a, b, c, d) => (b, a, d, c));
            Side(block.North + 21, block.South - 21, block.East, -1, (a, b, c, d) => (b, a, d, c));
        }

        if (block.Chance(78) < 0.5)
            canvas.Point(block.Id + 240, block.West - 1, block.MiddleV, block.Chance(79) < 0.5 ? "bus_stop" : "post_box");
        if (block.Chance(80) < 0.3)
            canvas.Point(block.Id + 241, block.MiddleU, block.North - 1, block.Pick(Shops, 81));

        // Lays plots along one street. The sign of inwards, 1 or -1, points from the street into
        // the block, so one set of distances serves opposite sides.
        void Side(
            double from,
            double to,
            double street,
            int inwards,
            Func<double, double, double, double, (double West, double North, double East, double South)> place)
        {
            // Rounding down makes plots wider, never narrower, unless the minimum of one house
            // applies: 80 m at 17.5 m each gives 4 houses on 20 m plots.
            int houses = Math.Max(1, (int)((to - from) / (16 + (3 * block.Chance(77)))));
            double plot = (to - from) / houses;
            for (int i = 0; i < houses; i++)
            {
                number++;
                if (block.Chance(70, number) < 0.1)
                    continue;
                if (block.Chance(82, number) < 0.7)
                {
                    var (west, north, east, south) = place(from + (plot * i) + 1.3, street + (inwards * 3.1), from + (plot * (i + 1)) - 1.3, street + (inwards * 3.1));
                    canvas.Hedge(block.Id + number, west, north, east, south);
                }

                double half = plot * (0.58 + (0.2 * block.Chance(71, number))) / 2;
                double middle = from + (plot * (i + 0.5));
                double front = street + (inwards * (5 + (4 * block.Chance(73, number))));
                double back = front + (inwards * (9 + (4 * block.Chance(72, number))));
                House(number, middle - half, front, middle + half, back, 4.5 + (2.6 * Math.Floor(block.Chance(74, number) * 2.4)), block.Chance(75, number) < 0.6 ? "gabled" : "hipped", "house");
                double shed = back + (inwards * 5);
                // Sheds starting 24 m or more from the street are dropped: a house from 9 to 20 m
                // would put its shed at 25. The offset of 120 keeps shed ids apart from house ids
                // while a block has no more than 120 plots.
                if (block.Chance(76, number) < 0.35 && Math.Abs(shed - street) < 24)
                    House(number + 120, middle + half - 4, shed, middle + half, shed + (inwards * 3.5), 2.6, "gabled", "shed");
            }

            void House(int id, double a, double front, double b, double back, double height, string roof, string detail)
            {
                // On the south and east streets the back has the smaller coordinate, so the two
                // are sorted; otherwise the ring would run the other way round.
                var (west, north, east, south) = place(a, Math.Min(front, back), b, Math.Max(front, back));
                canvas.House(block.Id + id, west, north, east, south, height, roof, detail);
            }
        }
    }

    private static void Pave(TownCanvas canvas, TownBlock block, string kind) =>
        canvas.Area("landuse", block.Id, canvas.Rectangle(block.West, block.North, block.East, block.South, 4), kind);

    /// <summary>
    /// Angles start in the east and turn towards the south. The last point stops short of the
    /// first, so a line must close itself.
    /// </summary>
    private static IEnumerable<(double Angle, double Cos, double Sin)> Circle(int points) =>
        Enumerable.Range(0, points).Select(i => i * Math.Tau / points).Select(x => (x, Math.Cos(x), Math.Sin(x)));

    /// <summary>
    /// Nine points make eight pieces, both ends included, so that the path bends with the land and
    /// Way can test for water in between.
    /// </summary>
    private static IEnumerable<(double U, double V)> Straight((double U, double V) from, (double U, double V) to) =>
        Enumerable.Range(0, 9).Select(i => (double.Lerp(from.U, to.U, i / 8.0), double.Lerp(from.V, to.V, i / 8.0)));
}
