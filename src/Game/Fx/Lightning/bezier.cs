namespace OrvikClient.Fx;

/// <summary>
/// A smooth curve between two points with the directions it has there. It covers a part of an outer parameter t, and knows how long it is
/// up to any place: <see cref="set"/> measures it once in <see cref="CACHE_SIZE"/> steps.
/// </summary>
public sealed class @bezier
{
    private const float Nudge = 0.0001f;

    private float[] l_cache = [];
    private float t_min;
    private float t_scale = 1;
    private Vector3 p0;
    private Vector3 v0;
    private Vector3 a;
    private Vector3 b;

    public @bezier(int new_cache_size, float new_t_min = 0, float new_t_max = 1)
    {
        set_cache_size(new_cache_size);
        set(Vector3.Zero, Vector3.UnitX, Vector3.UnitX, Vector3.UnitX);
        set_t_range(new_t_min, new_t_max);
    }

    public int CACHE_SIZE => l_cache.Length;

    private float DT => 1f / CACHE_SIZE;

    private float Total => l_cache[^1] * DT;

    public void set_cache_size(int new_cache_size) => l_cache = new float[new_cache_size];

    public void set_t_range(float new_t_min, float new_t_max) => (t_min, t_scale) = (new_t_min, 1 / (new_t_max - new_t_min));

    public void set(Vector3 new_p0, Vector3 new_v0, Vector3 new_p1, Vector3 new_v1)
    {
        if (new_v0 == Vector3.Zero)
            new_v0.Y = Nudge;
        if (new_v1 == Vector3.Zero)
            new_v1.Y = -Nudge;
        (p0, v0) = (new_p0, new_v0);
        a = 2 * (new_p0 - new_p1) + new_v0 + new_v1;
        b = new_p1 - new_p0 - new_v0 - a;
        float sum = 0, speed = SpeedAt(0);
        for (int i = 0; i < CACHE_SIZE; i++)
        {
            float next = SpeedAt((i + 1) * DT);
            l_cache[i] = sum += (speed + next) / 2;
            speed = next;
        }
    }

    public float get_t_min() => t_min;

    public float get_t_max() => t_min + 1 / t_scale;

    /// <summary>From the outer parameter to 0 at the beginning and 1 at the end of the curve.</summary>
    public float scale_t(float t) => (t - t_min) * t_scale;

    public Vector3 point(float t)
    {
        float u = scale_t(t);
        return ((a * u + b) * u + v0) * u + p0;
    }

    public Vector3 direction_no_rescale(float u)
    {
        var found = (3 * a * u + 2 * b) * u + v0;
        return found != Vector3.Zero ? found : (3 * a * (u + Nudge) + 2 * b) * (u + Nudge) + v0;
    }

    public Vector3 direction(float t) => direction_no_rescale(scale_t(t));

    /// <summary>From the beginning to a place.</summary>
    public float length(float t)
    {
        float u = scale_t(t);
        if (u < 0)
            return 0;
        if (u >= 1)
            return Total;
        float x = u * CACHE_SIZE;
        int step = (int)x;
        float s0 = SpeedAt(step * DT), s1 = SpeedAt((step + 1) * DT), f = x - step;
        return DT * ((step == 0 ? 0 : l_cache[step - 1]) + f * (s0 + f * (s1 - s0) / 2));
    }

    /// <summary>The place that is so far from the beginning; beyond the ends 0 and 1.</summary>
    public float find_t(float l)
    {
        if (l < 0)
            return 0;
        if (l >= Total)
            return 1;
        int i = 0;
        while (i < CACHE_SIZE - 1 && l > l_cache[i] * DT)
            i++;
        float before = i == 0 ? 0 : l_cache[i - 1] * DT, left = (l - before) / DT;

        // Within a step the speed changes evenly.
        float s0 = SpeedAt(i * DT), c = (SpeedAt((i + 1) * DT) - s0) / 2;
        float f = MathF.Abs(c) < Nudge ? left / s0 : (MathF.Sqrt(s0 * s0 + 4 * c * left) - s0) / (2 * c);
        return t_min + (i + f) * DT / t_scale;
    }

    private float SpeedAt(float u) => direction_no_rescale(u).Length();
}
