/*
 * Builds the shapes for one copy of a definition's line, already mirrored and turned by its
 * Placement. Read chooses by the shape's word and then sets blending and cutting on the result.
 * Curves and spirals have no shape of their own: both describe a centre line and a radius as
 * functions of u from 0 to 1, which String cuts into limbs. DefinitionReader also calls Curve and
 * CurvePoint directly for chains and then sets the blending itself.
 */
using System.Numerics;
using ContentTool.Models.Shapes;

namespace ContentTool.Models.Definitions;

/// <summary>Makes the shapes that one line of a definition describes.</summary>
internal static class ShapeReader
{
    /// <summary>Between the pieces of one curve; more blending would show as rings.</summary>
    public const float SeamBlend = 0.004f;

    private const int PiecesOfCurve = 9;
    private const int PiecesOfSpiral = 16;
    private const int CornersOfDisc = 28;

    /// <summary>
    /// Must list the same words as the switch in Read; a word missing here is taken for a decal by
    /// DefinitionReader.
    /// </summary>
    public static bool Knows(string kind) => kind is "ball" or "limb" or "box" or "drum" or "plate" or "disc" or "curve" or "spiral";

    /// <param name="kind">The shape's word.</param>
    /// <param name="thinnest">No radius is smaller: thinner things fall through the mesh's grid.</param>
    public static List<Shape> Read(DefinitionLine line, string kind, Placement place, float thinnest)
    {
        var turn = place.Turn(line.Vector("turn", Vector3.Zero));
        float edge = line.Number("edge", 0.03f), taper = line.Number("taper", 1);
        // The lower limit applies to the radii of limbs, curves and spirals; sizes of the other
        // kinds are taken as written. A limb with one radius is equally thick at both ends.
        List<Shape> shapes = kind switch
        {
            "ball" => [new Ball(place.Point(line.Vector("at")), Size(line), turn)],
            "box" => [new Block(place.Point(line.Vector("at")), line.Vector("size"), turn, edge, taper)],
            "drum" => [new Drum(place.Point(line.Vector("at")), line.Numbers("size")[0], line.Numbers("size")[1], turn, edge, taper)],
            "plate" => [new Plate(place.Point(line.Vector("at")), Outline(line, place), line.Number("thick", 0), turn, line.Number("cup", 0))],
            "disc" => [Disc(line, place, turn)],
            "limb" => [new Limb(
                place.Point(line.Vector("from")), place.Point(line.Vector("to")),
                MathF.Max(line.Numbers("radius")[0], thinnest), MathF.Max(line.Numbers("radius")[^1], thinnest))],
            "curve" => Curve(line, place, (int)line.Number("pieces", PiecesOfCurve), thinnest),
            "spiral" => Spiral(line, place, thinnest),
            _ => throw new FormatException($"unknown shape '{kind}'"),
        };
        float? blend = line.Has("blend") ? line.Number("blend", 0) : null;
        for (int i = 0; i < shapes.Count; i++)
        {
            // Only the first piece takes the line's blend, or the part's when that is null; the
            // others join it with the narrow seam.
            shapes[i].Blend = i == 0 ? blend : SeamBlend;
            shapes[i].Cuts = line.Has("cut");
        }

        return shapes;
    }

    public static List<Shape> Curve(DefinitionLine line, Placement place, int pieces, float thinnest)
    {
        // The bulge is 0 at both ends and full in the middle: radius 0.1 to 0.02 with bulge 0.03
        // gives 0.06 + 0.03 = 0.09 at u = 0.5.
        float[] radius = line.Numbers("radius");
        float bulge = line.Number("bulge", 0);
        return String(
            pieces,
            u => CurvePoint(line, place, u),
            u => MathF.Max(float.Lerp(radius[0], radius[^1], u) + bulge * MathF.Sin(MathF.PI * u), thinnest));
    }

    /// <summary>A point of the line's Bezier curve, which runs through four points from first to last.</summary>
    public static Vector3 CurvePoint(DefinitionLine line, Placement place, float u)
    {
        float[] p = line.Numbers("through");
        if (p.Length != 12)
            throw new FormatException("'through' needs four points");
        // The curve touches only the first and last point; the two between pull it towards them.
        // At u = 0.5 the four weigh 1/8, 3/8, 3/8 and 1/8.
        float v = 1 - u;
        Vector3 At(int i) => new(p[i * 3], p[i * 3 + 1], p[i * 3 + 2]);
        return place.Point(At(0) * (v * v * v) + At(1) * (3 * u * v * v) + At(2) * (3 * u * u * v) + At(3) * (u * u * u));
    }

    /// <summary>Rams' horns, rings, handles: winds in the plane of y and z and moves outwards in x.</summary>
    private static List<Shape> Spiral(DefinitionLine line, Placement place, float thinnest)
    {
        var centre = line.Vector("at");
        float[] wide = line.Numbers("wide"), radius = line.Numbers("radius");
        float start = line.Number("start", 0) * MathF.PI / 180, turns = line.Number("turns", 1) * MathF.Tau, rise = line.Number("out", 0.1f);
        return String(
            (int)line.Number("pieces", PiecesOfSpiral),
            u =>
            {
                // Angle 0 points to +z and 90 degrees to +y. One full turn with "out 0" and a
                // single "wide" ends where it began and makes a closed ring.
                float angle = start + turns * u, r = float.Lerp(wide[0], wide[^1], u);
                return place.Point(centre + new Vector3(rise * u, r * MathF.Sin(angle), r * MathF.Cos(angle)));
            },
            u => MathF.Max(float.Lerp(radius[0], radius[^1], u), thinnest));
    }

    /// <summary>
    /// Each limb ends at the same u where the next begins, so point and radius agree at the seam: 4
    /// pieces meet at 0.25, 0.5 and 0.75.
    /// </summary>
    private static List<Shape> String(int pieces, Func<float, Vector3> point, Func<float, float> radius) =>
    [
        .. from i in Enumerable.Range(0, pieces)
           let a = i / (float)pieces
           let b = (i + 1) / (float)pieces
           select new Limb(point(a), point(b), radius(a), radius(b)),
    ];

    private static Vector3 Size(DefinitionLine line)
    {
        // One number counts for all three axes; anything else must be exactly three, or Vector
        // throws.
        float[] size = line.Numbers("size");
        return size.Length == 1 ? new Vector3(size[0]) : line.Vector("size");
    }

    private static Plate Disc(DefinitionLine line, Placement place, Quaternion turn)
    {
        float radius = line.Number("size", 0);
        var circle = from i in Enumerable.Range(0, CornersOfDisc)
                     let angle = i * MathF.Tau / CornersOfDisc
                     select new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius;
        // The right-hand factor is applied first: it tips the local z axis up to +y, so the disc
        // lies level before the line's own turn acts on it.
        var flat = turn * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -MathF.PI / 2);
        return new Plate(place.Point(line.Vector("at")), [.. circle], line.Number("thick", 0), flat, line.Number("cup", 0));
    }

    private static Vector2[] Outline(DefinitionLine line, Placement place)
    {
        float[] p = line.Numbers("outline");
        float side = place.Mirrored ? -1 : 1;
        var corners = new List<Vector2>();
        // Numbers are taken in pairs of x and y; a last one without a partner is left out.
        for (int i = 0; i + 1 < p.Length; i += 2)
            corners.Add(new Vector2(p[i] * side, p[i + 1]));
        // Negating x turns a counter-clockwise outline into a clockwise one; reversing the corners
        // restores the direction.
        if (place.Mirrored)
            corners.Reverse();
        // Each round doubles the corners: 4 become 16 with the usual two rounds, and "smooth 0"
        // keeps them sharp.
        for (int round = (int)line.Number("smooth", 2); round > 0; round--)
            corners = CutCorners(corners);
        return [.. corners];
    }

    /// <summary>
    /// Replaces each corner by two points, at 20 and 80 percent of every edge. The modulo joins the
    /// last corner to the first, so the outline stays closed.
    /// </summary>
    private static List<Vector2> CutCorners(List<Vector2> corners) =>
    [
        .. from i in Enumerable.Range(0, corners.Count)
           let a = corners[i]
           let b = corners[(i + 1) % corners.Count]
           from corner in new[] { Vector2.Lerp(a, b, 0.2f), Vector2.Lerp(a, b, 0.8f) }
           select corner,
    ];
}
