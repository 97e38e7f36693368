using System.Numerics;
using System.Runtime.InteropServices;

namespace MapKit;

/// <summary>
/// Builds houses: walls with whole windows, a roof that fits the plan, the soft shade that makes them stand on the ground, and the garden that
/// is there when they lie down.
/// </summary>
internal sealed class HouseMesher(TileMesh mesh, AreaMesher areas, TileSchema schema, float stretch)
{
    /// <summary>Houses are drawn lower than they are: the toy look, and the streets stay in sight.</summary>
    private const float Flattening = 0.72f;

    private const float FloorHeight = 2.5f;
    private const float WindowWidth = 2.9f;
    private const float ShadeWidth = 1.7f;
    private const byte ShadeStrength = 110;

    /// <param name="feature">What the source tells of the house.</param>
    /// <param name="rings">Its outline and its yards, without what belongs to other tiles.</param>
    /// <param name="whole">The whole outline.</param>
    public void Draw(TileFeature feature, List<List<Vector2>> rings, List<Vector2> whole)
    {
        var plan = rings[0];
        Simplify(plan);
        float area = (float)(Cutter.DoubleArea(CollectionsMarshal.AsSpan(plan)) / 2);
        if (plan.Count < 3 || area < 4 || feature.Flag("underground"))
            return;
        bool isCut = Enumerable.Range(0, plan.Count).Any(i => TileShapes.IsCut(plan[i], plan[(i + 1) % plan.Count]));

        // Not every source numbers its houses, so luck hangs on the place. Both halves of a cut house only have their height in common.
        uint luck = isCut
            ? StableHash.Of((long)(feature.Number(schema.Height) * 10), 8)
            : StableHash.Of((long)feature.Id, (long)(plan[0].X * 10), (long)(plan[0].Y * 10));
        float height = Height(feature, area, luck);
        float bottom = (float)Math.Max(0, feature.Number(schema.LowestHeight)) * stretch * Flattening;
        if (height <= bottom)
            return;

        var ends = mesh.Ends();
        string detail = feature.Text("kind_detail") ?? "";
        bool isPublic = detail is "civic" or "tower";
        byte seed = (byte)(luck >> 8);
        var wall = isPublic ? Swatch.PublicWall : Swatch.Wall + (byte)(luck % 5);
        var surface = detail is "retail" && bottom == 0 ? Surface.ShopWall : Surface.Wall;
        foreach (var ring in rings)
            Walls(ring, bottom, height, wall, surface, seed);

        var corners = Corners(plan);
        var shape = rings.Count > 1 || isCut || corners.Count != 4 ? RoofShape.Flat : Shape(feature.Text("roof_shape"), area, height, luck);
        var roof = new RoofMesher(mesh, areas, height, wall, seed);
        var tiles = isPublic ? Swatch.PublicRoof : Swatch.Roof + (byte)((luck >> 4) % 4);
        if (shape == RoofShape.Flat)
            roof.Flat(rings, area > 120 && corners.Count == 4 ? corners : null);
        else
            roof.Pitched(corners, shape, tiles, hasChimney: !isPublic && luck % 3 != 0);
        if (bottom == 0)
        {
            areas.Fill(MeshLayer.Plot, rings, Ribbon.Ground(default, Swatch.Garden));
            ContactShade(plan);
        }

        mesh.AddHouse(Plan.Of(whole), ends);
    }

    /// <summary>Drops corners that lie closer together than a hand's breadth.</summary>
    private static void Simplify(List<Vector2> ring)
    {
        for (int i = ring.Count - 1; i >= 0 && ring.Count > 3; i--)
        {
            if (Vector2.DistanceSquared(ring[i], ring[(i + 1) % ring.Count]) < 0.04f)
                ring.RemoveAt(i);
        }
    }

    /// <summary>The real corners of a plan: bends of a few degrees are left out.</summary>
    private static List<Vector2> Corners(List<Vector2> plan)
    {
        var corners = new List<Vector2>();
        for (int i = 0; i < plan.Count; i++)
        {
            var arriving = Vector2.Normalize(plan[i] - plan[(i + plan.Count - 1) % plan.Count]);
            var leaving = Vector2.Normalize(plan[(i + 1) % plan.Count] - plan[i]);
            if (Math.Abs((arriving.X * leaving.Y) - (arriving.Y * leaving.X)) > 0.12f)
                corners.Add(plan[i]);
        }

        return corners;
    }

    private static RoofShape Shape(string? wish, float area, float height, uint luck) => wish switch
    {
        "gabled" => RoofShape.Gabled,
        "hipped" => RoofShape.Hipped,
        "pyramid" or "pyramidal" => RoofShape.Pyramid,
        null when area < 420 && height < 14 * Flattening => luck % 5 < 3 ? RoofShape.Gabled : RoofShape.Hipped,
        _ => RoofShape.Flat,
    };

    /// <summary>Many houses are mapped without a height, for which some sources say 3; the bigger the plan, the higher they are then.</summary>
    private float Height(TileFeature feature, float area, uint luck)
    {
        double height = feature.Number(schema.Height);
        if (height <= 3 && feature.Number(schema.LowestHeight) <= 0)
            height = area < 60 ? 3 : area < 300 ? 6 + (luck % 2 * 3) : 9 + (luck % 3 * 3);
        return (float)Math.Min(height, 900) * stretch * Flattening;
    }

    private void Walls(List<Vector2> ring, float bottom, float top, Swatch wall, Surface surface, byte seed)
    {
        int floors = Math.Max(1, (int)MathF.Round((top - bottom) / FloorHeight));
        for (int i = 0; i < ring.Count; i++)
        {
            var a = ring[i];
            var b = ring[(i + 1) % ring.Count];
            if (TileShapes.IsCut(a, b))
                continue;
            float length = Vector2.Distance(a, b);
            int windows = length < 2 ? 0 : Math.Max(1, (int)MathF.Round(length / WindowWidth));
            var part = mesh.Room(MeshLayer.Solid, 4);
            int first = part.Face([Solids.At(a, bottom), Solids.At(a, top), Solids.At(b, top), Solids.At(b, bottom)], wall, seed, surface);
            var corners = part.Vertices[first..];
            corners[0].Shade = corners[3].Shade = 185;
            if (windows == 0)
                continue;
            corners[2].Window = corners[3].Window = (short)Math.Min(windows * MapVertex.WallScale, short.MaxValue);
            corners[1].Floor = corners[2].Floor = (short)Math.Min(floors * MapVertex.WallScale, short.MaxValue);
        }
    }

    private void ContactShade(List<Vector2> plan)
    {
        var strong = new MapVertex(default, Vector3.UnitY, Swatch.LampPost, ShadeStrength);
        var weak = strong with { Shade = 0 };
        for (int i = 0; i < plan.Count; i++)
        {
            var a = plan[i];
            var b = plan[(i + 1) % plan.Count];
            var c = plan[(i + 2) % plan.Count];
            if (TileShapes.IsCut(a, b))
                continue;
            var side = Ribbon.Left(Vector2.Normalize(a - b)) * ShadeWidth;
            var nextSide = Ribbon.Left(Vector2.Normalize(b - c)) * ShadeWidth;
            var part = mesh.Room(MeshLayer.Contact, 6);
            int first = part.Add(strong with { Position = Solids.At(a, 0) });
            part.Add(strong with { Position = Solids.At(b, 0) });
            part.Add(weak with { Position = Solids.At(b + side, 0) });
            part.Add(weak with { Position = Solids.At(a + side, 0) });
            part.Triangle(first, first + 1, first + 2);
            part.Triangle(first, first + 2, first + 3);
            if (Vector2.Dot(side, c - b) >= -0.05f || TileShapes.IsCut(b, c))
                continue;

            // Round an outer corner.
            part.Add(weak with { Position = Solids.At(b + (Vector2.Normalize(side + nextSide) * ShadeWidth), 0) });
            part.Add(weak with { Position = Solids.At(b + nextSide, 0) });
            part.Triangle(first + 1, first + 4, first + 2);
            part.Triangle(first + 1, first + 5, first + 4);
        }
    }
}
