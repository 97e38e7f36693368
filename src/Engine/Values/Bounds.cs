/*
 * Computes with upright boxes kept as two corners, each result being a new box. Nothing sorts the
 * corners, so whoever builds one directly must keep Min at or below Max on each axis.
 */
using System.Numerics;

namespace SceneEngine;

/// <summary>An upright box around something.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Center => (Min + Max) / 2;

    public Vector3 Size => Max - Min;

    public static Bounds Around(ReadOnlySpan<Vector3> points)
    {
        if (points.IsEmpty)
            return default;
        Vector3 min = points[0], max = points[0];
        foreach (var point in points)
        {
            min = Vector3.Min(min, point);
            max = Vector3.Max(max, point);
        }

        return new Bounds(min, max);
    }

    /// <summary>
    /// An empty box is not neutral here: default is a point at the origin and pulls the result
    /// there.
    /// </summary>
    public Bounds Union(Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    public Bounds Grow(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>The upright box around this box after a transformation.</summary>
    public Bounds Transform(in Matrix4x4 matrix)
    {
        Vector3 half = Size / 2, center = Vector3.Transform(Center, matrix);
        // Absolute values keep the parts from cancelling out: half sizes of 1, turned by 45
        // degrees about z, reach 0.707 + 0.707 = 1.414 along x and y.
        var reach = new Vector3(
            Math.Abs(matrix.M11) * half.X + Math.Abs(matrix.M21) * half.Y + Math.Abs(matrix.M31) * half.Z,
            Math.Abs(matrix.M12) * half.X + Math.Abs(matrix.M22) * half.Y + Math.Abs(matrix.M32) * half.Z,
            Math.Abs(matrix.M13) * half.X + Math.Abs(matrix.M23) * half.Y + Math.Abs(matrix.M33) * half.Z);
        return new Bounds(center - reach, center + reach);
    }
}
