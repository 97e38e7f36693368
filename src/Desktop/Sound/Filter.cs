using System.Numerics;

namespace Desktop.Sound;

/// <summary>Takes away what is higher or lower than a frequency, 12 decibels an octave. The frequency may move at any time without a click.</summary>
internal struct Filter
{
    private const float Damping = 1.414f;

    private float frequency;
    private float a1, a2, a3;
    private Vector2 s1, s2;

    /// <param name="hertz">0 switches it off.</param>
    public void Set(float hertz)
    {
        if (hertz == frequency)
            return;
        frequency = hertz;
        float g = MathF.Tan(MathF.PI * Math.Clamp(hertz / Mixer.Rate, 0.0002f, 0.48f));
        a1 = 1 / (1 + g * (g + Damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    public Vector2 Low(Vector2 x) => frequency > 0 ? Next(x).Low : x;

    public Vector2 High(Vector2 x)
    {
        if (frequency <= 0)
            return x;
        var (low, band) = Next(x);
        return x - Damping * band - low;
    }

    private (Vector2 Low, Vector2 Band) Next(Vector2 x)
    {
        Vector2 v3 = x - s2, v1 = a1 * s1 + a2 * v3, v2 = s2 + a2 * s1 + a3 * v3;
        s1 = 2 * v1 - s1;
        s2 = 2 * v2 - s2;
        return (v2, v1);
    }
}
