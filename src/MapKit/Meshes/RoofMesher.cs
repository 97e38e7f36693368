using System.Numerics;

namespace MapKit;

/// <summary>Puts a roof on walls that end at <paramref name="wallTop"/>.</summary>
internal sealed class RoofMesher(TileMesh mesh, AreaMesher areas, float wallTop, Swatch wall, byte seed)
{
    private const float Overhang = 0.55f;

    /// <summary>Roofs begin a little above the walls, or the walls' edges would poke through.</summary>
    private const float Lift = 0.14f;

    private const float RimWidth = 0.55f;
    private const float RimHeight = 0.5f;

    /// <summary>A sloping roof over a plan with four corners; the ridge runs along the long side.</summary>
    public void Pitched(List<Vector2> corners, RoofShape shape, Swatch roof, bool hasChimney)
    {
        int first = Vector2.Distance(corners[0], corners[1]) >= Vector2.Distance(corners[1], corners[2]) ? 0 : 1;
        var (a, b, c, d) = (corners[first], corners[first + 1], corners[(first + 2) & 3], corners[(first + 3) & 3]);
        float width = Vector2.Distance(b, c);
        float length = Vector2.Distance(a, b);
        float rise = shape == RoofShape.Pyramid ? width * 1.1f : Math.Min(width * 0.42f, 5.5f);
        var middle = (a + b + c + d) / 4;
        var along = Vector2.Normalize(b - a + (c - d));
        float ridgeHalf = shape switch
        {
            RoofShape.Gabled => (length / 2) + Overhang,
            RoofShape.Hipped => Math.Max(0, (length / 2) - (width * 0.42f)),
            _ => 0,
        };

        float top = wallTop + Lift + rise;
        float eaves = wallTop + Lift - (Overhang * 1.6f * rise / width);
        var ridgeStart = Solids.At(middle - (along * ridgeHalf), top);
        var ridgeEnd = Solids.At(middle + (along * ridgeHalf), top);
        var (ea, eb, ec, ed) = (Eaves(a), Eaves(b), Eaves(c), Eaves(d));
        var part = mesh.Room(MeshLayer.Solid, 60);
        part.Face([ea, ridgeStart, ridgeEnd, eb], roof, seed);
        part.Face([ec, ridgeEnd, ridgeStart, ed], roof, seed);
        if (shape != RoofShape.Gabled)
        {
            part.Face([ed, ridgeStart, ea], roof, seed);
            part.Face([eb, ridgeEnd, ec], roof, seed);
            return;
        }

        // The gables belong to the walls; under the overhang the roof is seen from below.
        part.Face([Solids.At(d, wallTop), Solids.At((a + d) / 2, top - 0.1f), Solids.At(a, wallTop)], wall, seed);
        part.Face([Solids.At(b, wallTop), Solids.At((b + c) / 2, top - 0.1f), Solids.At(c, wallTop)], wall, seed);
        part.Face([eb, ridgeEnd, ridgeStart, ea], roof, seed, shade: 150);
        part.Face([ed, ridgeStart, ridgeEnd, ec], roof, seed, shade: 150);
        if (hasChimney && length > 8)
        {
            var place = middle + (along * (length * (((seed % 7) / 14f) - 0.25f))) + (Ribbon.Left(along) * (width * 0.18f));
            Solids.Box(part, place, along, 0.55f, 0.55f, wallTop + (rise * 0.4f), top + 0.9f, Swatch.Wall + 4, seed);
        }

        Vector3 Eaves(Vector2 corner)
        {
            var out1 = corner - middle;
            return Solids.At(corner + (out1 * (Overhang * 1.4f / out1.Length())), eaves);
        }
    }

    /// <summary>A flat roof behind a low rim, and on big ones the house of the lift.</summary>
    public void Flat(List<List<Vector2>> rings, List<Vector2>? liftCorners)
    {
        areas.Fill(MeshLayer.Solid, rings, new(new(0, wallTop - RimHeight, 0), Vector3.UnitY, Swatch.FlatRoof, 255, seed));
        foreach (var ring in rings)
        {
            for (int i = 0; i < ring.Count; i++)
            {
                var a = ring[i];
                var b = ring[(i + 1) % ring.Count];
                if (TileShapes.IsCut(a, b))
                    continue;
                var innerA = Inwards(ring[(i + ring.Count - 1) % ring.Count], a, b);
                var innerB = Inwards(a, b, ring[(i + 2) % ring.Count]);
                var part = mesh.Room(MeshLayer.Solid, 8);
                part.Face([Solids.At(a, wallTop), Solids.At(innerA, wallTop), Solids.At(innerB, wallTop), Solids.At(b, wallTop)], wall, seed);
                part.Face(
                    [Solids.At(innerA, wallTop), Solids.At(innerA, wallTop - RimHeight), Solids.At(innerB, wallTop - RimHeight), Solids.At(innerB, wallTop)],
                    wall,
                    seed,
                    shade: 215);
            }
        }

        if (liftCorners != null)
        {
            var along = Vector2.Normalize(liftCorners[1] - liftCorners[0]);
            var place = ((liftCorners[0] + liftCorners[2]) / 2) + (along * ((seed % 5) - 2));
            Solids.Box(mesh.Room(MeshLayer.Solid, 30), place, along, 1.6f, 1.3f, wallTop - RimHeight, wallTop + 1.5f, Swatch.Wall + 4, seed);
        }
    }

    private static Vector2 Inwards(Vector2 before, Vector2 corner, Vector2 next)
    {
        var sum = Ribbon.Left(Vector2.Normalize(corner - before)) + Ribbon.Left(Vector2.Normalize(next - corner));
        float length = sum.LengthSquared();
        return length < 0.3f ? corner : corner + (sum * (RimWidth * 2 / length));
    }
}
