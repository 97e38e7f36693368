using Raylib_cs;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// A picture on the graphics card, with smaller copies for the distance. (0, 0) is its lower left corner. Colours are multiplied by their alpha,
/// so that clear pixels don't darken their neighbours.
/// </summary>
internal sealed class GpuTexture : IDisposable
{
    public unsafe GpuTexture(Texture texture)
    {
        int steps = 1;
        byte[] pixels = Flip(texture.Pixels, texture.Width);
        Multiply(pixels);
        fixed (byte* first = pixels)
            Id = Rlgl.LoadTexture(first, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, 1);
        Rlgl.GenTextureMipmaps(Id, texture.Width, texture.Height, PixelFormat.UncompressedR8G8B8A8, &steps);
        const int MinFilter = 0x2801, MagFilter = 0x2800, WrapAcross = 0x2802, WrapUp = 0x2803, Clamp = 0x812F, Repeat = 0x2901, Smooth = 0x2703;
        Rlgl.TextureParameters(Id, MinFilter, Smooth);
        Rlgl.TextureParameters(Id, MagFilter, Gl.Linear);
        Rlgl.TextureParameters(Id, WrapAcross, texture.Repeats ? Repeat : Clamp);
        Rlgl.TextureParameters(Id, WrapUp, texture.Repeats ? Repeat : Clamp);
    }

    public uint Id { get; }

    /// <summary>Turns the order of the rows round.</summary>
    public static byte[] Flip(byte[] pixels, int width)
    {
        int row = width * 4;
        byte[] flipped = new byte[pixels.Length];
        for (int start = 0; start < pixels.Length; start += row)
            pixels.AsSpan(start, row).CopyTo(flipped.AsSpan(pixels.Length - start - row));
        return flipped;
    }

    private static void Multiply(Span<byte> pixels)
    {
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int alpha = pixels[i + 3];
            if (alpha == byte.MaxValue)
                continue;
            for (int k = i; k < i + 3; k++)
                pixels[k] = (byte)((pixels[k] * alpha + 127) / byte.MaxValue);
        }
    }

    public void Dispose() => Rlgl.UnloadTexture(Id);
}
