using System.Numerics;

namespace MapKit;

/// <summary>Takes what the town's builders draw, in town metres, and keeps the part that one tile shows.</summary>
internal sealed class TownCanvas(TileId tile)
{
    private const int Extent = 4096;

    /// <summary>Areas and lines reach so far over the tile's edge: wide enough for a kerb and a street name.</summary>
    private const float Margin = 160;

    private const double UnitsPerMetre = Extent / GridPoint.TileEdge;

    private readonly Dictionary<string, List<TileFeature>> layers = [];

    public double West { get; } = tile.X * GridPoint.TileEdge;

    public double North { get; } = tile.Y * GridPoint.TileEdge;

    public VectorTile Finish() => new([.. layers.Select(x => new TileLayer(x.Key, Extent, x.Value))]);

    public Vector2 Place(double u, double v)
    {
        var (x, y) = TownGround.Bend(u, v);
        return PlaceOnLand(x, y);
    }

    /// <summary>For what follows the land itself, like a river, and not the town plan.</summary>
    public Vector2 PlaceOnLand(double x, double y) => new((float)((x - West) * UnitsPerMetre), (float)((y - North) * UnitsPerMetre));

    /// <summary>A rectangle of the town plan, its sides bent with the land in so many steps.</summary>
    public List<Vector2> Rectangle(double west, double north, double east, double south, int steps = 1)
    {
        var ring = new List<Vector2>(4 * steps);
        Side(west, north, east, north);
        Side(east, north, east, south);
        Side(east, south, west, south);
        Side(west, south, west, north);
        return ring;

        void Side(double u0, double v0, double u1, double v1)
        {
            for (int i = 0; i < steps; i++)
                ring.Add(Place(u0 + ((u1 - u0) * i / steps), v0 + ((v1 - v0) * i / steps)));
        }
    }

    public void Area(string layer, long id, List<Vector2> ring, string kind)
    {
        var cut = Cutter.Ring(ring, -Margin, Extent + Margin);
        if (cut.Count > 0)
            Add(layer, id, ShapeKind.Polygon, cut, [new("kind", kind)]);
    }

    public void House(long id, double west, double north, double east, double south, double height, string roof, string detail)
    {
        var ring = Rectangle(west, north, east, south);
        var (x, y) = TownGround.Bend((west + east) / 2, (north + south) / 2);
        var middle = PlaceOnLand(x, y);

        // A house belongs to the tile of its middle and is drawn there once and whole.
        if (IsInside(middle) && TownGround.ToWater(x, y) >= 16)
        {
            Add("buildings", id, ShapeKind.Polygon, ring, [new("height", height), new("roof_shape", roof), new("kind_detail", detail)]);
        }
    }

    public void Hedge(long id, double west, double north, double east, double south)
    {
        var (x, y) = TownGround.Bend((west + east) / 2, (north + south) / 2);
        if (IsInside(PlaceOnLand(x, y)) && TownGround.ToWater(x, y) >= 16)
            Add("hedges", id, ShapeKind.Line, [Place(west, north), Place(east, south)], []);
    }

    public void Point(long id, double u, double v, string kind)
    {
        var place = Place(u, v);
        if (IsInside(place))
            Add("pois", id, ShapeKind.Point, [place], [new("kind", kind)]);
    }

    /// <summary>A street or path along points of the town plan. It ends at the water, or crosses it when it may build a bridge.</summary>
    public void Way(long id, IEnumerable<(double U, double V)> course, bool bridges, KeyValuePair<string, object>[] properties)
    {
        double bank = bridges ? 11 : 4;
        var run = new List<Vector2>();
        bool isWet = false;
        foreach (var (u, v) in course)
        {
            var (x, y) = TownGround.Bend(u, v);
            var place = PlaceOnLand(x, y);
            if (TownGround.ToWater(x, y) < bank != isWet)
            {
                if (bridges)
                    run.Add(place);
                EndRun();
                isWet = !isWet;
            }

            run.Add(place);
        }

        EndRun();

        void EndRun()
        {
            if (!isWet || bridges)
            {
                foreach (var piece in Cutter.Line(run, -Margin, Extent + Margin))
                    Add("roads", id, ShapeKind.Line, piece, isWet ? [.. properties, new("is_bridge", true)] : properties);
            }

            run = [];
        }
    }

    /// <summary>
    /// Zebra crossings over a street, so many metres before and behind a junction. The land squeezes and stretches the town plan,
    /// but not the width of its streets, so they are measured on the land.
    /// </summary>
    public void Crossings(long id, (double U, double V) junction, (double U, double V) ahead, double distance)
    {
        var (x, y) = TownGround.Bend(junction.U, junction.V);
        if (TownGround.ToWater(x, y) < distance + 15)
            return;
        var middle = PlaceOnLand(x, y);
        var along = Vector2.Normalize(Place(ahead.U, ahead.V) - middle) * (float)UnitsPerMetre;
        var across = new Vector2(-along.Y, along.X) * 4.6f;
        foreach (float step in new[] { (float)distance, (float)-distance })
        {
            var place = middle + (along * step);
            foreach (var piece in Cutter.Line([place - across, place + across], -Margin, Extent + Margin))
                Add("roads", id, ShapeKind.Line, piece, [new("kind", "crossing")]);
        }
    }

    private static bool IsInside(Vector2 place) => place.X >= 0 && place.Y >= 0 && place.X < Extent && place.Y < Extent;

    private void Add(string layer, long id, ShapeKind kind, List<Vector2> points, KeyValuePair<string, object>[] properties)
    {
        if (!layers.TryGetValue(layer, out var features))
            layers[layer] = features = [];
        var rounded = new TilePoint[points.Count];
        for (int i = 0; i < rounded.Length; i++)
            rounded[i] = new((int)MathF.Round(points[i].X), (int)MathF.Round(points[i].Y));
        features.Add(new((ulong)id, kind, rounded, [rounded.Length], properties));
    }
}
