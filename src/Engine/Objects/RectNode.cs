using System.Numerics;

namespace SceneEngine;

/// <summary>
/// The place of an interface element: a rectangle hung into its parent's rectangle by anchors. One unit of the reference canvas is one
/// unit of space, y points up.
/// <list type="bullet">
/// <item>size = (AnchorMax - AnchorMin) * parent's size + <see cref="SizeOffset"/></item>
/// <item>the pivot stands at: parent's lower left corner + parent's size * (AnchorMin blended to AnchorMax by Pivot) + <see cref="AnchoredPosition"/></item>
/// </list>
/// Below anything but another rectangle the anchors mean nothing: the parent counts as a single point.
/// </summary>
public sealed class RectNode : Node
{
    [ThreadStatic] private static int changes;

    private Vector2 anchorMin = new(0.5f);
    private Vector2 anchorMax = new(0.5f);
    private Vector2 pivot = new(0.5f);
    private Vector2 anchoredPosition;
    private Vector2 sizeOffset = new(100);
    private Vector4 padding;
    private float depth;

    [NotCopied]
    private Vector2 size;

    [NotCopied]
    private bool isResized = true;

    /// <summary>The lower left anchor, 0 to 1 of the parent's rectangle.</summary>
    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Resize(ref anchorMin, value);
    }

    /// <summary>The upper right anchor, 0 to 1 of the parent's rectangle.</summary>
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Resize(ref anchorMax, value);
    }

    /// <summary>The point that is placed, turned and scaled about, 0 to 1 of the own rectangle.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Resize(ref pivot, value);
    }

    /// <summary>The pivot's distance from its place between the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;
            anchoredPosition = value;
            MarkMoved();
        }
    }

    /// <summary>
    /// How much larger the rectangle is than the distance of its anchors; its size when they coincide. Whoever sets it decides: the
    /// rectangle no longer follows what it holds.
    /// </summary>
    public Vector2 SizeOffset
    {
        get => sizeOffset;
        set
        {
            FitsWidth = FitsHeight = false;
            Resize(ref sizeOffset, value);
        }
    }

    /// <summary>The width follows what the rectangle holds, as long as nobody sets it; for controls.</summary>
    public bool FitsWidth { get; set; } = true;

    /// <summary>The height follows what the rectangle holds, as long as nobody sets it; for controls.</summary>
    public bool FitsHeight { get; set; } = true;

    /// <summary>Room at the edges that the rectangles inside don't hang in: left, top, right, bottom.</summary>
    public Vector4 Padding
    {
        get => padding;
        set
        {
            if (padding == value)
                return;
            padding = value;
            MarkResized();
        }
    }

    /// <summary>Counts everything on this thread that may move or resize interface elements; a canvas is laid out anew when it grew.</summary>
    internal static int Changes => changes;

    /// <summary>The layout counts it: it is switched on and not about to go.</summary>
    internal bool TakesRoom => Owner is { ActiveSelf: true, IsDestroyed: false };

    internal bool StretchesX => anchorMin.X != anchorMax.X;

    internal bool StretchesY => anchorMin.Y != anchorMax.Y;

    /// <summary>
    /// The size of the rectangle. Setting it changes <see cref="SizeOffset"/> and leaves anchors and pivot where they are.
    /// </summary>
    public Vector2 Size
    {
        get
        {
            if (isResized)
            {
                size = (anchorMax - anchorMin) * ParentSize + sizeOffset;
                isResized = false;
            }

            return size;
        }
        set => SizeOffset = value - (anchorMax - anchorMin) * ParentSize;
    }

    /// <summary>The rectangle in the node's own space: the pivot is at (0, 0).</summary>
    public Rect LocalRect => new(-pivot * Size, Size);

    /// <summary>From the lower left anchor to the rectangle's lower left corner. Setting it keeps the upper right corner.</summary>
    public Vector2 LowerLeftOffset
    {
        get => anchoredPosition - sizeOffset * pivot;
        set
        {
            var change = value - LowerLeftOffset;
            SizeOffset -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>From the upper right anchor to the rectangle's upper right corner. Setting it keeps the lower left corner.</summary>
    public Vector2 UpperRightOffset
    {
        get => anchoredPosition + sizeOffset * (Vector2.One - pivot);
        set
        {
            var change = value - UpperRightOffset;
            SizeOffset += change;
            AnchoredPosition += change * pivot;
        }
    }

    public override Vector3 LocalPosition
    {
        get => new(PivotPlace + anchoredPosition, depth);
        set
        {
            depth = value.Z;
            anchoredPosition = new Vector2(value.X, value.Y) - PivotPlace;
            MarkMoved();
        }
    }

    private Vector2 ParentSize => Parent is RectNode parent ? parent.InnerSize : default;

    private Vector2 InnerSize => Size - new Vector2(padding.X + padding.Z, padding.Y + padding.W);

    /// <summary>Where the pivot stands in the parent's space while the anchored position is zero.</summary>
    private Vector2 PivotPlace => Parent is RectNode parent
        ? parent.InnerSize * (anchorMin + (anchorMax - anchorMin) * pivot) + new Vector2(parent.padding.X, parent.padding.W) - parent.Size * parent.pivot
        : default;

    /// <summary>Sets both anchors; equal ones give a rectangle of fixed size, different ones stretch it with the parent.</summary>
    public void SetAnchors(Vector2 min, Vector2 max)
    {
        AnchorMin = min;
        AnchorMax = max;
    }

    /// <summary>Fills the parent's rectangle, less the given offsets at its lower left and upper right corners.</summary>
    public void Fill(Vector2 lowerLeft = default, Vector2 upperRight = default)
    {
        SetAnchors(Vector2.Zero, Vector2.One);
        SizeOffset = upperRight - lowerLeft;
        AnchoredPosition = lowerLeft + SizeOffset * pivot;
    }

    /// <summary>
    /// Lets the layout parts of this object bring sizes and places in order at once, so that they can be read in the same call.
    /// What lies below must be in order already.
    /// </summary>
    public void RebuildLayout()
    {
        foreach (var part in Owner.Parts)
        {
            if (part is ILayout layout && part.Enabled && !part.IsDestroyed)
                layout.Rebuild();
        }
    }

    /// <summary>The world's corners: lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> corners)
    {
        var (rect, toWorld) = (LocalRect, ToWorld);
        corners[0] = Vector3.Transform(new Vector3(rect.Min, 0), toWorld);
        corners[1] = Vector3.Transform(new Vector3(rect.X, rect.Max.Y, 0), toWorld);
        corners[2] = Vector3.Transform(new Vector3(rect.Max, 0), toWorld);
        corners[3] = Vector3.Transform(new Vector3(rect.Max.X, rect.Y, 0), toWorld);
    }

    /// <summary>
    /// <c>at</c>: a corner, edge or the middle (tl t tr l c r bl b br), a stretched band (top middle bottom, left center right) or fill.
    /// <c>pos</c> counts inward from the anchored edge, in the middle to the right and down. <c>in</c> is the distance from the
    /// edges: left, top, right, bottom. <c>size</c>, <c>w</c> and <c>h</c> say how large it is.
    /// </summary>
    internal override bool ReadAttribute(string name, string value)
    {
        switch (name)
        {
            case "at":
                Anchor(value);
                return true;
            case "pos":
                var inward = AuthoredText.Parse<Vector2>(value);
                AnchoredPosition = new Vector2(
                    anchorMin.X != anchorMax.X ? anchoredPosition.X : anchorMin.X == 1 ? -inward.X : inward.X,
                    anchorMin.Y != anchorMax.Y ? anchoredPosition.Y : anchorMin.Y == 0 ? inward.Y : -inward.Y);
                return true;
            case "in":
                var edges = ParseEdges(value);
                Inset(0, edges.X, edges.Z);
                Inset(1, edges.W, edges.Y);
                return true;
            case "size":
                Size = AuthoredText.Parse<Vector2>(value);
                return true;
            case "w":
                FitsWidth = false;
                SetSize(0, AuthoredText.Parse<float>(value));
                return true;
            case "h":
                FitsHeight = false;
                SetSize(1, AuthoredText.Parse<float>(value));
                return true;
            case "pad":
                Padding = ParseEdges(value);
                return true;
            case "rot":
                LocalEuler = new Vector3(0, 0, AuthoredText.Parse<float>(value));
                return true;
            default:
                return base.ReadAttribute(name, value);
        }
    }

    private void Anchor(string place)
    {
        var (min, max) = place switch
        {
            "tl" => (new Vector2(0, 1), new Vector2(0, 1)),
            "t" => (new Vector2(0.5f, 1), new Vector2(0.5f, 1)),
            "tr" => (new Vector2(1, 1), new Vector2(1, 1)),
            "l" => (new Vector2(0, 0.5f), new Vector2(0, 0.5f)),
            "c" => (new Vector2(0.5f), new Vector2(0.5f)),
            "r" => (new Vector2(1, 0.5f), new Vector2(1, 0.5f)),
            "bl" => (Vector2.Zero, Vector2.Zero),
            "b" => (new Vector2(0.5f, 0), new Vector2(0.5f, 0)),
            "br" => (new Vector2(1, 0), new Vector2(1, 0)),
            "top" => (new Vector2(0, 1), Vector2.One),
            "middle" => (new Vector2(0, 0.5f), new Vector2(1, 0.5f)),
            "bottom" => (Vector2.Zero, new Vector2(1, 0)),
            "left" => (Vector2.Zero, new Vector2(0, 1)),
            "center" => (new Vector2(0.5f, 0), new Vector2(0.5f, 1)),
            "right" => (new Vector2(1, 0), Vector2.One),
            "fill" => (Vector2.Zero, Vector2.One),
            _ => throw new FormatException($"'{place}' is no place; there are tl t tr l c r bl b br top middle bottom left center right fill"),
        };
        var size = Size;
        SetAnchors(min, max);
        Pivot = (min + max) / 2;
        AnchoredPosition = default;
        Resize(ref sizeOffset, new Vector2(min.X == max.X ? size.X : 0, min.Y == max.Y ? size.Y : 0));
    }

    /// <summary>A stretched axis loses room at both ends; along the other one the rectangle moves away from the edge it hangs from.</summary>
    private void Inset(int axis, float low, float high)
    {
        var (offset, place) = (sizeOffset, anchoredPosition);
        if (anchorMin[axis] == anchorMax[axis])
        {
            place[axis] = anchorMin[axis] switch { 0 => low, 1 => -high, _ => (low - high) / 2 };
            AnchoredPosition = place;
            return;
        }

        offset[axis] = -low - high;
        place[axis] = low + offset[axis] * pivot[axis];
        Resize(ref sizeOffset, offset);
        AnchoredPosition = place;
    }

    /// <summary>All edges, left and right with top and bottom, or left, top, right and bottom.</summary>
    internal static Vector4 ParseEdges(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length == 2
        ? AuthoredText.Parse<Vector2>(text) is var both ? new Vector4(both.X, both.Y, both.X, both.Y) : default
        : AuthoredText.Parse<Vector4>(text);

    /// <summary>Sets the size along one axis for the layout: who decides about it later stays as it is.</summary>
    internal void SetSize(int axis, float value)
    {
        var offset = sizeOffset;
        offset[axis] = value - (anchorMax[axis] - anchorMin[axis]) * ParentSize[axis];
        Resize(ref sizeOffset, offset);
    }

    /// <summary>Puts the rectangle somewhere in its parent's space for the layout, whatever its anchors are.</summary>
    internal void Place(Rect rect)
    {
        SetSize(0, rect.Width);
        SetSize(1, rect.Height);
        AnchoredPosition = rect.Min + rect.Size * pivot - PivotPlace;
    }

    /// <summary>Something that decides about sizes has changed.</summary>
    internal static void MarkChanged()
    {
        changes++;
        Interface.MarkChanged();
    }

    /// <summary>From the rectangle's own space to its parent's; one that is turned about x or y looks narrower.</summary>
    internal Matrix3x2 ToParent
    {
        get
        {
            var place = LocalPosition;
            if (LocalRotation.IsIdentity)
                return new Matrix3x2(LocalScale.X, 0, 0, LocalScale.Y, place.X, place.Y);
            var turned = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
            return new Matrix3x2(turned.M11, turned.M12, turned.M21, turned.M22, place.X, place.Y);
        }
    }

    internal override void MarkMoved()
    {
        Interface.MarkChanged();
        base.MarkMoved();
    }

    internal override void MarkReparented() => MarkResized();

    private void Resize(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        MarkResized();
    }

    private void MarkResized()
    {
        changes++;
        MarkMoved();
        if (isResized)
            return;
        isResized = true;
        foreach (var child in ChildList)
        {
            if (child is RectNode rect)
                rect.MarkResized();
        }
    }
}
