/*
 * Estimates the distance to an ellipsoid by scaling the point into a unit ball and back; for equal
 * radii it is exact.
 */
using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>An ellipsoid.</summary>
public sealed class Ball : Shape
{
    private readonly Vector3 radii;
    private readonly Quaternion turn;

    public Ball(Vector3 centre, Vector3 radii, Quaternion turn)
    {
        this.radii = radii;
        this.turn = turn;
        Centre = centre;
        Reach = MathF.Max(radii.X, MathF.Max(radii.Y, radii.Z));
    }

    public override float Distance(Vector3 p)
    {
        var q = Into(p, Centre, turn);
        float k0 = (q / radii).Length();
        // At the centre the quotient would be 0 / 0, so the depth there is the smallest radius.
        return k0 < 1e-4f
            ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z))
            : k0 * (k0 - 1) / (q / (radii * radii)).Length();
    }
}
