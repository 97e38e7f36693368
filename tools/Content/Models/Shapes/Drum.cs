/*
 * Measures a cylinder as a flat rectangle: after the turn is undone, only the distance from the
 * axis and the height matter.
 */
using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>An upright cylinder with rounded edges; <c>taper</c> is the size of its top against its bottom.</summary>
public sealed class Drum : Shape
{
    private readonly float radius;
    private readonly float half;
    private readonly Quaternion turn;
    private readonly float edge;
    private readonly float taper;

    public Drum(Vector3 centre, float radius, float half, Quaternion turn, float edge, float taper)
    {
        this.radius = radius;
        this.half = half;
        this.turn = turn;
        this.edge = edge;
        this.taper = taper;
        Centre = centre;
        // The corner of the wider end is the farthest point from the centre.
        Reach = new Vector2(radius * MathF.Max(1, taper), half).Length();
    }

    public override float Distance(Vector3 p)
    {
        var q = Into(p, Centre, turn);
        float size = Tapered.Size(q.Y / half, taper);
        // Only the radius is divided by the taper's size. Both sides give up edge here and get it
        // back as rounding in the next line.
        var w = new Vector2(new Vector2(q.X, q.Z).Length() / size - radius + edge, MathF.Abs(q.Y) - half + edge);
        return (Vector2.Max(w, Vector2.Zero).Length() + MathF.Min(0, MathF.Max(w.X, w.Y)) - edge) * Tapered.Shrink(size, taper);
    }
}
