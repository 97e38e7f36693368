using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>What a graphic paints when it is neither a surface nor a picture: triangles between coloured points. y points up.</summary>
public sealed class FlatMesh
{
    private readonly List<SKPoint> places = [];
    private readonly List<SKPoint> pictures = [];
    private readonly List<SKColor> colors = [];
    private readonly List<ushort> triangles = [];

    internal int Version { get; private set; }

    public void Clear()
    {
        places.Clear();
        pictures.Clear();
        colors.Clear();
        triangles.Clear();
        Version++;
    }

    /// <param name="place">In the graphic's own space.</param>
    /// <param name="picture">The place in the texture, 0 to 1 from its lower left corner.</param>
    /// <param name="color">Tints the texture.</param>
    /// <returns>The vertex's number.</returns>
    public int AddVertex(Vector2 place, Vector2 picture, Color color)
    {
        places.Add(new SKPoint(place.X, -place.Y));
        pictures.Add(new SKPoint(picture.X, 1 - picture.Y));
        colors.Add(color.ToSkia());
        return places.Count - 1;
    }

    public void AddTriangle(int a, int b, int c) => triangles.AddRange((ushort)a, (ushort)b, (ushort)c);

    internal void Draw(SKCanvas canvas, SKImage? texture)
    {
        if (triangles.Count == 0)
            return;
        using var shader = texture?.ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat, new SKSamplingOptions(SKFilterMode.Linear));
        using var paint = new SKPaint { Color = SKColors.White, Shader = shader };
        SKPoint[] pixels = texture == null ? [] : [.. pictures.Select(x => new SKPoint(x.X * texture.Width, x.Y * texture.Height))];
        using var vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. places], texture == null ? null : pixels, [.. colors], [.. triangles]);
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }
}
