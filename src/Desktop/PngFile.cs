using LibCore.Files;
using SceneEngine;
using SkiaSharp;

namespace Desktop;

/// <summary>Saves pictures of the game.</summary>
public static class PngFile
{
    /// <summary>Whatever shone through is saved as it was on the screen, on nothing.</summary>
    public static void Write(string path, Texture picture)
    {
        var info = new SKImageInfo(picture.Width, picture.Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        using var image = SKImage.FromPixelCopy(info, picture.Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(path, file.AsSpan());
    }
}
