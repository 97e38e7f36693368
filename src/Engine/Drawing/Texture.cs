using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A picture as plain pixels; whoever draws it uploads it when it meets it, and again when <see cref="Version"/> changed.
/// </summary>
public class Texture : IAsset
{
    /// <summary>Gives the picture file that the pixels are decoded from whenever somebody needs them.</summary>
    private Func<byte[]>? file;

    private byte[] pixels;

    /// <summary>Those of a picture file, as long as somebody uses them; who shows them has a copy of his own.</summary>
    private readonly WeakReference<byte[]> used = new([]);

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
                return pixels;
            if (used.TryGetTarget(out byte[]? known) && known.Length > 0)
                return known;
            using var bitmap = Decode(SKAlphaType.Unpremul);
            byte[] now = bitmap.GetPixelSpan().ToArray();
            used.SetTarget(now);
            return now;
        }
    }

    /// <summary>False for what a camera draws into.</summary>
    public bool HasPixels => file != null || pixels.Length > 0;

    /// <summary>Whoever wants to show it has to decode a file first.</summary>
    internal bool IsFile => file != null;

    /// <summary>The picture goes on beyond its edges; else its edge does.</summary>
    public bool Repeats { get; set; }

    /// <summary>Grows with every change of the pixels.</summary>
    public int Version { get; private set; }

    /// <summary>Reads how large the picture of a file is, and the rest when it is needed; may run on any thread.</summary>
    /// <param name="file">Reads the file, now and whenever the picture is needed.</param>
    public static Texture FromImage(string name, Func<byte[]> file)
    {
        using var data = SKData.CreateCopy(file());
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException($"{name} is no picture that can be read");
        return new Texture(name, codec.Info.Width, codec.Info.Height) { file = file };
    }

    /// <summary>To be drawn from; may run on any thread.</summary>
    internal SKImage ToImage()
    {
        if (file == null)
            return SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), pixels);
        using var bitmap = Decode(SKAlphaType.Premul);
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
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

    /// <summary>Makes the picture itself larger or smaller.</summary>
    public void Resize(int width, int height)
    {
        using var picture = ToImage();
        using var resized = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        using var into = resized.PeekPixels();
        if (!picture.ScalePixels(into, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)))
            throw new InvalidOperationException($"{Name} can't have {width} x {height} pixels");
        SetPixels(width, height, resized.GetPixelSpan().ToArray());
    }

    private SKBitmap Decode(SKAlphaType alpha)
    {
        using var data = SKData.CreateCopy(file!());
        return SKBitmap.Decode(data, new SKImageInfo(Width, Height, SKColorType.Rgba8888, alpha)) ?? throw new InvalidDataException($"{Name}: the picture is damaged");
    }
}
