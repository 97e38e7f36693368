using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A row of things that can be pressed. Its <see cref="Look"/> names a surface; <c>look.down</c> is shown while it is pressed and
/// <c>look.off</c> (or <c>btn.off</c>) while it cannot be. What stands on it follows the surface's padding.
/// </summary>
[Element(Value = "label")]
public class Button : Row
{
    private string look = "";
    private bool isPressed;
    private bool interactable = true;

    public Button()
    {
        Main = Along.Center;
        Gap = 14;
    }

    /// <summary>The button looks different now: pressed, free, or out of use.</summary>
    public event Action? StateChanged;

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
            if (interactable == value)
                return;
            interactable = value;
            IsClickable = value;
            isPressed = false;
            Refresh();
        }
    }

    public bool IsPressed => isPressed;

    public override bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up or PointerEventKind.Exit or PointerEventKind.Click;

    public override void OnPointer(PointerEventKind kind, PointerData data)
    {
        bool wanted = kind == PointerEventKind.Down && interactable;
        if (kind != PointerEventKind.Click && wanted != isPressed)
        {
            isPressed = wanted;
            Refresh();
        }

        base.OnPointer(kind, data);
    }

    protected internal override void OnDisable()
    {
        isPressed = false;
        Refresh();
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
            Skin = !interactable ? FirstOf(look + ".off", "btn.off") : isPressed ? FirstOf(look + ".down", look) : look;
        StateChanged?.Invoke();
    }

    private static string FirstOf(string wanted, string other) => Theme.Skins.ContainsKey(wanted) ? wanted : other;
}
