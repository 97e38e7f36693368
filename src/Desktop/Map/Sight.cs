using System.Numerics;

namespace Desktop.Map;

/// <summary>What an eye sees of the map: between the four sides of its picture and no further than the fog.</summary>
internal sealed class Sight
{
    private readonly Plane[] sides = new Plane[4];
    private float reach;

    public Vector3 Eye { get; private set; }

    public void Turn(Vector3 eye, Matrix4x4 viewProjection, float reach)
    {
        (Eye, this.reach) = (eye, reach);
        var m = Matrix4x4.Transpose(viewProjection);
        sides[0] = new(m[3] + m[0]);
        sides[1] = new(m[3] - m[0]);
        sides[2] = new(m[3] + m[1]);
        sides[3] = new(m[3] - m[1]);
    }

    public bool Sees(Vector3 min, Vector3 max)
    {
        if (DistanceTo(min, max) > reach)
            return false;
        foreach (var side in sides)
        {
            // The corner furthest inside decides.
            var corner = new Vector3(side.Normal.X > 0 ? max.X : min.X, side.Normal.Y > 0 ? max.Y : min.Y, side.Normal.Z > 0 ? max.Z : min.Z);
            if (Plane.DotCoordinate(side, corner) < 0)
                return false;
        }

        return true;
    }

    /// <summary>Metres over the ground.</summary>
    public float DistanceTo(Vector3 min, Vector3 max) =>
        new Vector2(Math.Clamp(Eye.X, min.X, max.X) - Eye.X, Math.Clamp(Eye.Z, min.Z, max.Z) - Eye.Z).Length();
}
