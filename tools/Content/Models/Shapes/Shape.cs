using System.Numerics;

namespace ContentTool.Models.Shapes;

/// <summary>A simple body in space, told by the distance to its surface.</summary>
public abstract class Shape
{
    /// <summary>The bone that carries it.</summary>
    public int Bone { get; set; }

    /// <summary>How softly it flows into the shapes before it; the part's own value when missing.</summary>
    public float? Blend { get; set; }

    /// <summary>Taken away instead of added.</summary>
    public bool Cuts { get; set; }

    /// <summary>A sphere around the shape.</summary>
    public Vector3 Centre { get; protected init; }

    public float Reach { get; protected init; }

    /// <summary>Signed distance to the surface, negative inside.</summary>
    public abstract float Distance(Vector3 p);

    /// <summary>Turns <paramref name="p"/> into the axes of a shape that is itself turned.</summary>
    protected static Vector3 Into(Vector3 p, Vector3 centre, Quaternion turn) => Vector3.Transform(p - centre, Quaternion.Conjugate(turn));
}
