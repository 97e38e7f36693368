/*
 * Builds a small disc mesh that clings to a model like a sticker. Lay pulls the decal's place on
 * to the surface, sets up right, up and outward there, lifts a flat disc along outward and lets
 * each vertex down until it meets the model. Distances are asked of the whole model, so one decal
 * can cross several parts. Triangles relies on the order in which Lay makes the vertices: the
 * middle first, then ring by ring.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Meshing;

/// <summary>Lays a decal on the surface of the whole model: a disc around its place, every vertex let down on to the nearest part.</summary>
public static class DecalMesher
{
    private const int Rings = 8;
    private const int Spokes = 28;
    private const float StartHeight = 0.16f;

    /// <summary>The disc's vertices and, for each, its place on the disc from -1 to 1.</summary>
    public static (Surface Surface, Vector2[] Disc) Lay(ModelDefinition model, Decal decal)
    {
        var centre = decal.Position;
        // Each step goes 90% of the measured distance along the normal, so the place closes in on
        // the surface from inside as well as outside.
        for (int step = 0; step < 12; step++)
            centre -= Normal(model, centre) * (model.Distance(centre) * 0.9f);
        var outward = Vector3.Normalize(Normal(model, centre) + Vector3.UnitZ * decal.Forward);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, outward));
        var up = Vector3.Cross(outward, right);
        var (sin, cos) = MathF.SinCos(decal.Roll * MathF.PI / 180);
        (right, up) = (right * cos + up * sin, up * cos - right * sin);

        Vector2[] disc = [Vector2.Zero, .. from ring in Enumerable.Range(1, Rings)
                                           from spoke in Enumerable.Range(0, Spokes)
                                           let angle = spoke * MathF.Tau / Spokes
                                           select new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * ring / Rings];
        Vector3[] positions = [.. disc.Select(u =>
            LetDown(model, centre + right * (u.X * decal.Size.X) + up * (u.Y * decal.Size.Y) + outward * StartHeight, outward)
            + outward * (0.005f + decal.Bulge * (1 - u.LengthSquared())))];
        return (new Surface(positions, [.. positions.Select(_ => outward)], Triangles()), disc);
    }

    private static Vector3 LetDown(ModelDefinition model, Vector3 p, Vector3 outward)
    {
        float way = 0;
        // The limit on the way ends the walk of a vertex that hangs past the model's edge; it
        // stays where it got to.
        for (int step = 0; step < 40 && way < 0.5f; step++)
        {
            float distance = model.Distance(p);
            if (distance < 0.0008f)
                break;
            p -= outward * (distance * 0.85f);
            way += distance * 0.85f;
        }

        return p;
    }

    private static Vector3 Normal(ModelDefinition model, Vector3 p)
    {
        const float step = 0.01f;
        Vector3 x = new(step, 0, 0), y = new(0, step, 0), z = new(0, 0, step);
        return Vector3.Normalize(new Vector3(
            model.Distance(p + x) - model.Distance(p - x), model.Distance(p + y) - model.Distance(p - y), model.Distance(p + z) - model.Distance(p - z)));
    }

    private static int[] Triangles()
    {
        var triangles = new List<int>();
        for (int spoke = 0; spoke < Spokes; spoke++)
        {
            int next = (spoke + 1) % Spokes;
            triangles.AddRange([0, 1 + spoke, 1 + next]);
            // Seven bands: inner runs 1, 29 and so on to 169, where ring 7 is joined to ring 8,
            // whose last vertex is 224.
            for (int inner = 1; inner + Spokes < 1 + Rings * Spokes; inner += Spokes)
            {
                int a = inner + spoke, b = inner + next;
                triangles.AddRange([a, a + Spokes, b + Spokes, a, b + Spokes, b]);
            }
        }

        return [.. triangles];
    }
}
