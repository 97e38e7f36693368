using System.Numerics;
using SceneEngine.Models;

namespace SceneEngine;

/// <summary>
/// The capsules of the <see cref="ModelRenderer"/> on the same object or the one above, moving with its pose. On an object of its own it
/// keeps its layer, wherever the model is drawn.
/// </summary>
public sealed class ModelCollider : Collider
{
    private ModelRenderer? Shown => this.GetComponentInParent<ModelRenderer>();

    public override Bounds Bounds => Shown?.Bounds ?? new Bounds(Node.Position, Node.Position);

    public override bool Overlaps(Vector3 center, float radius)
    {
        var shown = Shown;
        foreach (var part in shown?.Model?.Colliders ?? [])
        {
            var (start, end) = Place(shown!, part);
            float reach = part.Radius * Scale + radius;
            if (Vector3.DistanceSquared(center, Shapes.Nearest(center, start, end)) <= reach * reach)
                return true;
        }

        return false;
    }

    internal override bool Sweep(Ray ray, float length, float radius, out RayHit hit)
    {
        hit = default;
        var shown = Shown;
        foreach (var part in shown?.Model?.Colliders ?? [])
        {
            var (start, end) = Place(shown!, part);
            float distance = Shapes.Capsule(ray, start, end, part.Radius * Scale + radius);
            var point = ray.At(distance);
            if (Meet(ray, length, distance, Vector3.Normalize(point - Shapes.Nearest(point, start, end)), out var found))
                (hit, length) = (found, found.Distance);
        }

        return hit.Collider != null;
    }

    private (Vector3 Start, Vector3 End) Place(ModelRenderer shown, ColliderData part)
    {
        var toWorld = shown.Pose!.Skin[part.Bone] * Node.ToWorld;
        return (Vector3.Transform(part.Start, toWorld), Vector3.Transform(part.End, toWorld));
    }
}
