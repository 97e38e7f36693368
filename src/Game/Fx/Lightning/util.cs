namespace OrvikClient.Fx;

/// <summary>Noise that runs with the game's time. Whoever wants several values that have nothing to do with each other asks at places far apart.</summary>
public static class @util
{
    private static float Time => Engine.Current.Frame.Time;

    /// <summary>Comes nearer by the same share in the same time, however long the frames are.</summary>
    /// <param name="rate">What is left of the way after a second.</param>
    public static Vector3 exp_decay(Vector3 current, float rate, Vector3 target, float dt) =>
        rate is < 0 or > 1 ? current : target + (current - target) * MathF.Pow(rate, dt);

    /// <summary>Four layers, each three times finer.</summary>
    public static float get_noise3(float base_pos, float speed)
    {
        float x = base_pos + 10, y = Time * speed;
        return Layer(x, y) + Layer(x * 3, y * 3) * 0.415244f + Layer(x * 9, y * 9) * 0.172427f + Layer(x * 27, y * 27) * 0.0715993f;
    }

    /// <summary>Three layers, each four times finer; within about 0.72 of 0.</summary>
    public static float get_noise4(float base_pos, float speed)
    {
        float y = Time * speed;
        return Layer(base_pos + 10, 10 + y) + Layer((base_pos + 20) * 4, 20 + y * 4) * 0.329877f + Layer((base_pos + 30) * 16, 30 + y * 16) * 0.108819f;
    }

    /// <summary>Three values of <see cref="get_noise4"/>, a hundred apart.</summary>
    public static Vector3 get_direction4(float base_pos, float speed) =>
        new(get_noise4(base_pos, speed), get_noise4(base_pos + 100, speed), get_noise4(base_pos + 200, speed));

    private static float Layer(float x, float y) => Noise.At(x, y) - 0.5f;
}
