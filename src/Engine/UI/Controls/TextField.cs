using System.Globalization;
using SkiaSharp;

namespace SceneEngine;

/// <summary>
/// A line that the player types. The text named <c>text</c> inside it shows it, <c>hint</c> is there while it is empty. A click gives it
/// the keyboard; Enter, Escape and a click elsewhere take it away. What is pasted takes the place of all that was there.
/// </summary>
[Element(Value = nameof(Value))]
public sealed class TextField : Control
{
    private string value = "";

    [NotCopied]
    private int caret;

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
            string wanted = Cut(value, MaxLength);
            if (wanted == this.value)
                return;
            this.value = wanted;
            caret = IsFocused ? Cut(wanted, caret).Length : wanted.Length;
            isChanged = true;
            ShowValue();
            Changed?.Invoke(wanted);
        }
    }

    private bool IsFocused => Engine.Interface.Focused == Owner;

    public override bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click;

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        caret = value.Length;
        isChanged = false;
        base.OnPointer(kind, data);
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
        if (Readable(input.PastedText) is { Length: > 0 } pasted)
        {
            Value = pasted;
            caret = value.Length;
        }

        string typed = Readable(input.TypedText);
        if (typed.Length > 0 && value.Length < MaxLength)
        {
            typed = Cut(typed, MaxLength - value.Length);
            int place = caret + typed.Length;
            Value = value.Insert(caret, typed);
            caret = place;
        }

        foreach (var key in input.StruckKeys)
            Apply(key);
        // The caret blinks.
        Interface.MarkChanged();
    }

    protected override void Paint(Brush brush, SKRect area)
    {
        if (!IsFocused || Frame.UnscaledTime % 1 > 0.5f || Node.Find("text")?.Owner.GetComponent<Text>() is not { } text)
            return;
        // In an empty field it stands where the hint begins.
        var style = brush.Theme.FindText(text.Style);
        var hint = value.Length > 0 ? null : Node.Find("hint")?.Owner.GetComponent<Text>();
        var shown = hint ?? text;
        float free = text.Rect.Size.X - WidthOf(brush.Theme.FindText(shown.Style), shown.Shown), before = hint == null ? WidthOf(style, value[..caret]) + 2 : -6;
        float x = area.Left + text.Rect.LocalRect.X + text.Rect.LocalPosition.X - Rect.LocalRect.X + free * (int)shown.Align / 2 + before;
        using var paint = new SKPaint { Color = style.Colors[0].WithAlpha((byte)(style.Colors[0].Alpha * brush.Alpha)), StrokeWidth = 3 };
        brush.Canvas.DrawLine(x, area.MidY - style.Size / 2, x, area.MidY + style.Size / 2, paint);
    }

    private static string Readable(string text) => string.Concat(text.Where(x => !char.IsControl(x)));

    private static float WidthOf(TextStyle style, string text) => style.Face.Shape(text, style.Size, style.Tracking).Width;

    /// <summary>So much of a text as fits. Signs that are written with several <c>char</c>s stay whole, here and while the caret moves.</summary>
    private static string Cut(string text, int most) => text.Length <= most ? text : text[..StartOfCharacter(text, most + 1)];

    /// <summary>Where the character begins that reaches up to a place or across it.</summary>
    private static int StartOfCharacter(string text, int place)
    {
        int start = 0;
        for (int next = 0; next < place; next += StringInfo.GetNextTextElementLength(text, next))
            start = next;
        return start;
    }

    private void Apply(Key key)
    {
        switch (key)
        {
            case Key.Backspace when caret > 0:
                int end = caret;
                caret = StartOfCharacter(value, end);
                Value = value.Remove(caret, end - caret);
                break;
            case Key.Delete when caret < value.Length:
                Value = value.Remove(caret, StringInfo.GetNextTextElementLength(value, caret));
                break;
            case Key.Left:
                caret = StartOfCharacter(value, caret);
                break;
            case Key.Right:
                caret += StringInfo.GetNextTextElementLength(value.AsSpan(caret));
                break;
            case Key.Home:
                caret = 0;
                break;
            case Key.End:
                caret = value.Length;
                break;
            case Key.Enter or Key.Escape:
                Engine.Interface.Focus(null);
                break;
        }
    }

    private void ShowValue()
    {
        if (Node.Find("text")?.Owner.GetComponent<Text>() is { } text)
            text.Value = value;
        Node.Find("hint")?.Owner.SetActive(value.Length == 0);
    }
}
