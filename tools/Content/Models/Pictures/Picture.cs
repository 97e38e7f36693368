using System.Numerics;
using SkiaSharp;

namespace ContentTool.Models.Pictures;

/// <summary>Pixels with depth, drawn larger than wanted and then averaged. Colours are premultiplied.</summary>
public sealed class Picture(int width, int height)
{
    /// <summary>Drawn pixels for one pixel of the result, along each side.</summary>
    public const int Samples = 3;

    private readonly Vector4[] colours = new Vector4[width * height * Samples * Samples];
    private readonly float[] depths = NewDepths(width * height * Samples * Samples);

    public int Width { get; } = width * Samples;

    public int Height { get; } = height * Samples;

    /// <summary>Lays a colour over a pixel. Depth grows away from the eye.</summary>
    public void Blend(int pixel, Vector3 colour, float alpha) =>
        colours[pixel] = new Vector4(colour, 1) * alpha + colours[pixel] * (1 - alpha);

    public bool IsFree(int pixel, float depth) => depth < depths[pixel];

    public void Put(int pixel, Vector3 colour, float depth)
    {
        colours[pixel] = new Vector4(Vector3.Clamp(colour, Vector3.Zero, Vector3.One), 1);
        depths[pixel] = depth;
    }

    /// <summary>The picture at its own size, 4 bytes a pixel: red, green, blue, alpha.</summary>
    public SKBitmap ToBitmap()
    {
        int wide = Width / Samples, high = Height / Samples;
        var bitmap = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var bytes = bitmap.GetPixelSpan();
        for (int y = 0; y < high; y++)
        {
            for (int x = 0; x < wide; x++)
            {
                var sum = Vector4.Zero;
                for (int i = 0; i < Samples * Samples; i++)
                    sum += colours[(y * Samples + i / Samples) * Width + x * Samples + i % Samples];
                sum /= Samples * Samples;
                var rgb = sum.W > 0 ? sum / sum.W : Vector4.Zero;
                int at = (y * wide + x) * 4;
                for (int channel = 0; channel < 4; channel++)
                    bytes[at + channel] = (byte)MathF.Round(Math.Clamp(channel == 3 ? sum.W : rgb[channel], 0, 1) * 255);
            }
        }

        return bitmap;
    }

    private static float[] NewDepths(int count)
    {
        float[] depths = new float[count];
        Array.Fill(depths, float.MaxValue);
        return depths;
    }
}
