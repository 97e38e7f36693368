using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A picture as plain pixels; whoever draws it uploads it when it meets it, and again when <see cref="Version"/> changed.
/// </summary>
public class Texture : IAsset
{
    /// <summary>The picture file that the pixels can be decoded from again.</summary>
    private byte[]? file;

    /// <summary>Of a picture file only until somebody has used them; who shows them has a copy of his own.</summary>
    private byte[]? pixels;

    private WeakReference<byte[]>? usedPixels;

    public Texture(string name, int width, int height, byte[]? pixels = null)
    {
        Name = name;
        Width = width;
        Height = height;
        this.pixels = pixels ?? [];
        if (pixels != null && pixels.Length != width * height * 4)
            throw new ArgumentException($"texture {name}: {pixels.Length} bytes for {width} x {height} pixels");
    }

    public string Name { get; set; }

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>
    /// Rows from the top down, four bytes a pixel: red, green, blue, alpha, not premultiplied. Empty for what a camera draws into. Those of a
    /// picture file are to be copied, not kept: then their memory is free again.
    /// </summary>
    public byte[] Pixels
    {
        get
        {
            if (file == null)
                return pixels!;
            if (pixels == null && usedPixels!.TryGetTarget(out byte[]? used))
                return used;
            byte[] now = pixels ?? Decode(Name, file).Pixels;
            (pixels, usedPixels) = (null, new(now));
            return now;
        }
    }

    /// <summary>False for what a camera draws into.</summary>
    public bool HasPixels => file != null || pixels!.Length > 0;

    /// <summary>The picture goes on beyond its edges; else its edge does.</summary>
    public bool Repeats { get; set; }

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>Decodes a picture file; may run on any thread.</summary>
    public static Texture FromImage(string name, byte[] file)
    {
        var (width, height, pixels) = Decode(name, file);
        return new Texture(name, width, height, pixels) { file = file };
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
        (Width, Height, this.pixels, file) = (width, height, pixels, null);
        Version++;
    }

    private static (int Width, int Height, byte[] Pixels) Decode(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"{name} is no picture that can be read");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = SKBitmap.Decode(codec, info) ?? throw new InvalidDataException($"{name}: the picture is damaged");
        return (info.Width, info.Height, bitmap.GetPixelSpan().ToArray());
    }
}
