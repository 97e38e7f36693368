using System.Numerics;

namespace SceneEngine;

/// <summary>
/// Looks along its node's forward direction. Points on the screen are pixels from the lower left corner with y up.
/// </summary>
public sealed class Camera : Component
{
    private int depth;

    /// <summary>It is about to be drawn, or has been.</summary>
    public event Action<Camera>? BeforeDraw;

    public event Action<Camera>? AfterDraw;

    /// <summary>Cameras of higher depth draw later, over the others.</summary>
    public int Depth
    {
        get => depth;
        set
        {
            depth = value;
            if (TakesPart)
                Engine.Stage.SortCameras();
        }
    }

    /// <summary>The layers it sees, see <see cref="Layers.Mask"/>.</summary>
    public int Mask { get; set; } = Layers.Everything & ~Layers.Mask(Layers.UI);

    public CameraClear Clear { get; set; }

    public Color Background { get; set; } = Color.Black;

    /// <summary>Upright angle in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public bool IsOrthographic { get; set; }

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Its direction stays, so nothing beyond its edges comes into sight.</summary>
    public bool IsFixed { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>The picture it draws into instead of the screen.</summary>
    public RenderTarget? Target { get; set; }

    /// <summary>Full-screen passes over the finished picture, in order.</summary>
    public List<Material> Effects { get; } = [];

    public Vector2 PixelSize => Target == null ? Engine.Screen.Size : new Vector2(Target.Width, Target.Height);

    public float Aspect => PixelSize.X / PixelSize.Y;

    /// <summary>From the world to the camera's own space, z forward.</summary>
    public Matrix4x4 View => Matrix4x4.Invert(
        Matrix4x4.CreateFromQuaternion(Node.Rotation) * Matrix4x4.CreateTranslation(Node.Position), out var view) ? view : Matrix4x4.Identity;

    /// <summary>From the camera's space to -1..1 across the picture and 0..1 from near to far.</summary>
    public Matrix4x4 Projection => IsOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(OrthographicSize * 2 * Aspect, OrthographicSize * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * Rotation.ToRadians, Aspect, Near, Far);

    /// <summary>0..1 from the lower left corner; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = Vector3.Transform(world, View);
        var clip = Vector4.Transform(seen, Projection);
        float w = clip.W == 0 ? 1e-6f : clip.W;
        return new Vector3((clip.X / w + 1) / 2, (clip.Y / w + 1) / 2, seen.Z);
    }

    /// <summary>Pixels; z is the distance in front of the camera, negative behind it.</summary>
    public Vector3 WorldToScreen(Vector3 world) => WorldToViewport(world) * new Vector3(PixelSize, 1);

    public Ray ScreenToRay(Vector2 pixels)
    {
        var place = pixels / PixelSize * 2 - Vector2.One;
        float halfHeight = IsOrthographic ? OrthographicSize : MathF.Tan(FieldOfView * Rotation.ToRadians / 2);
        var across = new Vector3(place.X * halfHeight * Aspect, place.Y * halfHeight, 0);
        var (position, rotation) = (Node.Position, Node.Rotation);
        return IsOrthographic
            ? new Ray(position + Vector3.Transform(across, rotation), Vector3.Transform(Vector3.UnitZ, rotation))
            : new Ray(position, Vector3.Normalize(Vector3.Transform(across + Vector3.UnitZ, rotation)));
    }

    /// <summary>The point of the world seen at some pixels, as far in front of the camera as z says.</summary>
    public Vector3 ScreenToWorld(Vector3 pixels)
    {
        var ray = ScreenToRay(new Vector2(pixels.X, pixels.Y));
        return ray.At(IsOrthographic ? pixels.Z : pixels.Z / Vector3.Dot(ray.Direction, Node.Forward));
    }

    /// <summary>The point of a rectangle's own space that is seen at some pixels; false when they miss its plane.</summary>
    public bool ScreenToLocal(Node node, Vector2 pixels, out Vector2 local)
    {
        bool meets = ScreenToRay(pixels).Meets(node.Position, node.Forward, out var world);
        var point = meets ? node.ToLocalPoint(world) : default;
        local = new Vector2(point.X, point.Y);
        return meets;
    }

    /// <summary>For whoever draws, around each picture.</summary>
    public void NotifyBeforeDraw() => BeforeDraw?.Invoke(this);

    public void NotifyAfterDraw() => AfterDraw?.Invoke(this);

    internal override void Join() => Engine.Stage.Add(this);

    internal override void Leave() => Engine.Stage.Remove(this);
}
