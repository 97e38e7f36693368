using System.Numerics;

namespace ContentTool.Models.Definitions;

/// <summary>One of the copies a line stands for: on the other side of the body, or turned about the upright axis.</summary>
public readonly record struct Placement(bool Mirrored, Quaternion Around)
{
    /// <summary>The copies of a line: both sides, then each of them so many times round the middle.</summary>
    public static IEnumerable<Placement> Of(bool bothSides, int around) =>
        from side in bothSides ? new[] { false, true } : [false]
        from i in Enumerable.Range(0, around)
        select new Placement(side, Quaternion.CreateFromAxisAngle(Vector3.UnitY, i * MathF.Tau / around));

    public Vector3 Point(Vector3 p) => Vector3.Transform(Mirrored ? p with { X = -p.X } : p, Around);

    /// <summary>Pitch, yaw and roll in degrees; roll is applied first, then pitch, then yaw.</summary>
    public Quaternion Turn(Vector3 angles)
    {
        var a = (Mirrored ? new Vector3(angles.X, -angles.Y, -angles.Z) : angles) * (MathF.PI / 180);
        return Around * Quaternion.CreateFromYawPitchRoll(a.Y, a.X, a.Z);
    }
}
