namespace OrvikClient.Catching;

/// <summary>Shoots while the screen is pressed and the hand is free, for players who don't want the wand to decide.</summary>
public sealed class GesturesScreenSensor : Component, IPointerTarget, IStopsPointer
{
    private bool isPressed;

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up;

    public bool Stops(Vector2 place) => true;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        isPressed = kind == PointerEventKind.Down;
        if (!isPressed)
            CatchManager.S.CancelShooting();
    }

    protected override void OnDisable() => isPressed = false;

    protected override void OnUpdate()
    {
        if (isPressed && CatchManager.S is { IsShooting: false, AutoShootController.EnableShooting: true } catching)
            catching.BeginShooting(onButton: false);
    }
}
