/*
 * Turns pointer events into a click or a hold. Down starts a new press and OnUpdate counts its
 * length; whichever of Click or the time limit comes first sets isUsed, which shuts out the other.
 */
namespace OrvikClient.Battle;

/// <summary>Tells a tap from a hold. A press is one of them, never both.</summary>
public sealed class BeginDragBehaviour : Component, IPointerTarget
{
    private readonly float holdWaitPeriod = 1;

    private float heldSeconds;
    private bool isDown;
    private bool isUsed;

    public event Action? OnClickEvent;

    public event Action? OnHoldEvent;

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up or PointerEventKind.Click;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        switch (kind)
        {
            case PointerEventKind.Down:
                (heldSeconds, isDown, isUsed) = (0, true, false);
                break;
            case PointerEventKind.Up:
                // isUsed stays as it is, so a Click that follows the release of a long hold is
                // still swallowed.
                isDown = false;
                break;
            case PointerEventKind.Click when !isUsed:
                isUsed = true;
                OnClickEvent?.Invoke();
                break;
        }
    }

    protected override void OnUpdate()
    {
        // Time is added just while the press is down and undecided, because || stops early.
        if (!isDown || isUsed || (heldSeconds += Frame.UnscaledDelta) <= holdWaitPeriod)
            return;
        isUsed = true;
        OnHoldEvent?.Invoke();
    }
}
