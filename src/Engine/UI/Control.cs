using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// An element of the interface: it has a size of its own when nobody gives it one, can have a surface (<see cref="Skin"/>), paints itself
/// and lays out what stands in it. Every control class is an element of templates by its name.
/// </summary>
[Element(Value = "active")]
public abstract class Control : Graphic, ILayout, IReadsAttributes, IPointerTarget
{
    private float grow;
    private float aspect;
    private Cross? self;
    private string? skin;
    private float alpha = 1;
    private float gray;
    private bool clip;

    /// <summary>The pointer was pressed and let go on the element without being dragged.</summary>
    public event Action? Click;

    /// <summary>The share of the free room it takes in a row or column.</summary>
    public float Grow
    {
        get => grow;
        set => Change(ref grow, value);
    }

    /// <summary>
    /// Width divided by height, for whichever of the two is not given; 0 for none. Where neither is, it is as wide as it may be, or stays as it is
    /// while nobody has set a limit.
    /// </summary>
    public float Aspect
    {
        get => aspect;
        set => Change(ref aspect, value);
    }

    /// <summary>How it stands across the row or column around it, when not like the others.</summary>
    public Cross? Self
    {
        get => self;
        set => Change(ref self, value);
    }

    /// <summary>The surface behind the element, by its name in the theme; empty for none.</summary>
    public string? Skin
    {
        get => skin;
        set => Change(ref skin, value);
    }

    /// <summary>Opacity of the element with everything in it.</summary>
    public float Alpha
    {
        get => alpha;
        set => Show(ref alpha, value);
    }

    /// <summary>How much of their colours the element and everything in it lose: 0 for none, 1 leaves greys.</summary>
    public float Gray
    {
        get => gray;
        set => Show(ref gray, Math.Clamp(value, 0, 1));
    }

    /// <summary>Shows nothing beyond the edges of the element, or of its surface's shape, and lets no pointer through to anything there.</summary>
    public bool Clip
    {
        get => clip;
        set => Show(ref clip, value);
    }

    /// <summary>
    /// Stops the pointer. By itself that is what has a surface or answers to the pointer; texts and pictures let it through.
    /// </summary>
    public bool? TakesHits { get; set; }

    /// <summary>False while clicks do nothing; the element still stops them.</summary>
    public bool IsClickable { get; set; } = true;

    /// <summary>False while nothing inside gets the pointer; the element stops it instead.</summary>
    public bool LetsPointerIn { get; set; } = true;

    /// <summary>How far the element stands from its place in a row or column: right and down.</summary>
    public Vector2 Nudge { get; set; }

    internal bool IsHit => TakesHits ?? (skin is { Length: > 0 } || Wants(PointerEventKind.Click));

    protected static Theme Theme => Engine.Current.Interface.Theme;

    public virtual bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click && Click != null;

    public virtual void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Click && IsClickable)
            Click?.Invoke();
    }

    /// <summary>Fits the element to what it holds, where nobody sized it, and puts everything in it in order.</summary>
    public void Rebuild()
    {
        if (Parent is not { } parent || parent.Owner.GetComponent<Control>() is not Stack)
            Fit(Rect.StretchesX ? Rect.Size.X : float.PositiveInfinity);
        Arrange();
    }

    /// <summary>The size it wants when <paramref name="available"/> is the room from left to right.</summary>
    public Vector2 Measure(float available)
    {
        var rect = Rect;
        float width = rect.FitsWidth ? float.NaN : rect.Size.X, height = rect.FitsHeight ? float.NaN : rect.Size.Y;
        if (rect.StretchesX)
            width = available;
        if (aspect > 0)
        {
            if (float.IsNaN(width))
                width = !float.IsNaN(height) ? height * aspect : float.IsInfinity(available) ? rect.Size.X : available;
            if (float.IsNaN(height))
                height = width / aspect;
        }

        if (!float.IsNaN(width) && !float.IsNaN(height))
            return new Vector2(width, height);
        var edges = InnerEdges;
        var content = MeasureContent((float.IsNaN(width) ? available : width) - edges.X - edges.Z);
        if (float.IsNaN(width))
            width = content.X + edges.X + edges.Z;
        if (float.IsNaN(height))
            height = content.Y + edges.Y + edges.W;
        return new Vector2(width, height);
    }

    bool IReadsAttributes.ReadAttribute(string name, string value)
    {
        // Also where it stands in a row; the place itself is read by the rectangle.
        if (name == "pos")
            Nudge = AuthoredText.Parse<Vector2>(value);
        return ReadAttribute(name, value);
    }

    /// <summary>Takes the size that <see cref="Measure"/> gives, where the element's size is its own affair.</summary>
    internal void Fit(float available)
    {
        var rect = Rect;
        if (rect.StretchesX && rect.StretchesY)
            return;
        if (!rect.FitsWidth && !rect.FitsHeight && aspect == 0)
            return;
        var wanted = Measure(available);
        if (!rect.StretchesX)
            rect.SetSize(0, wanted.X);
        if (!rect.StretchesY)
            rect.SetSize(1, wanted.Y);
    }

    /// <summary>Puts everything inside in order; the element's own size stands.</summary>
    internal void Arrange()
    {
        ArrangeContent();
        Arranged();
    }

    /// <summary>Nothing behind its rectangle can be seen.</summary>
    internal virtual bool IsOpaque => skin is { Length: > 0 } && Color.A >= 1 && Theme.Skins.TryGetValue(skin, out var surface) && surface.IsOpaque;

    /// <summary>What is in it fades towards its edges.</summary>
    internal virtual bool HasSoftEnds => false;

    /// <summary>Takes away from what has been painted of the element and everything in it.</summary>
    internal virtual void SoftenEnds(SKCanvas canvas, SKRect area)
    {
    }

    internal void PaintSelf(Brush brush, SKRect area)
    {
        if (skin is { Length: > 0 })
            brush.DrawSkin(skin, area, Color);
        Paint(brush, area);
    }

    /// <summary>Room at the edges that the content does not use: left, top, right, bottom.</summary>
    protected virtual Vector4 InnerEdges => Rect.Padding;

    private RectNode? Parent => Rect.Parent as RectNode;

    internal override void Join() => RectNode.MarkChanged();

    internal override void Leave() => RectNode.MarkChanged();

    /// <summary>Tells the handlers of <see cref="Click"/>, for elements that are clicked through something else.</summary>
    protected void RaiseClick() => Click?.Invoke();

    /// <summary>Reads an attribute that is no plain member; false for all others.</summary>
    protected virtual bool ReadAttribute(string name, string value)
    {
        if (name == "skin" && value.Length > 0)
            Expect(value, Theme.Skins, "surface");
        return false;
    }

    /// <summary>The size of what is inside, without the edges.</summary>
    protected virtual Vector2 MeasureContent(float available)
    {
        var size = Vector2.Zero;
        foreach (var child in Rect.ChildList)
        {
            if (child is not RectNode rect || !rect.TakesRoom || (rect.StretchesX && rect.StretchesY))
                continue;
            var offset = Vector2.Abs(rect.AnchoredPosition);
            float room = rect.StretchesX ? available + rect.SizeOffset.X : available;
            var wanted = LayoutRules.Measure(rect, room);
            if (!rect.StretchesX)
                size.X = MathF.Max(size.X, wanted.X + offset.X);
            if (!rect.StretchesY)
                size.Y = MathF.Max(size.Y, wanted.Y + offset.Y);
        }

        return size;
    }

    protected virtual void ArrangeContent() => LayoutRules.ArrangeInside(Rect);

    /// <summary>The size that something inside wants.</summary>
    protected static Vector2 Measure(RectNode inner, float available) => LayoutRules.Measure(inner, available);

    /// <summary>Gives something inside a place in the element's own space, whatever its anchors are, and puts everything in it in order.</summary>
    protected static void Place(RectNode inner, Rect place) => LayoutRules.PlaceAndArrange(inner, place);

    /// <summary>The element and everything inside have their sizes.</summary>
    protected virtual void Arranged()
    {
    }

    /// <summary>Paints what is particular to the class, in its own rectangle with y pointing down.</summary>
    protected virtual void Paint(Brush brush, SKRect area)
    {
    }

    /// <summary>Sets a member that the layout depends on.</summary>
    protected static void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        RectNode.MarkChanged();
    }

    /// <summary>Sets a member that changes the looks alone.</summary>
    protected static void Show<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Interface.MarkChanged();
    }

    /// <summary>Says so when a template names something that the theme does not have.</summary>
    protected static void Expect<T>(string name, Dictionary<string, T> known, string kind)
    {
        if (Theme.IsStrict && !known.ContainsKey(name))
            throw new FormatException($"there is no {kind} '{name}'{Suggestion.For(name, known.Keys)}");
    }
}
