using System.Numerics;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A line that the player types. The text named <c>text</c> inside it shows it, <c>hint</c> is there while it is empty. A press gives it
/// the keyboard; Enter, Escape and a press elsewhere take it away. Mouse and keys select, copy and paste as in the system's own fields.
/// </summary>
[Element(Value = nameof(Value))]
public sealed class TextField : Control
{
    /// <summary>Presses that follow each other faster select a word, then everything.</summary>
    private const float QuickSeconds = 0.4f;

    private const float SelectionAlpha = 0.3f;

    private string value = "";

    [NotCopied]
    private int caret;

    /// <summary>What lies between it and the caret is selected.</summary>
    [NotCopied]
    private int anchor;

    [NotCopied]
    private int quickPresses;

    [NotCopied]
    private float lastPress = float.NegativeInfinity;

    [NotCopied]
    private bool isChanged;

    public event Action<string>? Changed;

    /// <summary>The player has finished, and the text is another one than before.</summary>
    public event Action<string>? Edited;

    public int MaxLength { get; set; } = 64;

    public bool Interactable { get; set; } = true;

    public string Value
    {
        get => value;
        set
        {
            string wanted = TextPlaces.Cut(value, MaxLength);
            if (wanted == this.value)
                return;
            this.value = wanted;
            caret = anchor = IsFocused ? TextPlaces.Cut(wanted, caret).Length : wanted.Length;
            isChanged = true;
            ShowValue();
            Changed?.Invoke(wanted);
        }
    }

    private bool IsFocused => Engine.Interface.Focused == Owner;

    private (int Start, int End) Selection => (Math.Min(caret, anchor), Math.Max(caret, anchor));

    private Text? Line => Node.Find("text")?.Owner.GetComponent<Text>();

    public override bool Wants(PointerEventKind kind) =>
        kind is PointerEventKind.Click or PointerEventKind.Down or PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag;

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        switch (kind)
        {
            case PointerEventKind.Down:
                quickPresses = Frame.UnscaledTime - lastPress < QuickSeconds ? quickPresses + 1 : 0;
                lastPress = Frame.UnscaledTime;
                MoveTo(PlaceAt(data.Position));
                if (quickPresses > 0)
                    (anchor, caret) = quickPresses == 1 ? TextPlaces.WordAt(value, caret) : (0, value.Length);
                break;
            case PointerEventKind.Drag:
                MoveTo(PlaceAt(data.Position), selects: true);
                break;
        }

        base.OnPointer(kind, data);
    }

    internal void BeginEdit()
    {
        MoveTo(value.Length);
        isChanged = false;
    }

    internal void EndEdit()
    {
        if (isChanged)
            Edited?.Invoke(value);
        isChanged = false;
    }

    protected internal override void OnEnable() => ShowValue();

    protected internal override void OnUpdate()
    {
        if (!IsFocused || !Interactable)
            return;
        var input = Engine.Input;
        Write(input.TypedText);
        foreach (var (key, with) in input.StruckKeys)
        {
            bool isCommand = with.HasFlag(Modifiers.Command);
            if (!isCommand || !Command(key))
                Apply(key, isCommand, with.HasFlag(Modifiers.Shift));
        }

        KeepCaretInSight();
        // The caret blinks.
        Interface.MarkChanged();
    }

    protected override void Paint(Brush brush, SKRect area)
    {
        if (!IsFocused || Line is not { } line)
            return;
        var style = brush.Theme.FindText(line.Style);
        float top = area.MidY - style.Size / 2, bottom = area.MidY + style.Size / 2;
        using var paint = new SKPaint { StrokeWidth = 3 };
        var (start, end) = Selection;
        if (start < end)
        {
            paint.Color = Ink(SelectionAlpha);
            brush.Canvas.DrawRect(new SKRect(XOf(start), top, XOf(end), bottom), paint);
        }
        else if (Frame.UnscaledTime % 1 <= 0.5f)
        {
            // In an empty field it stands where the hint begins.
            float x = value.Length == 0 && Node.Find("hint")?.Owner.GetComponent<Text>() is { } hint ? StartOf(hint, 0) - 6 : XOf(caret) + 2;
            paint.Color = Ink(1);
            brush.Canvas.DrawLine(x, top, x, bottom, paint);
        }

        float XOf(int place) => StartOf(line, place);
        float StartOf(Text text, int place) => area.Left - Rect.LocalRect.X + text.Rect.LocalPosition.X + text.StartOf(place);
        SKColor Ink(float alpha) => style.Colors[0].WithAlpha((byte)(style.Colors[0].Alpha * brush.Alpha * alpha));
    }

    private static string Readable(string text) => string.Concat(text.Where(x => !char.IsControl(x)));

    /// <summary>Moves a text that is too long for the field.</summary>
    private void KeepCaretInSight()
    {
        if (Line is not { } line)
            return;
        var room = line.Rect.LocalRect;
        bool fits = line.StartOf(0) >= room.X && line.StartOf(value.Length) <= room.Max.X;
        float x = line.StartOf(caret), moved = line.Rect.AnchoredPosition.X;
        line.Rect.AnchoredPosition = line.Rect.AnchoredPosition with { X = fits ? 0 : Math.Clamp(moved, room.X - x, room.Max.X - x) };
    }

    /// <summary>Between which characters the pointer is.</summary>
    private int PlaceAt(Vector2 pixel)
    {
        if (Line is not { } line || Owner.GetCanvas() is not { } canvas)
            return value.Length;
        float x = line.Rect.ToLocalPoint(new Vector3(canvas.FromPixels(pixel), 0)).X;

        // The last place that begins before the pointer, without looking at each: an address can be long.
        int from = 0, until = value.Length;
        while (from < until)
        {
            int middle = (from + until + 1) / 2;
            if (line.StartOf(middle) <= x)
                from = middle;
            else
                until = middle - 1;
        }

        if (from == value.Length)
            return from;
        int place = TextPlaces.Before(value, from + 1), next = TextPlaces.After(value, place);
        return x - line.StartOf(place) < line.StartOf(next) - x ? place : next;
    }

    private void MoveTo(int place, bool selects = false)
    {
        caret = Math.Min(place, value.Length);
        if (!selects)
            anchor = caret;
        Interface.MarkChanged();
    }

    /// <summary>Puts a text where the caret is; what was selected gives way to it.</summary>
    private void Write(string text)
    {
        var (start, end) = Selection;
        string fitting = TextPlaces.Cut(Readable(text), MaxLength - value.Length + end - start);
        if (fitting.Length > 0)
            Replace(start, end, fitting);
    }

    private void Replace(int start, int end, string text)
    {
        Value = value[..start] + text + value[end..];
        MoveTo(start + text.Length);
    }

    /// <returns>False for a key that does with the command key what it does without, or more of it.</returns>
    private bool Command(Key key)
    {
        var (start, end) = Selection;
        switch (key)
        {
            case Key.A:
                (anchor, caret) = (0, value.Length);
                return true;
            case Key.C or Key.X:
                if (start < end)
                    Engine.Host.Clipboard = value[start..end];
                if (key == Key.X)
                    Replace(start, end, "");
                return true;
            case Key.V:
                Write(Engine.Host.Clipboard);
                return true;
            default:
                return false;
        }
    }

    private void Apply(Key key, bool byWord, bool selects)
    {
        var (start, end) = Selection;
        bool isSelected = start < end;
        int before = byWord ? TextPlaces.WordBefore(value, caret) : TextPlaces.Before(value, caret);
        int after = byWord ? TextPlaces.WordAfter(value, caret) : TextPlaces.After(value, caret);
        switch (key)
        {
            case Key.Backspace:
                Replace(isSelected ? start : before, end, "");
                break;
            case Key.Delete:
                Replace(start, isSelected ? end : after, "");
                break;
            case Key.Left:
                MoveTo(isSelected && !selects ? start : before, selects);
                break;
            case Key.Right:
                MoveTo(isSelected && !selects ? end : after, selects);
                break;
            case Key.Home:
                MoveTo(0, selects);
                break;
            case Key.End:
                MoveTo(value.Length, selects);
                break;
            case Key.Enter or Key.Escape:
                Engine.Interface.Focus(null);
                break;
        }
    }

    private void ShowValue()
    {
        if (Line is { } line)
            (line.IsTyped, line.Value) = (true, value);
        Node.Find("hint")?.Owner.SetActive(value.Length == 0);
    }
}
