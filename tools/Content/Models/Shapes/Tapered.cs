namespace ContentTool.Models.Shapes;

/// <summary>Boxes and drums that narrow or widen towards the top.</summary>
internal static class Tapered
{
    /// <summary>The size of the cross-section at <paramref name="height"/> (-1 bottom, 1 top) against the bottom's.</summary>
    public static float Size(float height, float taper) => 1 + (taper - 1) * Math.Clamp(height * 0.5f + 0.5f, 0, 1);

    /// <summary>Distances are measured in the even shape; this keeps them from being too long in the tapered one.</summary>
    public static float Shrink(float size, float taper) => taper == 1 ? 1 : MathF.Min(1, size) * 0.92f;
}
