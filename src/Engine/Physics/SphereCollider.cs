/*
 * Meets rays and balls as a ball that follows its node, kept round by the largest scale, with the
 * other ball's radius added to its own.
 */
using System.Numerics;

namespace SceneEngine;

public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    public override Bounds Bounds => new Bounds(Place, Place).Grow(Radius * Scale);

    private Vector3 Place => Node.ToWorldPoint(Center);

    public override bool Overlaps(Vector3 center, float radius)
    {
        float reach = Radius * Scale + radius;
        return Vector3.DistanceSquared(center, Place) <= reach * reach;
    }

    internal override bool Sweep(Ray ray, float length, float radius, out RayHit hit)
    {
        var place = Place;
        float distance = Shapes.Sphere(ray, place, Radius * Scale + radius);
        // For a moving ball, the hit's point is its centre at the touch, not the spot on the
        // surface.
        return Meet(ray, length, distance, Vector3.Normalize(ray.At(distance) - place), out hit);
    }
}
