using System.Numerics;

namespace SceneEngine;

/// <summary>Questions about the colliders of the scenes. There is no solver: who moves a thing decides what a touch means.</summary>
public sealed class Physics
{
    /// <summary>All active colliders.</summary>
    public IReadOnlyList<Collider> Colliders => List;

    internal List<Collider> List { get; } = [];

    /// <summary>The nearest thing that a ray meets.</summary>
    /// <param name="mask">The layers to look at, see <see cref="Layers.Mask"/>.</param>
    public bool Raycast(Ray ray, out RayHit hit, float length = float.PositiveInfinity, int mask = Layers.Everything, bool triggers = false) =>
        Sweep(ray, 0, out hit, length, mask, triggers);

    /// <summary>Everything that a ray meets, far to near, so that whoever goes through the list ends with the nearest.</summary>
    public void RaycastAll(Ray ray, List<RayHit> hits, float length = float.PositiveInfinity, int mask = Layers.Everything, bool triggers = false)
    {
        hits.Clear();
        foreach (var collider in List)
        {
            if (IsAsked(collider, mask, triggers) && collider.Raycast(ray, length, out var hit))
                hits.Add(hit);
        }

        hits.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
    }

    /// <summary>The first thing that a ball meets on its way.</summary>
    public bool Sweep(Ray ray, float radius, out RayHit hit, float length, int mask = Layers.Everything, bool triggers = false)
    {
        hit = default;
        foreach (var collider in List)
        {
            if (IsAsked(collider, mask, triggers) && collider.Sweep(ray, length, radius, out var found))
                (hit, length) = (found, found.Distance);
        }

        return hit.Collider != null;
    }

    /// <summary>True when a ball touches anything.</summary>
    public bool Overlaps(Vector3 center, float radius, int mask = Layers.Everything, bool triggers = false)
    {
        foreach (var collider in List)
        {
            if (IsAsked(collider, mask, triggers) && collider.Overlaps(center, radius))
                return true;
        }

        return false;
    }

    private static bool IsAsked(Collider collider, int mask, bool triggers) =>
        (mask & 1 << collider.Owner.Layer) != 0 && (triggers || !collider.IsTrigger);
}
