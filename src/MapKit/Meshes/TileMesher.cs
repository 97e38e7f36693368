using System.Numerics;

namespace MapKit;

/// <summary>Builds everything that is drawn of one tile. It keeps its working memory for the next tile, so one instance serves one thread at a time.</summary>
public sealed class TileMesher
{
    /// <summary>A town house is drawn whole even where it stands over the tile's edge.</summary>
    private const float HouseMargin = 150;

    private const float ShoreWidth = 1.5f;

    private readonly GroundMask ground = new();
    private readonly EarClipper clipper = new();

    /// <param name="tile">Where the tile lies.</param>
    /// <param name="piece">What its source knows of it; nothing leaves bare earth.</param>
    /// <param name="language">Two letters; names come in this language where the source has it.</param>
    /// <param name="canWrite">Tells whether there are letters for a name; missing, there are for all.</param>
    public TileMesh Build(TileId tile, TilePiece? piece, string language, Predicate<string>? canWrite = null)
    {
        canWrite ??= static _ => true;
        var mesh = new TileMesh();
        if (piece == null)
            return mesh;
        ground.Clear();
        var schema = piece.Schema;
        var shapes = new TileShapes(piece);
        var areas = new AreaMesher(mesh, clipper);
        double latitude = double.DegreesToRadians(new GridPoint(tile.X + 0.5, tile.Y + 0.5).OnGlobe.Latitude);
        float stretch = schema.IsDrawnOnPlane ? 1 : (float)(1 / Math.Cos(latitude));

        foreach (var (feature, rings, _) in shapes.Polygons(schema.Areas, TileShapes.Margin))
        {
            if (LandCover.Of(TileSchema.Kind(feature, schema.AreaKind)) is { } cover)
            {
                // The same lawn has the same shade in every tile that shows a part of it.
                byte shade = schema.IsDrawnOnPlane ? (byte)(235 + (StableHash.Of((long)feature.Id) % 21)) : (byte)245;
                areas.Fill(MeshLayer.Land, rings, Ribbon.Ground(default, cover.Swatch, shade));
                if (cover.Growth != Cover.Open)
                    ground.MarkArea(rings, cover.Growth);
            }
        }

        foreach (var (_, rings, _) in shapes.Polygons(schema.Water, TileShapes.Margin))
        {
            areas.Fill(MeshLayer.Water, rings, Ribbon.Ground(default, Swatch.Water, surface: Surface.Water));
            ground.MarkArea(rings, Cover.Water);
            foreach (var ring in rings)
                Shore(mesh, ring);
        }

        var streets = new StreetMesher(mesh, ground, new(tile), stretch);
        var roads = shapes.Lines(schema.Roads)
            .Where(x => !IsBelowGround(x.Feature))
            .Select(x => (x.Feature, x.Line, Road: RoadClass.Of(TileSchema.Kind(x.Feature, schema.RoadKind))))
            .Where(x => x.Road != null)
            .OrderBy(x => x.Road!.Value.Order)
            .ToList();
        streets.Crossings.AddRange(roads.Where(x => x.Road!.Value.IsCrossing).Select(x => (x.Line[0] + x.Line[^1]) / 2));

        // Names come first: lane markings leave room for them.
        var named = schema.RoadNames != null
            ? shapes.Lines([schema.RoadNames])
            : roads.Where(x => x.Road!.Value.Swatch is Swatch.MinorRoad or Swatch.MajorRoad).Select(x => (x.Feature, x.Line));
        foreach (var (feature, line) in named)
        {
            if (TileSchema.Name(feature, language, canWrite) is { } name)
                streets.Name(line, name);
        }

        foreach (var (feature, line, road) in roads)
            streets.Draw(line, road!.Value, feature.Flag("is_bridge") || feature.Flag("bridge") || feature.Text("brunnel") == "bridge");
        streets.DrawRailings();
        foreach (var (_, line) in shapes.Lines(schema.Hedges))
            Hedge(mesh, line);

        // A surveyed house over a tile's edge comes with both tiles, so each draws its own side of it.
        var houses = new HouseMesher(mesh, areas, schema, stretch);
        foreach (var (feature, rings, whole) in shapes.Polygons(schema.Buildings, schema.IsDrawnOnPlane ? HouseMargin : 0))
        {
            ground.MarkArea(rings, Cover.House);
            houses.Draw(feature, rings, whole);
        }

        foreach (var (feature, place) in shapes.Points(schema.Points))
        {
            mesh.PointsOfInterest.Add(new(
                TileSchema.Kind(feature, schema.PointKind),
                TileSchema.Name(feature, language, canWrite),
                new(tile.X + (place.X / GridPoint.TileEdge), tile.Y + (place.Y / GridPoint.TileEdge))));
        }

        new Lamps(mesh, ground).Place(streets.LampPlaces);
        var greenery = new Greenery(mesh, ground, tile);
        greenery.Line(streets.TreePlaces);
        greenery.Scatter();
        greenery.Mark();
        mesh.Ground = new(ground);
        mesh.SortIntoBlocks();
        return mesh;
    }

    private static bool IsBelowGround(TileFeature feature) =>
        feature.Flag("is_tunnel") || feature.Flag("tunnel") || feature.Text("brunnel") == "tunnel" || feature.Text("structure") == "tunnel";

    private void Hedge(TileMesh mesh, List<Vector2> line)
    {
        for (int i = 0; i + 1 < line.Count; i++)
        {
            var along = Vector2.Normalize(line[i + 1] - line[i]);
            float half = Vector2.Distance(line[i], line[i + 1]) / 2;
            Solids.Box(mesh.Room(MeshLayer.Solid, 20), (line[i] + line[i + 1]) / 2, along, half, 0.4f, 0, 0.95f, Swatch.Leaf + 2);
            for (float at = 0; at <= 2 * half; at += GroundMask.CellSize)
                ground.MarkSpot(line[i] + along * at, 0, Cover.Hedge);
        }
    }

    /// <summary>A light band along the water's edge; the water covers its inner half.</summary>
    private static void Shore(TileMesh mesh, List<Vector2> ring)
    {
        var run = new List<Vector2>();
        for (int i = 0; i < ring.Count; i++)
        {
            var a = ring[i];
            var b = ring[(i + 1) % ring.Count];
            if (TileShapes.IsCut(a, b))
            {
                Ribbon.Draw(mesh, MeshLayer.Shore, run, ShoreWidth, Swatch.Shore);
                run = [];
                continue;
            }

            if (run.Count == 0)
                run.Add(a);
            run.Add(b);
        }

        Ribbon.Draw(mesh, MeshLayer.Shore, run, ShoreWidth, Swatch.Shore);
    }
}
