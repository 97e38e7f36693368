using LibCore.Running;
using Raylib_cs;
using Image = Raylib_cs.Image;
using SceneEngine;
using SkiaSharp;

namespace Desktop.Window;

/// <summary>The game's picture in the window's frame and in the list of running programs: an owl in the night.</summary>
internal static class WindowIcon
{
    private const string Portrait = "Icons/Creatures/Owlumen";

    private static readonly int[] Sizes = [256, 128, 64, 48, 32, 16];

    /// <summary>Draws it beside the game, which begins without.</summary>
    public static async Task ShowAsync(Resources resources)
    {
        if (await resources.LoadAsync<Texture>(Portrait) is { } portrait)
            Show(await MainThread.Current.RunAside(() => Draw(portrait)));
    }

    private static SKBitmap[] Draw(Texture portrait)
    {
        using var picture = SKImage.FromPixelCopy(new SKImageInfo(portrait.Width, portrait.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), portrait.Pixels);
        return [.. Sizes.Select(x => Draw(picture, x))];
    }

    private static unsafe void Show(SKBitmap[] bitmaps)
    {
        var images = bitmaps.Select(x => new Image
        {
            Data = (void*)x.GetPixels(),
            Width = x.Width,
            Height = x.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        }).ToArray();
        fixed (Image* first = images)
            Raylib.SetWindowIcons(first, images.Length);
        foreach (var bitmap in bitmaps)
            bitmap.Dispose();
    }

    private static SKBitmap Draw(SKImage portrait, int size)
    {
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(size);
        using var sky = SKShader.CreateRadialGradient(new SKPoint(0.5f, 0.35f), 0.75f, [new(0xffffe08a), new(0xffb06cf0), new(0xff3c1f86)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = sky };
        using var shape = new SKRoundRect(new SKRect(0, 0, 1, 1), 0.22f);
        canvas.DrawRoundRect(shape, paint);
        canvas.ClipRoundRect(shape, antialias: true);
        canvas.DrawImage(portrait, new SKRect(-0.2f, 0, 1.2f, 1.4f), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bitmap;
    }
}
