using System.Numerics;

namespace SceneEngine;

/// <summary>A ribbon through points that always shows its face to the camera.</summary>
public class LineRenderer : Renderer
{
    /// <summary>In the world, or in the node's space with <see cref="IsLocal"/>.</summary>
    public List<Vector3> Points { get; } = [];

    public bool IsLocal { get; set; }

    /// <summary>Closes the ribbon from the last point to the first.</summary>
    public bool IsLoop { get; set; }

    public float StartWidth { get; set; } = 0.1f;

    public float EndWidth { get; set; } = 0.1f;

    public Color StartColor { get; set; } = Color.White;

    public Color EndColor { get; set; } = Color.White;

    public override Bounds Bounds
    {
        get
        {
            var bounds = Bounds.Around(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(Points)).Grow(Math.Max(StartWidth, EndWidth) / 2);
            return IsLocal ? bounds.Transform(Node.ToWorld) : bounds;
        }
    }
}
