using System.Numerics;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>What an eye sees in the picture that is being drawn.</summary>
internal sealed class CameraView
{
    /// <summary>The game's depth runs from 0 to 1, OpenGL's from -1.</summary>
    public static readonly Matrix4x4 DepthRange = Matrix4x4.CreateScale(1, 1, 2) * Matrix4x4.CreateTranslation(0, 0, -1);

    /// <summary>The planes around what is seen.</summary>
    private readonly Vector4[] edges = new Vector4[6];

    /// <summary>The layers it sees.</summary>
    public int Mask { get; private set; }

    public bool IsFixed { get; private set; }

    /// <summary>Pixels of the picture.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>From the middle to the right and the upper edge, one unit before the eye; zero where everything is seen in parallel.</summary>
    public Vector2 Reach { get; private set; }

    public Vector3 Eye { get; private set; }

    public Vector3 Right { get; private set; }

    public Vector3 Up { get; private set; }

    public Vector3 Forward { get; private set; }

    public float Near { get; private set; }

    public float Far { get; private set; }

    /// <summary>From the world to OpenGL's space, for points left of the matrix.</summary>
    public Matrix4x4 ToClip { get; private set; }

    /// <summary>Takes over where a camera stands now.</summary>
    public CameraView Follow(Camera camera, Vector2 size)
    {
        var node = camera.Node;
        (Eye, Right, Up, Forward) = (node.Position, node.Right, node.Up, node.Forward);
        (Mask, IsFixed, Size, Near, Far) = (camera.Mask, camera.IsFixed, size, camera.Near, camera.Far);
        float half = camera.IsOrthographic ? 0 : MathF.Tan(camera.FieldOfView * Rotation.ToRadians / 2);
        Reach = new Vector2(half * size.X / size.Y, half);
        Enclose(camera.View * camera.Projection * DepthRange);
        return this;
    }

    /// <summary>Looks the same way as another one and sees more around it.</summary>
    public void Widen(CameraView other, float reach, float pixels)
    {
        (Eye, Right, Up, Forward) = (other.Eye, other.Right, other.Up, other.Forward);
        (Mask, Size, Near, Far, Reach) = (other.Mask, new Vector2(pixels), other.Near, other.Far, new Vector2(reach));
        var toEye = new Matrix4x4(
            Right.X, Up.X, Forward.X, 0, Right.Y, Up.Y, Forward.Y, 0, Right.Z, Up.Z, Forward.Z, 0,
            -Vector3.Dot(Right, Eye), -Vector3.Dot(Up, Eye), -Vector3.Dot(Forward, Eye), 1);
        Enclose(toEye * Matrix4x4.CreatePerspectiveLeftHanded(2 * reach * Near, 2 * reach * Near, Near, Far) * DepthRange);
    }

    /// <summary>Whether another view from the same place lies within this one.</summary>
    public bool Encloses(CameraView other)
    {
        for (int i = 0; i < 4; i++)
        {
            var corner = other.Forward + other.Right * ((i & 1) == 0 ? other.Reach.X : -other.Reach.X) + other.Up * ((i & 2) == 0 ? other.Reach.Y : -other.Reach.Y);
            float ahead = Vector3.Dot(corner, Forward);
            if (ahead <= 0 || MathF.Abs(Vector3.Dot(corner, Right)) > ahead * Reach.X || MathF.Abs(Vector3.Dot(corner, Up)) > ahead * Reach.Y)
                return false;
        }

        return true;
    }

    /// <summary>How many pixels a metre takes up at a place before the camera.</summary>
    public float PixelsAt(Vector3 place)
    {
        var here = Vector4.Transform(new Vector4(place, 1), ToClip);
        var above = Vector4.Transform(new Vector4(place + Up, 1), ToClip);
        return (above.Y / above.W - here.Y / here.W) * Size.Y / 2;
    }

    /// <summary>Where a box is seen, from -1 to 1 across the picture; everywhere when the eye is beside it or within.</summary>
    public (Vector2 Min, Vector2 Max) Frame(in Bounds box)
    {
        Vector2 min = new(float.PositiveInfinity), max = new(float.NegativeInfinity);
        for (int i = 0; i < 8; i++)
        {
            var corner = new Vector4((i & 1) == 0 ? box.Min.X : box.Max.X, (i & 2) == 0 ? box.Min.Y : box.Max.Y, (i & 4) == 0 ? box.Min.Z : box.Max.Z, 1);
            var seen = Vector4.Transform(corner, ToClip);
            if (seen.W <= 0)
                return (-Vector2.One, Vector2.One);
            var place = new Vector2(seen.X, seen.Y) / seen.W;
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }

        return (min, max);
    }

    public bool Sees(Renderer renderer) => (Mask & Layers.Mask(renderer.Owner.Layer)) != 0 && Sees(renderer.Bounds);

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

    private void Enclose(in Matrix4x4 m)
    {
        ToClip = m;

        // Each edge of the view is a plane; what lies behind it is positive nowhere.
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42);
        Vector4 z = new(m.M13, m.M23, m.M33, m.M43), w = new(m.M14, m.M24, m.M34, m.M44);
        (edges[0], edges[1], edges[2], edges[3], edges[4], edges[5]) = (w + x, w - x, w + y, w - y, w + z, w - z);
    }
}
