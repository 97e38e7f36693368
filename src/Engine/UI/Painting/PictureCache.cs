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

    private readonly Dictionary<(object Look, int Width, int Height), Entry> entries = [];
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
        var key = (look, width, height);
        if (!entries.TryGetValue(key, out var entry) || entry.Version != version)
        {
            if (entry != null)
                Forget(key, entry);
            var info = new SKImageInfo(width + 2 * margin, height + 2 * margin, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info);
            surface.Canvas.Translate(margin, margin);
            surface.Canvas.Scale(scale);
            draw(surface.Canvas, new SKRect(0, 0, width / scale, height / scale), look);
            entries[key] = entry = new Entry(isResized ? surface.Snapshot() : send(surface.Snapshot()), info.BytesSize64, version);
            bytes += entry.Bytes;
        }

        entry.LastRound = round;
        return entry.Image;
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

        round++;
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values)
            entry.Image.Dispose();
        entries.Clear();
        bytes = 0;
    }

    private void Forget((object Look, int Width, int Height) key, Entry entry)
    {
        entries.Remove(key);
        entry.Image.Dispose();
        bytes -= entry.Bytes;
    }

    private sealed class Entry(SKImage image, long bytes, int version)
    {
        public SKImage Image { get; } = image;

        public long Bytes { get; } = bytes;

        public int Version { get; } = version;

        public int LastRound { get; set; }
    }
}
