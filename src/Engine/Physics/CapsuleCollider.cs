/*
 * Treats a capsule as its core line in the world plus a thickness, and adds a ball's radius to
 * that thickness so that Shapes only has to follow the ball's centre.
 */
using System.Numerics;

namespace SceneEngine;

/// <summary>A thick line between two points of the node's space.</summary>
public sealed class CapsuleCollider : Collider
{
    public Vector3 Start { get; set; }

    public Vector3 End { get; set; } = Vector3.UnitY;

    public float Radius { get; set; } = 0.5f;

    public override Bounds Bounds => Bounds.Around([Node.ToWorldPoint(Start), Node.ToWorldPoint(End)]).Grow(Radius * Scale);

    public override bool Overlaps(Vector3 center, float radius)
    {
        float reach = Radius * Scale + radius;
        return Vector3.DistanceSquared(center, Shapes.Nearest(center, Node.ToWorldPoint(Start), Node.ToWorldPoint(End))) <= reach * reach;
    }

    internal override bool Sweep(Ray ray, float length, float radius, out RayHit hit)
    {
        var (start, end) = (Node.ToWorldPoint(Start), Node.ToWorldPoint(End));
        float distance = Shapes.Capsule(ray, start, end, Radius * Scale + radius);
        var point = ray.At(distance);
        // A miss arrives as a negative distance, which Meet rejects whatever normal was worked out
        // from it.
        return Meet(ray, length, distance, Vector3.Normalize(point - Shapes.Nearest(point, start, end)), out hit);
    }
}
