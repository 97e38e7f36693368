using System.Numerics;

namespace SceneEngine;

/// <summary>A shape that rays and moving things can meet. It follows its node; switch it with <see cref="Component.Enabled"/> or its object.</summary>
public abstract class Collider : Component
{
    /// <summary>Noticed by rays that ask for triggers, and never in the way of a <see cref="Body"/>.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The upright box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Where a ray first enters the shape; a ray that begins inside does not meet it.</summary>
    public bool Raycast(Ray ray, float length, out RayHit hit) => Sweep(ray, length, 0, out hit);

    /// <summary>True when a ball touches the shape.</summary>
    public abstract bool Overlaps(Vector3 center, float radius);

    /// <summary>As a ray, but with the thickness of a ball.</summary>
    internal abstract bool Sweep(Ray ray, float length, float radius, out RayHit hit);

    internal override void Join() => Engine.Physics.List.Add(this);

    internal override void Leave() => Engine.Physics.List.Remove(this);

    private protected bool Meet(Ray ray, float length, float distance, Vector3 normal, out RayHit hit)
    {
        bool meets = distance >= 0 && distance <= length;
        hit = meets ? new RayHit(this, ray.At(distance), normal, distance) : default;
        return meets;
    }

    /// <summary>The largest scale, for shapes that stay round.</summary>
    private protected float Scale
    {
        get
        {
            var scale = Vector3.Abs(Node.WorldScale);
            return Math.Max(scale.X, Math.Max(scale.Y, scale.Z));
        }
    }
}
