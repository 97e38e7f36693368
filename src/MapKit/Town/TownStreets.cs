/*
 * Walks along one line of the town plan block by block and hands the canvas finished street
 * courses. Append gathers points in a list that the local functions share; End draws that list and
 * empties it whenever the street stops or its id changes. TownTiles calls Draw for each line in
 * both directions, after the blocks.
 */
namespace MapKit;

/// <summary>Draws the streets of the town plan. Main streets running east cross the rivers; all others end at the bank.</summary>
internal static class TownStreets
{
    private const int BlocksPerName = 7;
    private const int StepsPerBlock = 8;

    public static void Draw(TownCanvas canvas, TownPlan.Way way, long line, long from, long to)
    {
        bool isMain = TownPlan.IsMain(line);
        double across = TownPlan.Line(line, way);
        var other = way == TownPlan.Way.NorthSouth ? TownPlan.Way.WestEast : TownPlan.Way.NorthSouth;
        var course = new List<(double, double)>();
        long street = 0;
        for (long along = from; along < to; along++)
        {
            // Blocks share an id while their number divided by BlocksPerName stays the same: 7 to
            // 13 give 1, and 14 begins another street.
            long here = StableHash.Of(TownPlan.Number(line), (long)way, TownPlan.Number(along) / BlocksPerName);
            bool isThere = TownPlan.HasStreet(line, way, along);
            // End has to run before street takes the new id, because it draws the gathered course
            // under the old one.
            if (!isThere || here != street)
                End();
            street = here;
            if (isThere)
                Append(along);
        }

        End();

        void Append(long along)
        {
            // A side street may join from either side: with its block that begins at this line, or
            // with the one before it, line - 1.
            if (isMain && (TownPlan.HasStreet(along, other, line) || TownPlan.HasStreet(along, other, line - 1)))
                Crossings(along);
            double start = TownPlan.Line(along, other);
            double end = TownPlan.Line(along + 1, other);
            // The first block of a course adds nine points and each later one eight, since its
            // start is already there; two blocks make 17. After a change of id the start is added
            // again, so the two streets meet without a gap.
            for (int i = course.Count == 0 ? 0 : 1; i <= StepsPerBlock; i++)
            {
                double position = start + ((end - start) * i / StepsPerBlock);
                course.Add(Place(across, position));
            }
        }

        // Before and behind each side street people can cross the main street.
        void Crossings(long along)
        {
            double junction = TownPlan.Line(along, other);
            canvas.Crossings(street, Place(across, junction), Place(across, junction + 1), TownPlan.HalfWidth(along) + 1.5);
        }

        (double U, double V) Place(double aside, double position) =>
            way == TownPlan.Way.NorthSouth ? (aside, position) : (position, aside);

        void End()
        {
            if (course.Count > 0)
            {
                canvas.Way(
                    street,
                    course,
                    bridges: isMain && way == TownPlan.Way.WestEast,
                    [
                        new("kind", isMain ? "major_road" : "minor_road"),
                        new("kind_detail", isMain ? "secondary" : "residential"),
                        .. TownNames.Street(street, isMain),
                    ]);
            }

            course.Clear();
        }
    }
}
