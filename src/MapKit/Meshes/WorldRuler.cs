using System.Numerics;

namespace MapKit;

/// <summary>
/// Spreads things along streets by marks of one ruler that lies over the whole world, and not from where a line happens to begin:
/// lamps, dashes and names keep their rhythm over tile borders.
/// </summary>
internal sealed class WorldRuler(TileId tile)
{
    private readonly double west = tile.X * GridPoint.TileEdge;
    private readonly double north = tile.Y * GridPoint.TileEdge;

    /// <summary>The places where a line crosses a mark. The direction given does not depend on how the line was drawn.</summary>
    public IEnumerable<(long Mark, int Segment, Vector2 Place, Vector2 Along)> Marks(List<Vector2> line, double spacing)
    {
        for (int i = 0; i + 1 < line.Count; i++)
        {
            var (along, from, to) = Measure(line[i], line[i + 1]);
            var (low, high) = from < to ? (line[i], line[i + 1]) : (line[i + 1], line[i]);
            (from, to) = (Math.Min(from, to), Math.Max(from, to));
            for (long mark = (long)Math.Ceiling(from / spacing); mark * spacing < to; mark++)
                yield return (mark, i, Vector2.Lerp(low, high, (float)(((mark * spacing) - from) / (to - from))), along);
        }
    }

    /// <summary>The pieces of a line that a dashed marking covers.</summary>
    public IEnumerable<(Vector2 Start, Vector2 End)> Dashes(List<Vector2> line, double spacing, double length)
    {
        for (int i = 0; i + 1 < line.Count; i++)
        {
            var (_, from, to) = Measure(line[i], line[i + 1]);
            var (low, high) = from < to ? (line[i], line[i + 1]) : (line[i + 1], line[i]);
            (from, to) = (Math.Min(from, to), Math.Max(from, to));
            double dash = length * (to - from) / Vector2.Distance(low, high);
            for (long mark = (long)Math.Floor(from / spacing); mark * spacing < to; mark++)
            {
                double start = Math.Max(from, mark * spacing);
                double end = Math.Min(to, (mark * spacing) + dash);
                if (end > start)
                    yield return (At(start), At(end));
            }

            Vector2 At(double value) => Vector2.Lerp(low, high, (float)((value - from) / (to - from)));
        }
    }

    /// <summary>Reads the ruler along the axis that a segment follows most.</summary>
    private (Vector2 Along, double From, double To) Measure(Vector2 a, Vector2 b)
    {
        var step = b - a;
        bool isAcross = Math.Abs(step.X) >= Math.Abs(step.Y);
        var along = Vector2.Normalize((isAcross ? step.X : step.Y) < 0 ? -step : step);
        return isAcross ? (along, west + a.X, west + b.X) : (along, north + a.Y, north + b.Y);
    }
}
