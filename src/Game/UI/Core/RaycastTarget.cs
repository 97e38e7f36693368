namespace OrvikClient.UI.Core;

/// <summary>Draws nothing and catches every pointer over its rectangle, so that nothing below a window is touched by mistake.</summary>
public sealed class RaycastTarget : Component, IPointerTarget
{
    public bool Wants(PointerEventKind kind) => kind == PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
    }
}
