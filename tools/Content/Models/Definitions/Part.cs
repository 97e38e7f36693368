using System.Numerics;
using ContentTool.Models.Shapes;

namespace ContentTool.Models.Definitions;

/// <summary>
/// One material of a model: shapes blended into one smooth surface. Parts are never blended with each other, which gives crisp
/// borders between skin and horn, hair and face.
/// </summary>
public sealed class Part
{
    /// <summary>Far outside; also what an empty part answers.</summary>
    public const float Far = 1000;

    private (Vector3 Middle, Vector3 Half)? bounds;

    public required string Name { get; init; }

    /// <summary>Base, light, dark, end of the gradient.</summary>
    public required Vector3[] Colours { get; init; }

    public float Blend { get; init; }

    /// <summary>Edge length of the mesh's grid.</summary>
    public float Cell { get; init; }

    public float Gloss { get; init; }

    public bool Glows { get; init; }

    /// <summary>Height and frequency of bumps, for rock and moss.</summary>
    public float Roughness { get; init; }

    public float RoughFrequency { get; init; }

    /// <summary>The part is cut flat at this height.</summary>
    public float? Floor { get; init; }

    /// <summary>Parts of different stages are never seen together and cast no shade on each other; 0 is always there.</summary>
    public int Stage { get; init; }

    public List<Shape> Shapes { get; } = [];

    public List<Paint> Paints { get; } = [];

    /// <summary>A distance that the surface is not nearer than; quick to tell.</summary>
    public float LeastDistance(Vector3 p)
    {
        bounds ??= FindBounds();
        var outside = Vector3.Max(Vector3.Abs(p - bounds.Value.Middle) - bounds.Value.Half, Vector3.Zero);
        return outside.Length();
    }

    /// <summary>Signed distance to the surface, negative inside.</summary>
    public float Distance(Vector3 p)
    {
        float d = Far;
        foreach (var shape in Shapes)
        {
            float blend = shape.Blend ?? Blend;
            if (!shape.Cuts && Vector3.Distance(p, shape.Centre) - shape.Reach > d + blend)
                continue;
            float own = shape.Distance(p);
            d = shape.Cuts ? -SmoothMin(-d, own, blend) : SmoothMin(d, own, blend);
        }

        if (Floor is { } floor)
            d = -SmoothMin(-d, p.Y - floor, 0.03f);
        if (Roughness > 0 && MathF.Abs(d) < Roughness * 4)
            d += Roughness * MathF.Sin(p.X * RoughFrequency + 1.3f) * MathF.Sin(p.Y * RoughFrequency + 0.7f) * MathF.Sin(p.Z * RoughFrequency + 2.1f);
        return d;
    }

    /// <summary>Direction out of the surface, from four distances around <paramref name="p"/>.</summary>
    public Vector3 Normal(Vector3 p, float step)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = Vector3.One;
        var n = a * Distance(p + a * step) + b * Distance(p + b * step) + c * Distance(p + c * step) + d * Distance(p + d * step);
        float length = n.Length();
        return length > 1e-9f ? n / length : Vector3.UnitY;
    }

    private (Vector3 Middle, Vector3 Half) FindBounds()
    {
        Vector3 low = new(Far), high = new(-Far);
        foreach (var shape in Shapes.Where(x => !x.Cuts))
        {
            low = Vector3.Min(low, shape.Centre - new Vector3(shape.Reach));
            high = Vector3.Max(high, shape.Centre + new Vector3(shape.Reach));
        }

        return ((low + high) / 2, (high - low) / 2 + new Vector3(Blend / 6 + Roughness));
    }

    private static float SmoothMin(float a, float b, float blend)
    {
        if (blend <= 0)
            return MathF.Min(a, b);
        float h = MathF.Max(blend - MathF.Abs(a - b), 0) / blend;
        return MathF.Min(a, b) - h * h * h * blend / 6;
    }
}
