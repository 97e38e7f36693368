using System.Numerics;

namespace ContentTool.Models.Pictures;

/// <summary>The shader functions that both shaders use.</summary>
internal static class Shading
{
    public static float Smoothstep(float from, float to, float x)
    {
        float t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>1 inside (distance below 0), 0 outside, soft within <paramref name="edge"/>.</summary>
    public static float Inside(float edge, float distance) => Smoothstep(edge, -edge, distance);

    public static Vector3 Mix(Vector3 a, Vector3 b, float share) => Vector3.Lerp(a, b, share);

    public static float Luma(Vector3 c) => Vector3.Dot(c, new Vector3(0.3f, 0.59f, 0.11f));
}
