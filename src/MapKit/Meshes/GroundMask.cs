using System.Numerics;

namespace MapKit;

/// <summary>A coarse picture of what covers a tile's ground, asked before a tree or a lamp is put down.</summary>
internal sealed class GroundMask
{
    public const float CellSize = (float)(GridPoint.TileEdge / CellsPerEdge);

    public const int CellsPerEdge = 512;

    /// <summary>As far as houses stand over a tile's edge.</summary>
    public const int Border = 24;

    private const int Size = CellsPerEdge + (2 * Border);

    private readonly Cover[] cells = new Cover[Size * Size];
    private readonly List<float> crossings = [];

    public void Clear() => Array.Clear(cells);

    /// <summary>Everything found within so many cells around a place; nothing outside the tile and its border.</summary>
    public Cover Around(Vector2 place, int reach)
    {
        int column = Cell(place.X);
        int row = Cell(place.Y);
        var found = Cover.Open;
        for (int y = Math.Max(0, row - reach); y <= Math.Min(Size - 1, row + reach); y++)
        {
            for (int x = Math.Max(0, column - reach); x <= Math.Min(Size - 1, column + reach); x++)
                found |= cells[(y * Size) + x];
        }

        return found;
    }

    public void MarkSpot(Vector2 place, float radius, Cover cover)
    {
        int left = Math.Max(0, Cell(place.X - radius));
        int right = Math.Min(Size - 1, Cell(place.X + radius));
        for (int y = Math.Max(0, Cell(place.Y - radius)); y <= Math.Min(Size - 1, Cell(place.Y + radius)); y++)
        {
            for (int x = left; x <= right; x++)
                cells[(y * Size) + x] |= cover;
        }
    }

    /// <summary>Marks the inside of rings, holes left out: row by row between every second crossing.</summary>
    public void MarkArea(IReadOnlyList<List<Vector2>> rings, Cover cover)
    {
        float top = rings[0].Min(p => p.Y);
        float bottom = rings[0].Max(p => p.Y);
        for (int row = Math.Max(0, Cell(top)); row <= Math.Min(Size - 1, Cell(bottom)); row++)
        {
            float y = (row - Border + 0.5f) * CellSize;
            crossings.Clear();
            foreach (var ring in rings)
            {
                var before = ring[^1];
                foreach (var point in ring)
                {
                    if (point.Y > y != before.Y > y)
                        crossings.Add(before.X + ((point.X - before.X) * (y - before.Y) / (point.Y - before.Y)));
                    before = point;
                }
            }

            crossings.Sort();
            for (int i = 0; i + 1 < crossings.Count; i += 2)
            {
                int end = Math.Min(Size - 1, Cell(crossings[i + 1] - (CellSize / 2)));
                for (int x = Math.Max(0, Cell(crossings[i] + (CellSize / 2))); x <= end; x++)
                    cells[(row * Size) + x] |= cover;
            }
        }
    }

    private static int Cell(float metres) => (int)Math.Clamp(MathF.Floor(metres / CellSize) + Border, -1, Size);
}
