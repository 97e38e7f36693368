namespace OrvikClient.Catching;

/// <summary>Shoots while the screen is pressed, for players who don't want the wand to decide.</summary>
public sealed class GesturesScreenSensor : Component, IPointerTarget, IStopsPointer
{
    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.Down or PointerEventKind.Up;

    public bool Stops(Vector2 place) => true;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.Up)
            CatchManager.S.CancelShooting();
        else if (!CatchManager.S.IsShooting)
            CatchManager.S.BeginShooting(onButton: false);
    }
}
