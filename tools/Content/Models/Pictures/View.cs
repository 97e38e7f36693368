using System.Numerics;

namespace ContentTool.Models.Pictures;

/// <summary>
/// A camera in front of a model, looking slightly down. Pictures are drawn in the definition's right-handed space, as the screen shows it:
/// x right, y up, z towards the eye.
/// </summary>
public sealed class View
{
    private const float FieldOfView = 24;

    private readonly Vector3 right = Vector3.UnitX;
    private readonly Vector3 up;
    private readonly Vector3 towards;
    private readonly float zoom;
    private readonly Vector2 size;

    public View(Vector3 middle, float height, float pitch, int width, int pixelHeight)
    {
        var (sin, cos) = MathF.SinCos(pitch * MathF.PI / 180);
        towards = new Vector3(0, sin, cos);
        up = new Vector3(0, cos, -sin);
        float half = MathF.Tan(FieldOfView / 2 * MathF.PI / 180);
        Eye = middle + towards * (height / 2 / half);
        size = new Vector2(width, pixelHeight);
        zoom = pixelHeight / 2f / half;
    }

    public Vector3 Eye { get; }

    /// <summary>Half the picture's height in pixels.</summary>
    public float HalfHeight => size.Y / 2;

    /// <summary>The smallest view of these points, with <paramref name="margin"/> (1: none) around them.</summary>
    public static View Around(IReadOnlyList<Vector3> points, float pitch, int width, int pixelHeight, float margin)
    {
        Vector3 low = points.Aggregate(Vector3.Min), high = points.Aggregate(Vector3.Max), middle = (low + high) / 2;
        float height = Vector3.Distance(low, high);
        for (int round = 0; round < 4; round++)
        {
            var view = new View(middle, height, pitch, width, pixelHeight);
            Vector2 least = new(float.MaxValue), most = new(float.MinValue);
            foreach (var p in points)
            {
                var pixel = view.Project(p);
                least = Vector2.Min(least, new Vector2(pixel.X, pixel.Y));
                most = Vector2.Max(most, new Vector2(pixel.X, pixel.Y));
            }

            var off = ((least + most) / 2 - view.size / 2) * (height / pixelHeight);
            middle += view.right * off.X - view.up * off.Y;
            var filled = (most - least) / view.size;
            height *= MathF.Max(filled.X, filled.Y) * margin;
        }

        return new View(middle, height, pitch, width, pixelHeight);
    }

    /// <summary>Pixel from the top left corner, and the distance from the eye along the view.</summary>
    public Vector3 Project(Vector3 p)
    {
        var way = p - Eye;
        float depth = -Vector3.Dot(way, towards);
        return new Vector3(size.X / 2 + Vector3.Dot(way, right) / depth * zoom, size.Y / 2 - Vector3.Dot(way, up) / depth * zoom, depth);
    }

    /// <summary>Where the line of sight through a pixel meets the ground; nothing above the horizon.</summary>
    public Vector3? Ground(int x, int y)
    {
        var direction = right * (x + 0.5f - size.X / 2) - up * (y + 0.5f - size.Y / 2) - towards * zoom;
        return direction.Y >= 0 ? null : Eye - direction * (Eye.Y / direction.Y);
    }
}
