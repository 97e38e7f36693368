using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A picture as plain pixels; whoever draws it uploads it when it meets it, and again when <see cref="Version"/> changed.
/// </summary>
public class Texture : IAsset
{
    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        Name = name;
        Width = width;
        Height = height;
        Pixels = pixels ?? [];
        if (pixels != null && pixels.Length != width * height * 4)
            throw new ArgumentException($"texture {name}: {pixels.Length} bytes for {width} x {height} pixels");
    }

    public string Name { get; set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Rows from the top down, four bytes a pixel: red, green, blue, alpha, not premultiplied. Empty for what a camera draws into.</summary>
    public byte[] Pixels { get; private set; }

    /// <summary>The picture goes on beyond its edges; else its edge does.</summary>
    public bool Repeats { get; set; }

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>Decodes a picture file; may run on any thread.</summary>
    public static Texture FromImage(string name, ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"{name} is no picture that can be read");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = SKBitmap.Decode(codec, info) ?? throw new InvalidDataException($"{name}: the picture is damaged");
        return new Texture(name, info.Width, info.Height, bitmap.GetPixelSpan().ToArray());
    }

    /// <summary>As a picture file, without anything shining through; may run on any thread.</summary>
    public byte[] ToPng()
    {
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), Pixels);
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    /// <summary>Replaces the whole picture.</summary>
    public void SetPixels(int width, int height, byte[] pixels)
    {
        if (pixels.Length != width * height * 4)
            throw new ArgumentException($"texture {Name}: {pixels.Length} bytes for {width} x {height} pixels");
        (Width, Height, Pixels) = (width, height, pixels);
        Version++;
    }
}
