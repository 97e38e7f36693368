namespace OrvikClient.Helpers;

/// <summary>Vectors, directions, colours and rectangles turned into each other.</summary>
public static partial class EngineExtensions
{
    public static Vector2 ToXY(this Vector3 v) => new(v.X, v.Y);

    public static Vector2 ToXZ(this Vector3 v) => new(v.X, v.Z);

    public static Vector2 ToYZ(this Vector3 v) => new(v.Y, v.Z);

    public static Vector3 ToXY(this Vector2 v) => new(v, 0);

    /// <summary>A place on the ground.</summary>
    public static Vector3 ToX0Z(this Vector2 v, float y = 0) => new(v.X, y, v.Y);

    public static Vector3 ToX0Z(this Vector3 v, float y) => v with { Y = y };

    public static Vector3 To0YZ(this Vector3 v, float x) => v with { X = x };

    public static Vector3 ToXYZ(this Vector3 v, float z) => v with { Z = z };

    public static Vector3 ToXYZ(this Vector2 v, float z) => new(v, z);

    public static Vector3 SetY(this Vector3 v, float y) => v with { Y = y };

    public static Vector3 SetZ(this Vector3 v, float z) => v with { Z = z };

    /// <summary>The turn on the screen that makes what points right point there.</summary>
    public static Quaternion DirToRotation2D(this Vector2 dir, float addDeg = 0) =>
        Rotation.FromEuler(0, 0, MathF.Atan2(dir.Y, dir.X) * Rotation.ToDegrees + addDeg);

    public static Quaternion DirToRotation2D(this Vector3 dir, float addDeg = 0) => dir.ToXY().DirToRotation2D(addDeg);

    /// <summary>The turn on the ground that makes what points east point there.</summary>
    public static Quaternion DirToRotationX0Z(this Vector3 dir) => Rotation.FromEuler(0, dir.DirToAngleDegX0Z(), 0);

    public static float DirToAngleDegX0Z(this Vector3 dir) => -MathF.Atan2(dir.Z, dir.X) * Rotation.ToDegrees;

    /// <summary>Turned counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 v, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * Rotation.ToRadians);
        return new Vector2(cos * v.X - sin * v.Y, sin * v.X + cos * v.Y);
    }

    public static Color ReplaceA(this Color color, float a) => color with { A = a };

    public static Color MulA(this Color color, float factor) => color with { A = color.A * factor };

    public static Color MulRGB(this Color color, float factor) => new(color.R * factor, color.G * factor, color.B * factor, color.A);

    /// <summary>Both corners lie inside; the upper and right edges count as outside.</summary>
    public static bool Contains(this Rect self, Rect rect) => self.Contains(rect.Min) && self.Contains(rect.Max);

    /// <summary>Where the ray meets the plane in front of its origin.</summary>
    public static bool Raycast(this Plane plane, Ray ray, out Vector3 position) =>
        ray.Meets(plane.Normal * -plane.D, plane.Normal, out position);

    public static bool PointInFrustum(this Camera camera, Vector3 worldPos)
    {
        var seen = camera.WorldToViewport(worldPos);
        return seen is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: > 0 };
    }
}
