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

    /// <summary>What workers draw, and have drawn since the last painting.</summary>
    private readonly Dictionary<Key, SKImage?> early = [];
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
        return Find(key, version) ?? Keep(key, Paint(look, width, height, margin, scale, draw), version, isResized);
    }

    /// <summary>The same for what takes long to draw: there is none until a worker has drawn it, and then the interface has changed.</summary>
    public SKImage? GetLater(object look, int width, int height, float scale, Draw draw, int version, bool isResized = false)
    {
        var key = new Key(look, width, height);
        if (Find(key, version) is { } known)
            return known;
        if (early.TryAdd(key, null))
            _ = PaintAsideAsync(key, scale, draw);
        if (early[key] is not { } drawn)
            return null;
        early.Remove(key);
        return Keep(key, drawn, version, isResized);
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
        foreach (var (key, image) in early)
        {
            if (image == null)
                continue;
            image.Dispose();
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

    private static SKImage Paint(object look, int width, int height, int margin, float scale, Draw draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width + 2 * margin, height + 2 * margin, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(margin, margin);
        surface.Canvas.Scale(scale);
        draw(surface.Canvas, new SKRect(0, 0, width / scale, height / scale), look);
        return surface.Snapshot();
    }

    private async Task PaintAsideAsync(Key key, float scale, Draw draw)
    {
        try
        {
            var image = await MainThread.Current.RunAside(() => Paint(key.Look, key.Width, key.Height, 0, scale, draw));
            if (!early.ContainsKey(key))
                return;
            early[key] = image;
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

    private sealed class Entry(SKImage image, long bytes, int version)
    {
        public SKImage Image { get; } = image;

        public long Bytes { get; } = bytes;

        public int Version { get; } = version;

        public int LastRound { get; set; }
    }
}
