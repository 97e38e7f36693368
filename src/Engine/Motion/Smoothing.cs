using System.Numerics;

namespace SceneEngine;

/// <summary>Following something without jerks.</summary>
public static class Smoothing
{
    /// <summary>Moves towards a target that may move itself, never beyond it, and arrives in about <paramref name="smoothTime"/> seconds.</summary>
    /// <param name="velocity">Kept by the caller from call to call.</param>
    public static Vector3 Damp(Vector3 from, Vector3 target, ref Vector3 velocity, float smoothTime, float seconds)
    {
        if (seconds <= 0)
            return from;
        // A critically damped spring, solved exactly, so that the length of the steps does not matter.
        float speed = 2 / Math.Max(smoothTime, 0.0001f), decay = MathF.Exp(-speed * seconds);
        Vector3 way = from - target, change = (velocity + way * speed) * seconds;
        velocity = (velocity - change * speed) * decay;
        var next = target + (way + change) * decay;
        if (Vector3.Dot(target - from, next - target) <= 0)
            return next;
        velocity = default;
        return target;
    }

    public static float Damp(float from, float target, ref float velocity, float smoothTime, float seconds)
    {
        var speed = new Vector3(velocity, 0, 0);
        float next = Damp(new Vector3(from, 0, 0), new Vector3(target, 0, 0), ref speed, smoothTime, seconds).X;
        velocity = speed.X;
        return next;
    }
}
