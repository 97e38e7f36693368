using System.Numerics;

namespace ContentTool.Models.Pictures;

/// <summary>A pixel within a triangle: the three vertices, their shares, and how the shares change from pixel to pixel.</summary>
public readonly record struct Corners(int A, int B, int C, Vector3 Shares, Vector3 AcrossX, Vector3 AcrossY)
{
    public Vector3 Mix(Vector3[] values) => values[A] * Shares.X + values[B] * Shares.Y + values[C] * Shares.Z;

    public float Mix(float[] values) => values[A] * Shares.X + values[B] * Shares.Y + values[C] * Shares.Z;

    /// <summary>How much the value changes to the next pixel, both ways added up: what shaders call fwidth.</summary>
    public Vector3 Change(Vector3[] values) =>
        Vector3.Abs(values[A] * AcrossX.X + values[B] * AcrossX.Y + values[C] * AcrossX.Z)
        + Vector3.Abs(values[A] * AcrossY.X + values[B] * AcrossY.Y + values[C] * AcrossY.Z);
}
