namespace OrvikClient.Helpers;

/// <summary>Layouts brought in order at once, rectangles seen from each other, and lists scrolled to one of their rows.</summary>
public static class UIExtensions
{
    /// <summary>Brings everything below a node in order, the deepest first, and then the node itself.</summary>
    public static void RecursiveUpdateLayout(this Node node)
    {
        for (int i = 0; i < node.Children.Count; i++)
            node.Children[i].RecursiveUpdateLayout();
        (node as RectNode)?.RebuildLayout();
    }

    public static void RecursiveUpdateLayout(this SceneObject obj) => obj.Node.RecursiveUpdateLayout();

    public static Rect GetWorldRect(this RectNode tm)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        tm.GetWorldCorners(corners);
        return new Rect(corners[0].X, corners[0].Y, MathF.Abs(corners[3].X - corners[0].X), MathF.Abs(corners[1].Y - corners[0].Y));
    }

    /// <summary>A point of the interface's world in a rectangle's own space; zero when the camera does not see the rectangle's plane there.</summary>
    public static Vector2 GetLocalPoint(this RectNode tm, Vector2 worldUIPoint, Camera uiCamera)
    {
        uiCamera.ScreenToLocal(tm, uiCamera.WorldToScreen(worldUIPoint.ToXY()).ToXY(), out var local);
        return local;
    }

    public static Rect ToLocalSpace(this RectNode tm, Rect worldUIRect, Camera uiCamera)
    {
        var corner = tm.GetLocalPoint(worldUIRect.Min, uiCamera);
        return new Rect(corner, tm.GetLocalPoint(worldUIRect.Max, uiCamera) - corner);
    }

    public static Rect ToLocalSpace(this RectNode tm, RectNode otherTM, Camera uiCamera) => tm.ToLocalSpace(otherTM.GetWorldRect(), uiCamera);

    /// <summary>
    /// Scrolls as little as needed to show a child whole, or with <paramref name="alwaysToTop"/> until its upper edge is at the view's,
    /// as far as the content reaches.
    /// </summary>
    public static void ScrollToView(this ScrollView? pScroll, Component? child, bool alwaysToTop = false)
    {
        if (child != null)
            pScroll.ScrollToView(child.Node.As<RectNode>()!.GetWorldRect(), alwaysToTop);
    }

    public static void ScrollToView(this ScrollView? pScroll, Rect childWorldRect, bool alwaysToTop = false) => pScroll.Scroll((view, content) =>
    {
        float end = content.Min.Y + view.Height;
        if (alwaysToTop)
            return Math.Max(childWorldRect.Max.Y, end);
        if (childWorldRect.Min.Y >= view.Min.Y && childWorldRect.Max.Y <= view.Max.Y)
            return null;
        return childWorldRect.Min.Y <= view.Min.Y ? childWorldRect.Min.Y + view.Height : childWorldRect.Max.Y;
    });

    /// <summary>Scrolls until a child is in the middle, as far as the content reaches.</summary>
    public static void ScrollToViewCentered(this ScrollView? pScroll, Component? child)
    {
        if (child != null)
            pScroll.ScrollToViewCentered(child.Node.As<RectNode>()!.GetWorldRect());
    }

    public static void ScrollToViewCentered(this ScrollView? pScroll, Rect childWorldRect) =>
        pScroll.Scroll((view, _) => childWorldRect.Center.Y + view.Height / 2);

    /// <summary>Moves the content so that a height of the world comes to the view's upper edge.</summary>
    /// <param name="findTop">Gets the view and the content in the world; null leaves everything where it is.</param>
    private static void Scroll(this ScrollView? pScroll, Func<Rect, Rect, float?> findTop)
    {
        if (pScroll?.Content is not { } content)
            return;
        pScroll.Owner.RecursiveUpdateLayout();
        if (pScroll.Horizontal)
            throw new NotSupportedException("Implement when elements of this type will appear");
        if (!pScroll.Vertical)
        {
            content.AnchoredPosition = content.AnchoredPosition with { Y = 0 };
        }
        else if (findTop(pScroll.Rect.GetWorldRect(), content.GetWorldRect()) is { } top)
        {
            float place = pScroll.Node.ToLocalPoint(content.Position).Y, wanted = pScroll.Node.ToLocalPoint(content.Position with { Y = top }).Y;
            content.AnchoredPosition = content.AnchoredPosition with { Y = place - wanted };
        }
        else
        {
            return;
        }

        pScroll.VerticalNormalizedPosition = MathEx.Clamp01(pScroll.VerticalNormalizedPosition);
    }
}
