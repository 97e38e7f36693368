using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A value chosen by dragging or clicking along the rectangle. The bar named <c>bar</c> inside it shows the value, and the object named
/// <c>knob</c> stands at it; that one hangs from the left edge.
/// </summary>
[Element(Value = nameof(Value))]
public sealed class Slider : Control
{
    private float value;
    private float minimum;
    private float maximum = 1;

    /// <summary>Also told when code sets the value.</summary>
    public event Action<float>? Changed;

    public float Minimum
    {
        get => minimum;
        set
        {
            minimum = value;
            Value = this.value;
        }
    }

    public float Maximum
    {
        get => maximum;
        set
        {
            maximum = value;
            Value = this.value;
        }
    }

    public bool WholeNumbers { get; set; }

    public bool Interactable { get; set; } = true;

    public float Value
    {
        get => value;
        set
        {
            float wanted = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, minimum, MathF.Max(minimum, maximum));
            if (wanted == this.value || float.IsNaN(wanted))
                return;
            this.value = wanted;
            RectNode.MarkChanged();
            Changed?.Invoke(wanted);
        }
    }

    public override bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag;

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (!Interactable || kind is PointerEventKind.BeginDrag or PointerEventKind.EndDrag || Owner.GetCanvas() is not { } canvas)
            return;
        var place = Rect.ToLocalPoint(new Vector3(canvas.FromPixels(data.Position), 0));
        var area = Rect.LocalRect;
        float share = (place.X - area.X - Rect.Padding.X) / MathF.Max(1, area.Width - Rect.Padding.X - Rect.Padding.Z);
        Value = minimum + (maximum - minimum) * Math.Clamp(share, 0, 1);
    }

    protected override void Arranged()
    {
        float share = maximum > minimum ? (value - minimum) / (maximum - minimum) : 0;
        if (Node.Find("bar")?.Owner.GetComponent<Bar>() is { } bar)
            bar.Value = share;
        if (Node.Find("knob") is RectNode knob)
            knob.AnchoredPosition = knob.AnchoredPosition with { X = share * (Rect.Size.X - Rect.Padding.X - Rect.Padding.Z) };
    }
}
