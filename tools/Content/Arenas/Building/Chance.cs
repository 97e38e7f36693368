using SceneEngine;

namespace ContentTool.Arenas.Building;

/// <summary>Chance that is the same each time: single values for numbers, and soft clouds over the ground.</summary>
internal static class Chance
{
    /// <summary>0 to 1 for a pair of numbers.</summary>
    public static float At(int a, int b = 0)
    {
        uint hash = (uint)a * 0x9E3779B1u ^ (uint)b * 0x85EBCA77u ^ 0x27D4EB2Fu;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        hash = (hash ^ hash >> 12) * 0x297A2D39u;
        return (hash ^ hash >> 15) / (float)uint.MaxValue;
    }

    /// <summary>Large and small clouds together, 0 to 1.</summary>
    public static float Cloud(float x, float z)
    {
        float value = Noise.At(x, z) * 0.55f + Noise.At(x * 2.1f + 7, z * 2.1f) * 0.29f + Noise.At(x * 4.3f, z * 4.3f + 3) * 0.16f;
        return Math.Clamp(0.5f + (value - 0.5f) * 1.7f, 0, 1);
    }

    /// <summary>0 at one value, 1 at the other, softly between.</summary>
    public static float Smooth(float from, float to, float value)
    {
        float t = Math.Clamp((value - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
