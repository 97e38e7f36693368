using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// The top of an interface: a rectangle as large as the screen. It is at least <see cref="Reference"/> units wide and high, whatever the
/// screen's shape, so that everything made for that size fits. Its middle is the world's origin, and a unit here is a unit there.
/// </summary>
[Element]
public sealed class Canvas : Component
{
    /// <summary>Room around elements for their shadows.</summary>
    private const float ShadowRoom = 40;

    private int order;
    private int laidOut = -1;
    private Vector2 screen;

    public Vector2 Reference { get; set; } = new(1080, 1920);

    /// <summary>Canvases of a higher order lie over the others and get the pointer first.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (TakesPart)
                Engine.Interface.Sort();
        }
    }

    /// <summary>Pixels a unit.</summary>
    public float Scale => MathF.Min(Engine.Screen.Width / Reference.X, Engine.Screen.Height / Reference.Y);

    /// <summary>Panels stand beside what they tell of, see <see cref="BroadPlace"/>.</summary>
    public bool IsBroad => Engine.Screen.IsBroad;

    /// <summary>A place of the canvas, which is one of the world, in pixels from the screen's lower left corner.</summary>
    public Vector2 ToPixels(Vector2 place) => place * Scale + Engine.Screen.Size / 2;

    public Vector2 FromPixels(Vector2 pixel) => (pixel - Engine.Screen.Size / 2) / Scale;

    internal override void Join() => Engine.Interface.Add(this);

    internal override void Leave() => Engine.Interface.Remove(this);

    internal void Layout(Screen now)
    {
        if (screen == now.Size && laidOut == RectNode.Changes)
            return;
        screen = now.Size;
        Rect.Size = screen / Scale;
        LayoutRules.ArrangeInside(Rect);
        laidOut = RectNode.Changes;
    }

    internal SceneObject? FindHit(Vector2 pixel, Predicate<SceneObject>? counts) => FindHit(Rect, FromPixels(pixel), counts);

    internal void Paint(Brush brush)
    {
        var canvas = brush.Canvas;
        brush.Scale = Scale;
        int saved = canvas.Save();
        canvas.Translate(screen.X / 2, screen.Y / 2);
        canvas.Scale(Scale);
        foreach (var child in Rect.ChildList)
            Paint(child, brush);
        canvas.RestoreToCount(saved);
    }

    private static SceneObject? FindHit(RectNode rect, Vector2 place, Predicate<SceneObject>? counts)
    {
        var control = LayoutRules.ControlOf(rect);
        bool isInside = rect.LocalRect.Contains(place);
        if (control is { Clip: true } && !isInside)
            return null;
        for (int i = rect.ChildList.Count - 1; i >= 0; i--)
        {
            if (rect.ChildList[i] is RectNode child && child.Owner.ActiveInHierarchy
                && Matrix3x2.Invert(child.ToParent, out var toChild)
                && FindHit(child, Vector2.Transform(place, toChild), counts) is { } hit)
                return control is { LetsPointerIn: false } ? rect.Owner : hit;
        }

        bool isHit = (isInside && control is { Enabled: true, IsHit: true }) || IsStopped(rect, place);
        return isHit && counts?.Invoke(rect.Owner) != false ? rect.Owner : null;
    }

    private static bool IsStopped(RectNode rect, Vector2 place)
    {
        foreach (var part in rect.Owner.Parts)
        {
            if (part is IStopsPointer stopper && part.Enabled && stopper.Stops(place))
                return true;
        }

        return false;
    }

    private static void Paint(Node node, Brush brush)
    {
        if (node is not RectNode rect || !rect.Owner.ActiveInHierarchy)
            return;
        var control = LayoutRules.ControlOf(rect);
        if (control is { Alpha: <= 0 })
            return;
        var canvas = brush.Canvas;
        int saved = canvas.Save();
        var toParent = rect.ToParent;
        // y points down here.
        canvas.Concat(new SKMatrix(toParent.M11, -toParent.M21, toParent.M31, -toParent.M12, toParent.M22, -toParent.M32, 0, 0, 1));
        var local = rect.LocalRect;
        var area = new SKRect(local.X, -local.Max.Y, local.Max.X, -local.Y);
        var (alpha, gray, isSolid) = (brush.Alpha, brush.Gray, brush.IsSolid);
        if (control != null)
        {
            PrepareGroup(control, rect, brush, area);
            if (control.Enabled)
                control.PaintSelf(brush, area);
            if (control is { Enabled: true, IsOpaque: true })
                brush.NoteOpaque(area, Engine.Screen);
        }

        foreach (var child in rect.ChildList)
            Paint(child, brush);
        if (control is { HasSoftEnds: true })
            control.SoftenEnds(canvas, area);
        (brush.Alpha, brush.Gray, brush.IsSolid) = (alpha, gray, isSolid);
        canvas.RestoreToCount(saved);
    }

    /// <summary>What an element takes up with everything in it, in its own space with y pointing down.</summary>
    private static SKRect ExtentOf(RectNode rect)
    {
        var local = rect.LocalRect;
        var extent = new SKRect(local.X, -local.Max.Y, local.Max.X, -local.Y);
        if (LayoutRules.ControlOf(rect) is { Clip: true })
            return extent;
        foreach (var child in rect.ChildList)
        {
            if (child is not RectNode inner || !inner.TakesRoom)
                continue;
            var toParent = inner.ToParent;
            extent.Union(new SKMatrix(toParent.M11, -toParent.M21, toParent.M31, -toParent.M12, toParent.M22, -toParent.M32, 0, 0, 1).MapRect(ExtentOf(inner)));
        }

        return extent;
    }

    /// <summary>What holds for an element with everything in it: opacity, greys and where it ends.</summary>
    private static void PrepareGroup(Control control, RectNode rect, Brush brush, SKRect area)
    {
        var canvas = brush.Canvas;
        bool isPicture = control is Image && rect.ChildList.Count == 0;
        brush.Alpha *= control.Alpha;
        brush.Gray = control.Gray;
        if (!isPicture && (control.Gray > 0 || (control.Alpha < 1 && rect.ChildList.Count > 0)))
        {
            var extent = ExtentOf(rect);
            extent.Inflate(ShadowRoom, ShadowRoom);
            canvas.SaveLayer(extent, brush.PaintFor(Color.White));
            brush.IsSolid &= brush.Alpha >= 1;
            (brush.Alpha, brush.Gray) = (1, 0);
        }

        if (!control.Clip)
            return;
        if (control.Skin is { Length: > 0 } name && brush.Theme.Skins.TryGetValue(name, out var skin))
            canvas.ClipPath(brush.ShapeOf(skin, area), SKClipOperation.Intersect, antialias: true);
        else
            canvas.ClipRect(area, SKClipOperation.Intersect, antialias: true);
        if (!control.HasSoftEnds)
            return;
        canvas.SaveLayer(area, null);
        brush.IsSolid = false;
    }
}
