/*
 * Combines the distance to a flat outline with the height above its bent middle surface.
 * OutlineDistance supplies the first, and Distance also uses it to make the plate thicker away
 * from its rim.
 */
using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>
/// An outline with thickness: ears, fins, wings, leaves. It swells towards its middle, so it reads as flesh and not as cardboard;
/// <c>cup</c> bends it.
/// </summary>
public sealed class Plate : Shape
{
    private readonly Vector2[] outline;
    private readonly float thickness;
    private readonly Quaternion turn;
    private readonly float cup;

    public Plate(Vector3 centre, Vector2[] outline, float thickness, Quaternion turn, float cup)
    {
        this.outline = outline;
        this.thickness = thickness;
        this.turn = turn;
        this.cup = cup;
        Centre = centre;
        float widest = outline.Max(x => x.Length());
        // The bend lifts a point by cup times its squared distance from the centre, so the
        // farthest outline point sets the bound.
        Reach = widest + thickness + MathF.Abs(cup) * widest * widest;
    }

    public override float Distance(Vector3 p)
    {
        var q = Into(p, Centre, turn);
        float side = q.Z - cup * (q.X * q.X + q.Y * q.Y), inside = OutlineDistance(new Vector2(q.X, q.Y));
        float edge = thickness * 0.62f;
        // Zero at the rim, then growing inwards. With a thickness of 0.1, edge is 0.062 and half
        // rises to 0.0494, reached 0.381 inside the outline.
        float half = (thickness - edge) * MathF.Min(1, MathF.Max(0, -inside - edge / 2) / (3.5f * thickness)) * 1.3f;
        var w = new Vector2(inside + edge, MathF.Abs(side) - half);
        float d = MathF.Min(MathF.Max(w.X, w.Y), 0) + Vector2.Max(w, Vector2.Zero).Length() - edge;
        return cup == 0 ? d : d * 0.85f;
    }

    private float OutlineDistance(Vector2 p)
    {
        float nearest = (p - outline[0]).LengthSquared(), sign = 1;
        for (int i = 0, j = outline.Length - 1; i < outline.Length; j = i++)
        {
            var edge = outline[j] - outline[i];
            var w = p - outline[i];
            nearest = MathF.Min(nearest, (w - edge * Math.Clamp(Vector2.Dot(w, edge) / edge.LengthSquared(), 0, 1)).LengthSquared());
            // True for an edge that a ray from the point crosses; each crossing flips the sign, so
            // an odd number means inside. The >= and < make a corner at the point's own height
            // count once.
            bool above = p.Y >= outline[i].Y, below = p.Y < outline[j].Y, left = edge.X * w.Y > edge.Y * w.X;
            if (above == below && below == left)
                sign = -sign;
        }

        return sign * MathF.Sqrt(nearest);
    }
}
