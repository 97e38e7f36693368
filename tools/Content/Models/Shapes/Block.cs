/*
 * Measures a box by undoing its turn and taper, taking the distance to the even box, and shrinking
 * the result for the taper.
 */
using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>A box with rounded edges; <c>taper</c> is the size of its top against its bottom.</summary>
public sealed class Block : Shape
{
    private readonly Vector3 half;
    private readonly Quaternion turn;
    private readonly float edge;
    private readonly float taper;

    public Block(Vector3 centre, Vector3 half, Quaternion turn, float edge, float taper)
    {
        this.half = half;
        this.turn = turn;
        this.edge = edge;
        this.taper = taper;
        Centre = centre;
        // The bottom has size 1 and the top taper, so the larger of them bounds the box.
        float widest = MathF.Max(1, taper);
        Reach = (half * new Vector3(widest, 1, widest)).Length();
    }

    public override float Distance(Vector3 p)
    {
        var q = Into(p, Centre, turn);
        float size = Tapered.Size(q.Y / half.Y, taper);
        q.X /= size;
        q.Z /= size;
        // The box is made smaller by edge and the distance then reduced by edge, which rounds the
        // corners without growing the sides.
        var w = Vector3.Abs(q) - half + new Vector3(edge);
        float d = Vector3.Max(w, Vector3.Zero).Length() + MathF.Min(0, MathF.Max(w.X, MathF.Max(w.Y, w.Z))) - edge;
        return d * Tapered.Shrink(size, taper);
    }
}
