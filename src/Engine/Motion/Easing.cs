namespace SceneEngine;

/// <summary>The curves behind <see cref="Ease"/>.</summary>
public static class Easing
{
    private const float Overshoot = 1.70158f;

    /// <summary>The share of the way covered after a share of the time; 0 gives 0 and 1 gives 1, except for flashes, which end where they began.</summary>
    public static float Value(Ease ease, float time)
    {
        float t = Math.Clamp(time, 0, 1);
        return ease switch
        {
            Ease.Linear => t,
            >= Ease.Flash => Flash(ease, t),
            // Every curve comes as in, out and in-out, in this order.
            _ => (((int)ease - 1) % 3) switch
            {
                0 => In(ease, t),
                1 => 1 - In(ease - 1, 1 - t),
                _ => t < 0.5f ? In(ease - 2, t * 2) / 2 : 1 - In(ease - 2, 2 - t * 2) / 2,
            },
        };
    }

    /// <summary>The value on the way from one to another.</summary>
    public static float Value(Ease ease, float from, float to, float time) => from + (to - from) * Value(ease, time);

    private static float In(Ease ease, float t) => ease switch
    {
        Ease.InSine => t >= 1 ? 1 : 1 - MathF.Cos(t * MathF.PI / 2),
        Ease.InQuad => t * t,
        Ease.InCubic => t * t * t,
        Ease.InQuart => t * t * t * t,
        Ease.InQuint => t * t * t * t * t,
        Ease.InExpo => t <= 0 ? 0 : MathF.Pow(2, 10 * (t - 1)),
        Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
        Ease.InElastic => t is <= 0 or >= 1 ? t : -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * 2 * MathF.PI / 0.3f),
        Ease.InBack => t * t * ((Overshoot + 1) * t - Overshoot),
        Ease.InBounce => 1 - Bounce(1 - t),
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, "no such curve"),
    };

    private static float Bounce(float t)
    {
        const float height = 7.5625f, width = 2.75f;
        return t switch
        {
            < 1 / width => height * t * t,
            < 2 / width => height * (t -= 1.5f / width) * t + 0.75f,
            < 2.5f / width => height * (t -= 2.25f / width) * t + 0.9375f,
            _ => height * (t -= 2.625f / width) * t + 0.984375f,
        };
    }

    private static float Flash(Ease ease, float t)
    {
        float there = t < 0.5f ? t * 2 : 2 - t * 2;
        return ease switch
        {
            Ease.InFlash => there * t,
            Ease.OutFlash => there * (1 - t),
            Ease.InOutFlash => there * there * (3 - 2 * there),
            _ => there,
        };
    }
}
