using System.Numerics;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>What a camera sees in the picture that is being drawn.</summary>
internal sealed class CameraView(Camera camera)
{
    /// <summary>The game's depth runs from 0 to 1, OpenGL's from -1.</summary>
    public static readonly Matrix4x4 DepthRange = Matrix4x4.CreateScale(1, 1, 2) * Matrix4x4.CreateTranslation(0, 0, -1);

    /// <summary>The planes around what is seen.</summary>
    private readonly Vector4[] edges = new Vector4[6];

    public Camera Camera => camera;

    /// <summary>Pixels of the picture.</summary>
    public Vector2 Size { get; private set; }

    public Vector3 Eye { get; private set; }

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    /// <summary>From the world to OpenGL's space, for points left of the matrix.</summary>
    public Matrix4x4 ToClip { get; private set; }

    /// <summary>Takes over where the camera stands now.</summary>
    public CameraView Follow(Vector2 size)
    {
        Size = size;
        var node = camera.Node;
        (Eye, Right, Up, Forward) = (node.Position, node.Right, node.Up, node.Forward);
        var m = ToClip = camera.View * camera.Projection * DepthRange;

        // Each edge of the view is a plane; what lies behind it is positive nowhere.
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (edges[0], edges[1], edges[2], edges[3], edges[4], edges[5]) = (w + x, w - x, w + y, w - y, w + z, w - z);
        return this;
    }

    /// <summary>How many pixels a metre takes up at a place before the camera.</summary>
    public float PixelsAt(Vector3 place)
    {
        var here = Vector4.Transform(new Vector4(place, 1), ToClip);
        var above = Vector4.Transform(new Vector4(place + Up, 1), ToClip);
        return (above.Y / above.W - here.Y / here.W) * Size.Y / 2;
    }

    public bool Sees(in Bounds bounds)
    {
        foreach (var edge in edges)
        {
            var furthest = new Vector4(
                edge.X > 0 ? bounds.Max.X : bounds.Min.X, edge.Y > 0 ? bounds.Max.Y : bounds.Min.Y, edge.Z > 0 ? bounds.Max.Z : bounds.Min.Z, 1);
            if (Vector4.Dot(edge, furthest) < 0)
                return false;
        }

        return true;
    }
}
