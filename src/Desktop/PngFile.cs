using LibCore.Files;
using SceneEngine;
using SkiaSharp;

namespace Desktop;

/// <summary>Saves pictures of the game.</summary>
public static class PngFile
{
    /// <summary>Whatever shone through is saved as it was on the screen, on nothing.</summary>
    public static void Write(string path, Texture picture) => SafeFile.Write(path, picture.ToPng());

    /// <summary>The interface of a game without a window, before the plain colour of its air.</summary>
    public static void Write(string path, Engine game)
    {
        using var surface = SKSurface.Create(new SKImageInfo(game.Screen.Width, game.Screen.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var air = game.Stage.FogColor;
        surface.Canvas.Clear(new SKColorF(air.R, air.G, air.B));
        game.Interface.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(path, file.AsSpan());
    }
}
