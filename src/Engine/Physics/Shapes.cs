/*
 * Works out where a ray enters a ball or a capsule, and which point of a segment is nearest to
 * another point. Ray directions must have length 1, since results are read as distances. Capsule
 * takes the smallest entry into its two end balls and the tube between them; a start inside counts
 * as a miss.
 */
using System.Numerics;

namespace SceneEngine;

/// <summary>Distances along rays to simple shapes; negative when they don't meet.</summary>
internal static class Shapes
{
    public const float Missed = -1;

    public static float Sphere(Ray ray, Vector3 center, float radius)
    {
        var way = center - ray.Origin;
        float along = Vector3.Dot(way, ray.Direction), apart = way.LengthSquared() - along * along;
        float depth = radius * radius - apart;
        // From the origin along X, a ball at (5, 3, 0) with radius 5 has depth 16 and gives 5 - 4
        // = 1. One behind gives negatives other than Missed, so test the sign.
        return depth < 0 || way.LengthSquared() < radius * radius ? Missed : along - MathF.Sqrt(depth);
    }

    public static float Capsule(Ray ray, Vector3 start, Vector3 end, float radius)
    {
        if (Vector3.DistanceSquared(Nearest(ray.Origin, start, end), ray.Origin) < radius * radius)
            return Missed;
        float best = Math.Min(Positive(Sphere(ray, start, radius)), Positive(Sphere(ray, end, radius)));
        var axis = end - start;
        float length = axis.Length();
        if (length > 1e-6f)
        {
            axis /= length;
            // Everything square to the axis: a circle met by a line.
            var direction = ray.Direction - axis * Vector3.Dot(ray.Direction, axis);
            var way = ray.Origin - start;
            var origin = way - axis * Vector3.Dot(way, axis);
            float a = direction.LengthSquared(), b = Vector3.Dot(origin, direction), c = origin.LengthSquared() - radius * radius;
            float root = b * b - a * c;
            // Nearly parallel to the axis, a ray can enter only through an end ball.
            if (a > 1e-12f && root >= 0)
            {
                float distance = (-b - MathF.Sqrt(root)) / a;
                float along = Vector3.Dot(ray.At(distance) - start, axis);
                // The tube is endless in this sum, so entries past either end don't count.
                if (distance >= 0 && along >= 0 && along <= length)
                    best = Math.Min(best, distance);
            }
        }

        return best == float.PositiveInfinity ? Missed : best;
    }

    public static Vector3 Nearest(Vector3 point, Vector3 start, Vector3 end)
    {
        var axis = end - start;
        float length = axis.LengthSquared();
        // From (0, 0, 0) to (4, 0, 0), the point (6, 2, 0) gives 24 / 16 = 1.5, clamped to 1: the
        // end.
        return length < 1e-12f ? start : start + axis * Math.Clamp(Vector3.Dot(point - start, axis) / length, 0, 1);
    }

    private static float Positive(float distance) => distance < 0 ? float.PositiveInfinity : distance;
}
