/*
 * Gives the distance to two balls and the cone that touches both. The constructor prepares the
 * values that do not depend on the point; Distance then decides whether the end ball, the start
 * ball or the skin between them is nearest.
 */
using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>A round cone: a ball at each end and the skin stretched between them.</summary>
public sealed class Limb : Shape
{
    private readonly Vector3 start;
    private readonly Vector3 along;
    private readonly float startRadius;
    private readonly float endRadius;
    private readonly float length2;
    private readonly float slope2;

    public Limb(Vector3 start, Vector3 end, float startRadius, float endRadius)
    {
        this.start = start;
        this.startRadius = startRadius;
        this.endRadius = endRadius;
        along = end - start;
        length2 = along.LengthSquared();
        // Positive only when the centres lie farther apart than the radii differ; otherwise there
        // is no skin to stretch.
        slope2 = length2 - (startRadius - endRadius) * (startRadius - endRadius);
        Centre = (start + end) / 2;
        Reach = along.Length() / 2 + MathF.Max(startRadius, endRadius);
    }

    public override float Distance(Vector3 p)
    {
        var q = p - start;
        if (slope2 <= 1e-7f)                                            // one ball holds the other
            return MathF.Min(q.Length() - startRadius, (q - along).Length() - endRadius);
        float narrowing = startRadius - endRadius, y = Vector3.Dot(q, along), z = y - length2;
        // Everything is scaled by length2 to save divisions: with a length of 2, a point 1 beside
        // the axis gives x2 = 16, and sqrt(16) / 4 = 1.
        float x2 = (q * length2 - along * y).LengthSquared(), y2 = y * y * length2, z2 = z * z * length2;
        float k = MathF.Sign(narrowing) * narrowing * narrowing * x2;
        if (MathF.Sign(z) * slope2 * z2 > k)
            return MathF.Sqrt(x2 + z2) / length2 - endRadius;
        if (MathF.Sign(y) * slope2 * y2 < k)
            return MathF.Sqrt(x2 + y2) / length2 - startRadius;
        return (MathF.Sqrt(x2 * slope2 / length2) + y * narrowing) / length2 - startRadius;
    }
}
