namespace OrvikClient.Helpers;

/// <summary>Draws from the luck that all scenes share.</summary>
public static class RandomExtensions
{
    private static Random Luck => Engine.Current.Luck;

    public static bool RandomBool() => Luck.Next(0, 2) == 1;

    public static float RandomPercent() => RandomFloat(0, 100);

    public static float RandomFloat(float min, float max) => min + (max - min) * Luck.RandomK();

    /// <summary>Both ends can come out.</summary>
    public static int RandomInt(int min, int max) => (int)Luck.NextInt64(min, (long)max + 1);

    /// <summary>A number between the two that the vector holds.</summary>
    public static float RandomRange(this Vector2 v) => RandomFloat(v.X, v.Y);

    public static Vector2 OnUnitCircle()
    {
        var (sin, cos) = MathF.SinCos(RandomFloat(0, MathUtils.F_2_PI));
        return new Vector2(sin, cos);
    }
}
