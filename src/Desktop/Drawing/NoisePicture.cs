using SceneEngine;

namespace Desktop.Drawing;

/// <summary>Soft spots without a seam; red and green are independent.</summary>
internal static class NoisePicture
{
    private const int Size = 256;

    public static Texture Make()
    {
        byte[] pixels = new byte[Size * Size * 4];
        for (int y = 0; y < Size; y++)
        {
            for (int x = 0; x < Size; x++)
            {
                int i = (y * Size + x) * 4;
                (pixels[i], pixels[i + 1], pixels[i + 3]) = (Spots(x, y, 1), Spots(x, y, 2), byte.MaxValue);
            }
        }

        return new Texture("noise", Size, Size, pixels) { Repeats = true };
    }

    /// <summary>Four sizes of spots over each other.</summary>
    private static byte Spots(int x, int y, int kind)
    {
        float sum = 0, weight = 0.5f;
        for (int cells = 8; cells <= 64; cells *= 2, weight /= 2)
            sum += weight * Smooth(x * cells / (float)Size, y * cells / (float)Size, cells, kind);
        return (byte)(sum / 0.9375f * byte.MaxValue);
    }

    private static float Smooth(float x, float y, int cells, int kind)
    {
        int left = (int)x, low = (int)y;
        float across = Soft(x - left), up = Soft(y - low);
        float At(int i, int k) => Luck((i % cells * 73 + k % cells) * 97 + cells * 13 + kind * 7919);
        return float.Lerp(float.Lerp(At(left, low), At(left + 1, low), across), float.Lerp(At(left, low + 1), At(left + 1, low + 1), across), up);
    }

    private static float Soft(float t) => t * t * (3 - 2 * t);

    private static float Luck(int number)
    {
        uint bits = (uint)number * 2654435761u;
        bits = (bits ^ bits >> 15) * 2246822519u;
        return (bits ^ bits >> 13) % 65536 / 65535f;
    }
}
