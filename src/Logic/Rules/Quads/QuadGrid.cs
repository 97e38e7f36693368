namespace RuvAzor.Rules;

/// <summary>The points of a quad on which things may stand: a grid, shaken, with some room around each point.</summary>
internal static class QuadGrid
{
    /// <summary>Row by row, in metres from the centre. Points that keep their distance may leave the inner border.</summary>
    public static Position2f[] Create(int size, float halfSize, int minDistance, Random rnd)
    {
        var points = new Position2f[size * size];
        float cell = 2 * halfSize / size;
        float jitter = cell / 2;
        for (int row = 0; row < size; row++)
        {
            for (int column = 0; column < size; column++)
            {
                var cellCentre = new Position2f(jitter - halfSize + (column * cell), jitter - halfSize + (row * cell));
                float x = rnd.RandomRange(cellCentre.x - jitter, cellCentre.x + jitter);
                var point = new Position2f(x, rnd.RandomRange(cellCentre.y - jitter, cellCentre.y + jitter));
                int index = (row * size) + column;
                if (row > 0 && column > 0)
                    point = KeepAway(point, points[index - size - 1], minDistance);
                if (column > 0)
                    point.x = Math.Max(point.x, points[index - 1].x + minDistance);
                if (row > 0)
                    point.y = Math.Max(point.y, points[index - size].y + minDistance);
                points[index] = point;
            }
        }

        return points;
    }

    private static Position2f KeepAway(Position2f point, Position2f other, int minDistance)
    {
        var way = point - other;
        return way.LengthSq < minDistance * minDistance && way.LengthSq > 0 ? other + way.Normalized * minDistance : point;
    }
}
