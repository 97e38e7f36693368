using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// Shows a part of a content that is larger than its own rectangle. The content follows the finger, runs on when it is let go, and springs
/// back from beyond its ends; the wheel moves it too.
/// </summary>
public sealed class ScrollView : Control
{
    /// <summary>What is left of the speed after a second.</summary>
    private const float SpeedKept = 0.135f;
    /// <summary>The share of the finger's speed that the content takes on, for each second.</summary>
    private const float SpeedChange = 10;
    private const float SpringTime = 0.1f;
    private const float WheelStep = 120;
    private const float SlowestSpeed = 20;
    private const float CaughtSpeed = 200;

    [NotCopied]
    private Vector2 speed;

    [NotCopied]
    private bool isHeld;

    [NotCopied]
    private bool isDragged;

    public ScrollView()
    {
        Clip = true;
        TakesHits = true;
    }

    /// <summary>The content has moved.</summary>
    public event Action<Vector2>? Changed;

    /// <summary>What moves; the child named <c>content</c>, or the first one.</summary>
    public RectNode? Content { get; set; }

    public bool Horizontal { get; set; }

    public bool Vertical { get; set; } = true;

    /// <summary>Over so many units the content fades at an end behind which it goes on; 0 cuts it there.</summary>
    public float Fade { get; set; }

    /// <summary>How much of the finger's way the content goes along with beyond its ends.</summary>
    public float Elasticity { get; set; } = 0.5f;

    /// <summary>Units a second that the content still moves by itself.</summary>
    public Vector2 Speed
    {
        get => speed;
        set => speed = value;
    }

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

    /// <summary>A strip leaves the wheel to the list it lies in.</summary>
    public override bool Wants(PointerEventKind kind) => kind switch
    {
        PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag or PointerEventKind.Hold => true,
        PointerEventKind.Scroll => Vertical || Node.Parent?.GetComponentInParent<ScrollView>() == null,
        _ => false,
    };

    /// <summary>May be called by others that hand on a drag of their own.</summary>
    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        float scale = Owner.GetCanvas()?.Scale ?? 1;
        switch (kind)
        {
            case PointerEventKind.Hold:
                // Whoever stops the content does not mean what happens to be under the finger.
                data.IsDragging = speed.Length() > CaughtSpeed;
                speed = default;
                break;
            case PointerEventKind.BeginDrag:
                isHeld = true;
                break;
            case PointerEventKind.Drag:
                var way = data.Delta / scale;
                Move(way, elastic: true);
                float seconds = MathF.Max(Frame.UnscaledDelta, 1e-4f);
                speed = Vector2.Lerp(speed, way / seconds, MathF.Min(1, seconds * SpeedChange));
                isDragged = true;
                break;
            case PointerEventKind.EndDrag:
                isHeld = false;
                break;
            case PointerEventKind.Scroll:
                speed = default;
                Move(Vertical ? new Vector2(0, -data.Wheel * WheelStep) : new Vector2(data.Wheel * WheelStep, 0), elastic: false);
                break;
        }
    }

    protected internal override void OnCreate() => Content ??= (Node.Find("content") ?? Node.Children.FirstOrDefault()) as RectNode;

    protected internal override void OnDisable()
    {
        (speed, isHeld) = (default, false);
    }

    protected internal override void OnLateUpdate()
    {
        float seconds = Frame.UnscaledDelta;
        if (isHeld && !isDragged)
        {
            // A finger that rests before it lets go leaves the content where it is.
            speed *= MathF.Max(0, 1 - seconds * SpeedChange);
        }

        isDragged = false;
        if (isHeld || Content == null)
            return;
        for (int axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis))
                continue;
            float beyond = Beyond(axis);
            if (beyond != 0)
            {
                speed[axis] = 0;
                float back = -beyond * (1 - MathF.Exp(-seconds / SpringTime));
                Shift(axis, MathF.Abs(beyond) < 0.5f ? -beyond : back);
            }
            else if (speed[axis] != 0)
            {
                speed[axis] *= MathF.Pow(SpeedKept, seconds);
                if (MathF.Abs(speed[axis]) < SlowestSpeed)
                    speed[axis] = 0;
                Shift(axis, speed[axis] * seconds);
            }
        }
    }

    internal override bool HasSoftEnds => Fade > 0 && ((Horizontal && Measure(0).Hidden > 0) || (Vertical && Measure(1).Hidden > 0));

    internal override void SoftenEnds(SKCanvas canvas, SKRect area)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis))
                continue;
            var (before, hidden) = Measure(axis);
            var (low, high) = axis == 0 ? (new SKPoint(area.Left, 0), new SKPoint(area.Right, 0)) : (new SKPoint(0, area.Bottom), new SKPoint(0, area.Top));
            Soften(canvas, area, low, high, before);
            Soften(canvas, area, high, low, hidden - before);
        }
    }

    protected override Vector2 MeasureContent(float available) =>
        Content == null ? Vector2.Zero : LayoutRules.Measure(Content, available);

    /// <summary>Fades from one end towards the other one, as far as anything is hidden there.</summary>
    private void Soften(SKCanvas canvas, SKRect area, SKPoint end, SKPoint other, float hidden)
    {
        float share = Math.Min(hidden, Fade) / SKPoint.Distance(end, other);
        if (share <= 0)
            return;
        using var shader = SKShader.CreateLinearGradient(end, other, [SKColors.Transparent, SKColors.Black], [0, share], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(area, paint);
    }

    private bool Moves(int axis) => axis == 0 ? Horizontal : Vertical;

    private void Move(Vector2 way, bool elastic)
    {
        for (int axis = 0; axis < 2; axis++)
        {
            if (!Moves(axis) || Content == null)
                continue;
            float beyond = Beyond(axis);
            bool goesOut = elastic && beyond != 0 && MathF.Sign(beyond) == MathF.Sign(way[axis]);
            Shift(axis, goesOut ? way[axis] * Elasticity : way[axis]);
            if (!elastic)
                Shift(axis, -Beyond(axis));
        }
    }

    private void Shift(int axis, float way)
    {
        if (way == 0)
            return;
        var place = Content!.AnchoredPosition;
        place[axis] += way;
        Content.AnchoredPosition = place;
        Changed?.Invoke(new Vector2(HorizontalNormalizedPosition, VerticalNormalizedPosition));
    }

    /// <summary>How far the content has been pulled off its end, in the direction of the pull.</summary>
    private float Beyond(int axis)
    {
        var (before, hidden) = Measure(axis);
        // A content that fits stays at its beginning: above, or at the left.
        if (hidden <= 0)
            return axis == 1 ? hidden - before : -before;
        return before < 0 ? -before : before > hidden ? hidden - before : 0;
    }

    private float GetPosition(int axis)
    {
        var (before, hidden) = Measure(axis);
        return hidden > 0 ? before / hidden : axis;
    }

    private void SetPosition(int axis, float value)
    {
        if (Content == null)
            return;
        speed = default;
        var (before, hidden) = Measure(axis);
        Shift(axis, before - (hidden > 0 ? value * hidden : axis * hidden));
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
