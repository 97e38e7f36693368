using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A flying ball: keeps its velocity, plus <see cref="Pull"/>, until it touches a collider. Then it stops there, and the components of
/// its object get <see cref="Component.OnTouch"/>.
/// </summary>
public sealed class Body : Component
{
    public Vector3 Velocity { get; set; }

    /// <summary>Added to the velocity every second, gravity for example.</summary>
    public Vector3 Pull { get; set; }

    public float Radius { get; set; } = 0.1f;

    /// <summary>The layers it can touch.</summary>
    public int Mask { get; set; } = Layers.Everything;

    protected internal override void OnUpdate()
    {
        Velocity += Pull * Frame.Delta;
        float speed = Velocity.Length(), way = speed * Frame.Delta;
        if (way <= 0)
            return;
        var ray = new Ray(Node.Position, Velocity / speed);
        if (!Engine.Physics.Sweep(ray, Radius, out var hit, way, Mask))
        {
            Node.Position += Velocity * Frame.Delta;
            return;
        }

        Node.Position = ray.At(hit.Distance);
        Velocity = default;
        foreach (var component in Owner.GetComponents<Component>())
            component.Touch(hit.Collider);
    }
}
