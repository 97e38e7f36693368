namespace SceneEngine;

/// <summary>Smooth chance: the same place always gives the same value, and near places near values.</summary>
public static class Noise
{
    /// <summary>0 to 1, about 0.5 on the average; it changes over a distance of about one.</summary>
    public static float At(float x, float y)
    {
        int left = (int)MathF.Floor(x), below = (int)MathF.Floor(y);
        float dx = x - left, dy = y - below, u = Fade(dx), v = Fade(dy);
        float lower = float.Lerp(Slope(left, below, dx, dy), Slope(left + 1, below, dx - 1, dy), u);
        float upper = float.Lerp(Slope(left, below + 1, dx, dy - 1), Slope(left + 1, below + 1, dx - 1, dy - 1), u);
        return Math.Clamp(0.5f + float.Lerp(lower, upper, v) * 0.7071f, 0, 1);
    }

    private static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>The height above a corner of the grid, which slopes in a direction of its own.</summary>
    private static float Slope(int x, int y, float dx, float dy)
    {
        uint hash = (uint)x * 0x9E3779B1u ^ (uint)y * 0x85EBCA77u;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        var (sin, cos) = MathF.SinCos((hash ^ hash >> 13) * (MathF.Tau / uint.MaxValue));
        return dx * cos + dy * sin;
    }
}
