namespace ContentTool.Models.Clips;

/// <summary>The curves that movements are made of; times run from 0 to 1 over a clip.</summary>
public static class Wave
{
    /// <summary>One full swing for every whole <paramref name="t"/>.</summary>
    public static float Sin(float t) => MathF.Sin(t * MathF.Tau);

    public static float Cos(float t) => MathF.Cos(t * MathF.Tau);

    public static float Smooth(float from, float to, float t)
    {
        float x = Math.Clamp((t - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }

    /// <summary>Rises at the clip's start and falls at its end, so that loops of one join others.</summary>
    public static float Ends(float t, float width = 0.2f) => Smooth(0, width, t) - Smooth(1 - width, 1, t);

    /// <summary>Runs softly through the keys: time, value, time, value...</summary>
    public static float Keys(float t, params ReadOnlySpan<float> keys)
    {
        for (int i = 0; i + 3 < keys.Length; i += 2)
        {
            if (t <= keys[i + 2])
                return float.Lerp(keys[i + 1], keys[i + 3], Smooth(keys[i], keys[i + 2], t));
        }

        return keys[^1];
    }
}
