namespace OrvikClient.Map;

/// <summary>On an interface element: turns what is previewed as the player drags over it.</summary>
public abstract class PreviewRotator : Component, IPointerTarget, IStopsPointer
{
    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Drag or PointerEventKind.Click;

    public bool Stops(Vector2 place) => Rect.LocalRect.Contains(place);

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Drag)
            Rotate(-data.Delta);
        else
            Click();
    }

    protected abstract void Rotate(Vector2 delta);

    protected virtual void Click()
    {
    }
}
