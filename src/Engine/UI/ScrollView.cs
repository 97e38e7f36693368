using System.Numerics;

namespace SceneEngine;

/// <summary>Shows a part of a content that is larger than its own rectangle.</summary>
[Element]
public sealed class ScrollView : Component
{
    /// <summary>What moves; a child of this rectangle.</summary>
    public RectNode? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>0 at the lower end of the content, 1 at the upper one, beyond while it is pulled further.</summary>
    public float VerticalNormalizedPosition
    {
        get => GetPosition(1);
        set => SetPosition(1, value);
    }

    /// <summary>0 at the left end of the content, 1 at the right one.</summary>
    public float HorizontalNormalizedPosition
    {
        get => GetPosition(0);
        set => SetPosition(0, value);
    }

    private float GetPosition(int axis)
    {
        var (before, hidden) = Measure(axis);
        // A content that fits is at its beginning: above, or at the left.
        return hidden > 0 ? before / hidden : axis;
    }

    private void SetPosition(int axis, float value)
    {
        if (Content == null)
            return;
        var (before, hidden) = Measure(axis);
        var place = Content.AnchoredPosition;
        place[axis] += before - (hidden > 0 ? value * hidden : axis * hidden);
        Content.AnchoredPosition = place;
    }

    /// <summary>How much of the content is hidden before the view's lower or left edge, and altogether.</summary>
    private (float Before, float Hidden) Measure(int axis)
    {
        if (Content == null)
            return default;
        var (view, content) = (Rect.LocalRect, Content.LocalRect);
        float scale = Content.LocalScale[axis], start = Content.LocalPosition[axis] + content.Min[axis] * scale;
        return (view.Min[axis] - start, content.Size[axis] * scale - view.Size[axis]);
    }
}
