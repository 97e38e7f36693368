/*
 * Meets rays and balls with a box that turns and scales with its node. Sweep works in the node's
 * space against a box grown by the ball, then lets Meet reject entries behind the start or beyond
 * the length. Overlaps compares in the world, so its radius needs no scaling.
 */
using System.Numerics;

namespace SceneEngine;

/// <summary>A box along the node's own axes.</summary>
public sealed class BoxCollider : Collider
{
    public Vector3 Center { get; set; }

    public Vector3 Size { get; set; } = Vector3.One;

    public override Bounds Bounds => new Bounds(Center - Size / 2, Center + Size / 2).Transform(Node.ToWorld);

    public override bool Overlaps(Vector3 center, float radius)
    {
        var local = Node.ToLocalPoint(center) - Center;
        var nearest = Node.ToWorldPoint(Center + Vector3.Clamp(local, -Size / 2, Size / 2));
        return Vector3.DistanceSquared(center, nearest) <= radius * radius;
    }

    /// <summary>In the box's own space; a ball meets the box grown by its radius, which is exact but at the edges.</summary>
    internal override bool Sweep(Ray ray, float length, float radius, out RayHit hit)
    {
        hit = default;
        if (!Matrix4x4.Invert(Node.ToWorld, out var toLocal))
            return false;
        // The direction is not normalised again, so distances along it remain world distances.
        Vector3 origin = Vector3.Transform(ray.Origin, toLocal) - Center, direction = Vector3.TransformNormal(ray.Direction, toLocal);
        // Dividing by the scale turns the radius into node units: radius 1 at scale 2 adds 0.5.
        var half = Size / 2 + new Vector3(radius) / Vector3.Max(Vector3.Abs(Node.WorldScale), new Vector3(1e-6f));
        float enter = float.NegativeInfinity, leave = float.PositiveInfinity;
        int side = 0;
        for (int axis = 0; axis < 3; axis++)
        {
            // Parallel to this pair of faces there is nothing to divide by; the ray only has to
            // start between them.
            if (direction[axis] == 0)
            {
                if (MathF.Abs(origin[axis]) > half[axis])
                    return false;
                continue;
            }

            // With half 1, origin -3 and direction 2, near is 1 and far is 2.
            float near = (-half[axis] * MathF.Sign(direction[axis]) - origin[axis]) / direction[axis];
            float far = (half[axis] * MathF.Sign(direction[axis]) - origin[axis]) / direction[axis];
            if (near > enter)
                (enter, side) = (near, axis);
            leave = Math.Min(leave, far);
        }

        // The ray has left one pair of faces before entering another.
        if (enter > leave)
            return false;
        var normal = Vector3.Zero;
        normal[side] = -MathF.Sign(direction[side]);
        return Meet(ray, length, enter, Vector3.Normalize(Vector3.Transform(normal, Node.Rotation)), out hit);
    }
}
