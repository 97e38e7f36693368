using System.Runtime.CompilerServices;
using LibCore.Running;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// Surfaces, icons and pictures as images of just the pixels they take up on the screen: drawn once, then only copied.
/// Those that have not been needed for longest go first when there are too many.
/// </summary>
/// <param name="send">Gives what is drawn from instead of a new picture, which it may dispose of.</param>
internal sealed class PictureCache(Func<SKImage, SKImage> send) : IDisposable
{
    private const long MostBytes = 64 << 20;

    private readonly Dictionary<Key, Entry> entries = [];

    /// <summary>What workers draw, or have drawn and nobody has needed yet.</summary>
    private readonly Dictionary<Key, Early> early = [];
    private long bytes;
    private int round;

    /// <summary>Draws with y pointing down into an area that starts at (0, 0).</summary>
    public delegate void Draw(SKCanvas canvas, SKRect area, object look);

    /// <param name="look">What it shows; the same object gives the same picture.</param>
    /// <param name="margin">Room around it for shadows, in pixels.</param>
    /// <param name="scale">Pixels for each unit that <paramref name="draw"/> draws in.</param>
    /// <param name="version">Another one than last time: it looks different now.</param>
    /// <param name="isResized">It is drawn in other sizes, too, and stays as it is.</param>
    public SKImage Get(object look, int width, int height, int margin, float scale, Draw draw, int version = 0, bool isResized = false)
    {
        var key = new Key(look, width, height);
        if (Find(key, version) is { } known)
            return known;
        var image = early.Remove(key, out var begun) ? begun.Image.Value : Paint(key, margin, scale, draw);
        return Keep(key, image, version, isResized);
    }

    /// <summary>The same for what takes long to draw: there is none until a worker has drawn it, and then the interface has changed.</summary>
    public SKImage? GetLater(object look, int width, int height, int margin, float scale, Draw draw, int version, bool isResized = false)
    {
        var key = new Key(look, width, height);
        if (Find(key, version) is { } known)
            return known;
        if (Begin(key, margin, scale, draw) is not { IsValueCreated: true } drawn)
            return null;
        early.Remove(key);
        return Keep(key, drawn.Value, version, isResized);
    }

    /// <summary>A worker draws what will probably be needed soon.</summary>
    public void Prepare(object look, int width, int height, int margin, float scale, Draw draw, int version)
    {
        var key = new Key(look, width, height);
        if (Find(key, version) == null)
            Begin(key, margin, scale, draw);
    }

    /// <summary>Ends one painting of everything; what it used stays.</summary>
    public void EndRound()
    {
        if (bytes > MostBytes)
        {
            foreach (var (key, entry) in entries.Where(x => x.Value.LastRound < round).OrderBy(x => x.Value.LastRound).ToArray())
            {
                Forget(key, entry);
                if (bytes <= MostBytes / 2)
                    break;
            }
        }

        // Whoever wanted those has gone.
        foreach (var (key, begun) in early)
        {
            if (begun.LastRound == round || !begun.Image.IsValueCreated)
                continue;
            begun.Image.Value.Dispose();
            early.Remove(key);
        }

        round++;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Image.Dispose();
        entries.Clear();
        early.Clear();
        bytes = 0;
    }

    private static SKImage Paint(Key key, int margin, float scale, Draw draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(key.Width + 2 * margin, key.Height + 2 * margin, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(scale);
        draw(surface.Canvas, new SKRect(0, 0, key.Width / scale, key.Height / scale), key.Look);
        return surface.Snapshot();
    }

    /// <summary>Whoever asks for the value first draws it, and others wait for him.</summary>
    private Lazy<SKImage> Begin(Key key, int margin, float scale, Draw draw)
    {
        if (!early.TryGetValue(key, out var begun))
        {
            begun = new Early(new Lazy<SKImage>(() => Paint(key, margin, scale, draw)));
            early.Add(key, begun);
            _ = PaintAsideAsync(begun.Image);
        }

        begun.LastRound = round;
        return begun.Image;
    }

    private static async Task PaintAsideAsync(Lazy<SKImage> image)
    {
        try
        {
            await MainThread.Current.RunAside(() => image.Value);
            Interface.MarkChanged();
        }
        catch (Exception ex) when (ex is IOException or InvalidDataException)
        {
            Engine.Log.LogError(ex);
        }
    }

    private SKImage? Find(Key key, int version)
    {
        if (!entries.TryGetValue(key, out var entry))
            return null;
        if (entry.Version != version)
        {
            Forget(key, entry);
            return null;
        }

        entry.LastRound = round;
        return entry.Image;
    }

    private SKImage Keep(Key key, SKImage image, int version, bool isResized)
    {
        long size = image.Info.BytesSize64;
        var entry = new Entry(isResized ? image : send(image), size, version) { LastRound = round };
        entries[key] = entry;
        bytes += size;
        return entry.Image;
    }

    private void Forget(Key key, Entry entry)
    {
        entries.Remove(key);
        entry.Image.Dispose();
        bytes -= entry.Bytes;
    }

    /// <summary>The same look is the same object: comparing all that a surface consists of would take longer than drawing it.</summary>
    private readonly record struct Key(object Look, int Width, int Height)
    {
        public bool Equals(Key other) => ReferenceEquals(Look, other.Look) && Width == other.Width && Height == other.Height;

        public override int GetHashCode() => HashCode.Combine(RuntimeHelpers.GetHashCode(Look), Width, Height);
    }

    private sealed class Early(Lazy<SKImage> image)
    {
        public Lazy<SKImage> Image { get; } = image;

        public int LastRound { get; set; }
    }

    private sealed class Entry(SKImage image, long bytes, int version)
    {
        public SKImage Image { get; } = image;

        public long Bytes { get; } = bytes;

        public int Version { get; } = version;

        public int LastRound { get; set; }
    }
}
