namespace OrvikClient.Helpers;

/// <summary>Angles brought into a range.</summary>
public static class MathUtils
{
    public const float F_PI = 3.1415927f;
    public const float F_2_PI = 6.2831855f;
    public const float F_HALF_PI = 1.5707964f;

    /// <summary>What stands behind the point, with the sign of the number.</summary>
    public static float Frac(float value) => MathEx.Frac(value);

    /// <summary>The same direction within half a turn to either side, or only within one whole turn.</summary>
    public static float GetNormalizedAngle(float angleDeg, bool halfCircle)
    {
        float angle = angleDeg % 360, limit = halfCircle ? 180 : 360;
        if (angle > limit)
            angle -= 360;
        return angle < -limit ? angle + 360 : angle;
    }

    public static Vector3 GetNormalizedAngles(Vector3 v, bool halfCircle) =>
        new(GetNormalizedAngle(v.X, halfCircle), GetNormalizedAngle(v.Y, halfCircle), GetNormalizedAngle(v.Z, halfCircle));
}
