using System.Numerics;
using MapKit;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Map;

/// <summary>Writes street names onto the roads near the eye, always readable from there. Each name is a small picture, made when it first comes into sight.</summary>
internal sealed unsafe class StreetNames(SKTypeface typeface) : IDisposable
{
    private const float FadeStart = 100;
    private const float FadeEnd = 135;

    /// <summary>An eye so low, in metres, looks along the ground and can't read what is written there.</summary>
    private const float LowEye = 6;
    private const float HighEye = 10;
    private const float LetterHeight = 40;
    private const int Border = 8;
    private const int PictureHeight = 56;

    /// <summary>Pictures that nobody has seen for so many frames are thrown away.</summary>
    private const int FramesKept = 1800;

    private readonly Shader shader = Raylib.LoadShaderFromMemory(null, MapShaders.Name);
    private readonly SKFont font = new(typeface, LetterHeight);
    private readonly Dictionary<string, Picture> pictures = [];
    private int frames;

    /// <summary>Draws in the map's space with the matrices given.</summary>
    public void Draw(in MapFrame frame, List<GpuTile> tiles, Vector3 eye, Vector3 right, Matrix4x4 view, Matrix4x4 projection)
    {
        frames++;
        var oldView = Rlgl.GetMatrixModelview();
        var oldProjection = Rlgl.GetMatrixProjection();
        Rlgl.SetMatrixModelView(Matrix4x4.Transpose(view));
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
        Raylib.BeginShaderMode(shader);
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "ink"), frame.Look.NameInk, ShaderUniformDataType.Vec3);
        Raylib.SetShaderValue(shader, Raylib.GetShaderLocation(shader, "halo"), frame.Look.NameHalo, ShaderUniformDataType.Vec3);
        float readable = Math.Clamp((eye.Y - LowEye) / (HighEye - LowEye), 0, 1);
        foreach (var tile in tiles)
        {
            var offset = tile.Offset(frame.Origin);
            var labels = tile.Tile.Labels;
            for (int i = 0; i < labels.Count; i++)
            {
                var label = labels[i];
                var middle = new Vector2(offset.X, offset.Z) + label.Middle;
                float range = Vector3.Distance(new(middle.X, 0, middle.Y), eye);
                if (range < FadeEnd && readable > 0)
                    Draw(label, middle, right, readable * Math.Clamp((FadeEnd - range) / (FadeEnd - FadeStart), 0, 1));
            }
        }

        Raylib.EndShaderMode();
        Rlgl.SetMatrixModelView(oldView);
        Rlgl.SetMatrixProjection(oldProjection);

        // Removing is allowed while going through a dictionary.
        foreach (var (name, picture) in pictures)
        {
            if (frames - picture.LastSeen <= FramesKept)
                continue;
            Raylib.UnloadTexture(picture.Texture);
            pictures.Remove(name);
        }
    }

    public void Dispose()
    {
        font.Dispose();
        Raylib.UnloadShader(shader);
        foreach (var picture in pictures.Values)
            Raylib.UnloadTexture(picture.Texture);
    }

    private void Draw(StreetLabel label, Vector2 middle, Vector3 right, float strength)
    {
        if (!pictures.TryGetValue(label.Text, out var picture))
            pictures[label.Text] = picture = new(Write(label.Text));
        picture.LastSeen = frames;
        var texture = picture.Texture;
        var along = label.Along.X * right.X + label.Along.Y * right.Z < 0 ? -label.Along : label.Along;
        var down = new Vector2(-along.Y, along.X);
        float scale = label.Length / texture.Width;
        var u = along * (texture.Width * scale / 2);
        var v = down * (texture.Height * scale / 2);
        Rlgl.SetTexture(texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        Rlgl.Color4ub(255, 255, 255, (byte)(strength * 255));
        Corner(0, 0, middle - u - v);
        Corner(0, 1, middle - u + v);
        Corner(1, 1, middle + u + v);
        Corner(1, 0, middle + u - v);
        Rlgl.End();
        Rlgl.SetTexture(0);

        static void Corner(float x, float y, Vector2 place)
        {
            Rlgl.TexCoord2f(x, y);
            Rlgl.Vertex3f(place.X, 0.05f, place.Y);
        }
    }

    private Texture2D Write(string text)
    {
        int width = (int)MathF.Ceiling(font.MeasureText(text)) + (2 * Border);
        using var bitmap = new SKBitmap(new SKImageInfo(width, PictureHeight, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using (var canvas = new SKCanvas(bitmap))
        {
            using var halo = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 7, StrokeJoin = SKStrokeJoin.Round, Color = SKColors.Black };
            using var ink = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.Clear(SKColors.Transparent);
            canvas.DrawText(text, Border, 42, SKTextAlign.Left, font, halo);
            canvas.DrawText(text, Border, 42, SKTextAlign.Left, font, ink);
        }

        var texture = Raylib.LoadTextureFromImage(new Image
        {
            Data = (void*)bitmap.GetPixels(),
            Width = width,
            Height = PictureHeight,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
        Raylib.GenTextureMipmaps(ref texture);
        Raylib.SetTextureFilter(texture, TextureFilter.Trilinear);
        Raylib.SetTextureFilter(texture, TextureFilter.Anisotropic8X);
        Raylib.SetTextureWrap(texture, TextureWrap.Clamp);
        return texture;
    }

    private sealed class Picture(Texture2D texture)
    {
        public Texture2D Texture => texture;

        public int LastSeen { get; set; }
    }
}
