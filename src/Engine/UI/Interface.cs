using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// The interface of one game: its canvases, its theme, and who has the pointer and the keyboard. Layout happens at the end of each frame
/// in which something changed; whoever draws calls <see cref="Paint"/> when <see cref="Version"/> has grown.
/// </summary>
public sealed class Interface : IDisposable
{
    [ThreadStatic] private static int changes;

    private readonly Engine engine;
    private readonly PictureCache pictures;
    private readonly List<Canvas> canvases = [];
    private Theme? theme;
    private Brush? brush;
    private bool hidesWorld;

    internal Interface(Engine engine)
    {
        this.engine = engine;
        Pointer = new PointerInput(this);
        pictures = new PictureCache(x => SendPicture(x));
    }

    /// <summary>Grows whenever the interface looks different from before.</summary>
    public int Version => changes;

    public PointerInput Pointer { get; }

    public Theme Theme
    {
        get => theme ??= engine.Resources.Has<Theme>(Theme.ResourceName) && engine.Resources.Load<Theme>(Theme.ResourceName) is { } found ? found : new Theme();
        set
        {
            (theme, brush) = (value, null);
            ForgetPictures();
            RefreshTexts();
        }
    }

    /// <summary>Gives the text of a key, for texts written as <c>@key|argument</c>; null when there is none.</summary>
    public Func<string, string?> FindText { get; set; } = _ => null;

    /// <summary>The current picture of a camera's target; whoever draws sets it.</summary>
    public Func<RenderTarget, SKImage?> PictureOf { get; set; } = _ => null;

    /// <summary>Brings a painted picture to where it is drawn from, and gives that one instead; whoever draws sets it.</summary>
    public Func<SKImage, SKImage> SendPicture { get; set; } = static x => x;

    /// <summary>What is painted is complete. Whoever paints again and again needn't wait: a picture that takes long comes as soon as it is ready.</summary>
    public bool WaitsForPictures { get; set; } = true;

    /// <summary>As painted last, it leaves nothing of the 3D world to be seen.</summary>
    public bool HidesWorld => hidesWorld && canvases.Count > 0;

    /// <summary>From back to front.</summary>
    public IReadOnlyList<Canvas> Canvases => canvases;

    /// <summary>The element that gets the keys.</summary>
    public SceneObject? Focused { get; private set; }

    /// <summary>Counts the changes of language and theme.</summary>
    internal int TextVersion { get; private set; }

    /// <summary>All texts with keys are looked up anew: the language has changed.</summary>
    public void RefreshTexts()
    {
        TextVersion++;
        RectNode.MarkChanged();
    }

    /// <summary>The frontmost element that stops a pointer there; pixels from the lower left corner.</summary>
    /// <param name="counts">Looks past those for which it is false.</param>
    public SceneObject? FindHit(Vector2 pixel, Predicate<SceneObject>? counts = null)
    {
        for (int i = canvases.Count - 1; i >= 0; i--)
        {
            if (canvases[i].FindHit(pixel, counts) is { } hit)
                return hit;
        }

        return null;
    }

    /// <summary>Gives the keyboard to the nearest element from an object upwards that wants it, or to none.</summary>
    public void Focus(SceneObject? from)
    {
        SceneObject? taker = null;
        for (var node = from?.Node; node != null && taker == null; node = node.Parent)
            taker = node.Owner.GetComponent<TextField>() is { IsActive: true } ? node.Owner : null;
        if (taker == Focused)
            return;
        var last = Focused;
        Focused = taker;
        last.OrNone()?.GetComponent<TextField>()?.EndEdit();
        taker?.GetComponent<TextField>()?.BeginEdit();
        MarkChanged();
    }

    /// <summary>Brings all sizes and places in order, where anything has changed since the last time.</summary>
    public void Layout()
    {
        foreach (var canvas in canvases)
            canvas.Layout(engine.Screen);
    }

    /// <summary>Paints everything over what is there; one unit of <paramref name="target"/> is a pixel of the screen.</summary>
    public void Paint(SKCanvas target)
    {
        brush ??= new Brush(pictures, Theme, x => PictureOf(x));
        brush.Begin(target, WaitsForPictures);
        foreach (var canvas in canvases)
            canvas.Paint(brush);
        hidesWorld = brush.HidesScreen;
        pictures.EndRound();
    }

    /// <summary>All pictures are painted anew when they are needed.</summary>
    public void ForgetPictures() => pictures.Dispose();

    public void Dispose() => ForgetPictures();

    /// <summary>Something looks different from the last frame.</summary>
    internal static void MarkChanged() => changes++;

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        Sort();
    }

    internal void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        MarkChanged();
    }

    internal void Sort()
    {
        // Canvases of the same order stay as they came.
        var sorted = canvases.OrderBy(x => x.Order).ToArray();
        canvases.Clear();
        canvases.AddRange(sorted);
        MarkChanged();
    }
}
