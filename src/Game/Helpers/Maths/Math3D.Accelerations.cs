namespace OrvikClient.Helpers;

/// <summary>Accelerations estimated from samples. One caller each feeds them once a frame; all share the samples.</summary>
public static partial class Math3D
{
    [ThreadStatic] private static Samples<Vector3>? positions;
    [ThreadStatic] private static Samples<Quaternion>? rotations;

    /// <summary>False until so many samples, three at least, have come.</summary>
    public static bool LinearAcceleration(out Vector3 vector, Vector3 position, int samples) =>
        (positions ??= new Samples<Vector3>(samples)).Estimate(out vector, position, samples, static (a, b, seconds) => (b - a) / seconds);

    /// <summary>In degrees; false until so many samples, three at least, have come.</summary>
    public static bool AngularAcceleration(out Vector3 vector, Quaternion rotation, int samples) =>
        (rotations ??= new Samples<Quaternion>(samples)).Estimate(
            out vector, rotation, samples, static (a, b, seconds) => RotDiffToSpeedVec(SubtractRotation(b, a), seconds));

    /// <summary>The first call decides how many samples are kept.</summary>
    private sealed class Samples<T>(int samples)
    {
        private readonly T[] values = new T[Math.Max(samples, 3)];
        private readonly float[] times = new float[Math.Max(samples, 3)];
        private int taken;

        public bool Estimate(out Vector3 acceleration, T value, int samples, Func<T, T, float, Vector3> speed)
        {
            acceleration = default;
            values.AsSpan(1).CopyTo(values);
            times.AsSpan(1).CopyTo(times);
            (values[^1], times[^1]) = (value, Engine.Current.Frame.Time);
            taken++;
            if (taken < Math.Max(samples, values.Length))
                return false;

            var sum = Vector3.Zero;
            for (int i = 0; i < values.Length - 2; i++)
            {
                float first = times[i + 1] - times[i], second = times[i + 2] - times[i + 1];
                if (first == 0 || second == 0)
                    return false;
                sum += speed(values[i + 1], values[i + 2], second) - speed(values[i], values[i + 1], first);
            }

            acceleration = sum / (values.Length - 2) / (times[^1] - times[0]);
            return true;
        }
    }
}
