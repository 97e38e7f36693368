using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A row of things that can be pressed. Its <see cref="Look"/> names a surface; <c>look.down</c> is shown while it is pressed, <c>look.over</c>
/// while the mouse is over it, and <c>look.off</c> while it cannot be pressed; <c>btn.off</c> serves all
/// whose names begin with <c>btn</c>. What stands on it follows the surface's padding.
/// </summary>
[Element(Value = "label")]
public class Button : Row
{
    private string look = "";
    private bool isPressed;
    private bool isHovered;
    private bool interactable = true;

    public Button()
    {
        Main = Along.Center;
        Gap = 14;
    }

    public string Look
    {
        get => look;
        set
        {
            look = value;
            Refresh();
        }
    }

    /// <summary>False greys it out; it still stops the pointer.</summary>
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (!SetPropertyUtility.SetStruct(ref interactable, value))
                return;
            IsClickable = value;
            isPressed = false;
            Refresh();
        }
    }

    public ButtonState State =>
        !interactable ? ButtonState.Disabled : isPressed ? ButtonState.Pressed : isHovered ? ButtonState.Highlighted : ButtonState.Normal;

    public override bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up or PointerEventKind.Enter or PointerEventKind.Exit or PointerEventKind.Click;

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        var before = State;
        if (kind != PointerEventKind.Click)
            isPressed = kind == PointerEventKind.Down && interactable;
        if (kind is PointerEventKind.Enter or PointerEventKind.Exit)
            isHovered = kind == PointerEventKind.Enter && data.Id == PointerData.Mouse;
        if (State != before)
            Refresh();

        base.OnPointer(kind, data);
    }

    protected internal override void OnDisable()
    {
        isPressed = isHovered = false;
        Refresh();
    }

    /// <summary>It looks different now.</summary>
    protected virtual void OnStateChanged()
    {
    }

    protected override Vector4 InnerEdges => base.InnerEdges + (Theme.Skins.GetValueOrDefault(Skin ?? "")?.Padding ?? default);

    protected override bool ReadAttribute(string name, string value)
    {
        if (name == "look")
            Expect(value, Theme.Skins, "button look");
        return base.ReadAttribute(name, value);
    }

    private void Refresh()
    {
        if (look.Length > 0)
        {
            Skin = State switch
            {
                ButtonState.Disabled => FirstOf(look + ".off", look.Split('.')[0] + ".off"),
                ButtonState.Pressed => FirstOf(look + ".down", look),
                ButtonState.Highlighted => FirstOf(look + ".over", look),
                _ => look,
            };
        }

        OnStateChanged();
    }

    private static string FirstOf(string wanted, string other) => Theme.Skins.ContainsKey(wanted) ? wanted : other;
}
