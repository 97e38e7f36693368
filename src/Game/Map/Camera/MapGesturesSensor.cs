namespace OrvikClient.Map;

/// <summary>
/// Turns fingers, mouse and wheel over the map into turns, zooms and taps. It belongs on an interface element that lies under all windows.
/// </summary>
public sealed class MapGesturesSensor : Component, IPointerTarget, IStopsPointer
{
    /// <summary>Stands for a finger that stays where the mouse clicked with Control held: dragging then zooms.</summary>
    private const int SimulatedFinger = -100;

    /// <summary>A notch of the wheel brings the camera so much nearer.</summary>
    private const float WheelStep = 0.12f;

    private const float SmallestDistance = 0.001f;

    private int? rotationPointerId;
    private int? zoomPointerId;
    private Vector2 prevRotPos;
    private Vector2 prevZoomPos;
    private float prevZoomDist;

    private static MapEnvironmentController? Rig => MapEnvironmentController.S;

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag
        or PointerEventKind.Click or PointerEventKind.Scroll;

    public bool Stops(Vector2 place) => Rect.LocalRect.Contains(place);

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        switch (kind)
        {
            case PointerEventKind.BeginDrag:
                OnBeginDrag(data);
                break;
            case PointerEventKind.Drag:
                OnDrag(data);
                break;
            case PointerEventKind.EndDrag:
                OnEndDrag(data);
                break;
            case PointerEventKind.Click:
                OnPointerClick(data);
                break;
            default:
                Rig?.OnGestureScale(MathF.Exp(WheelStep * data.Wheel));
                break;
        }
    }

    /// <summary>Fingers that were down when the map went away are not down any more when it returns.</summary>
    protected override void OnDisable() => (rotationPointerId, zoomPointerId) = (null, null);

    private void OnBeginDrag(PointerData data)
    {
        if (rotationPointerId == null)
        {
            BeginRotation(data.Position, data.Id);
        }
        else if (data.Id != rotationPointerId && zoomPointerId == null)
        {
            (zoomPointerId, prevZoomPos) = (data.Id, data.Position);
            prevZoomDist = Math.Max(SmallestDistance, Vector2.Distance(data.Position, prevRotPos));
        }
    }

    private void OnDrag(PointerData data)
    {
        if (data.Id == rotationPointerId)
        {
            Rig?.OnGestureRotate(prevRotPos, data.Position);
            prevRotPos = data.Position;
        }
        else if (data.Id == zoomPointerId)
        {
            prevZoomPos = data.Position;
        }
        else
        {
            return;
        }

        if (zoomPointerId == null)
            return;
        float distance = Math.Max(SmallestDistance, Vector2.Distance(prevZoomPos, prevRotPos));
        Rig?.OnGestureScale(distance / prevZoomDist);
        prevZoomDist = distance;
    }

    private void OnEndDrag(PointerData data)
    {
        if (data.Id == rotationPointerId)
            rotationPointerId = null;
        if (data.Id == zoomPointerId)
            zoomPointerId = null;
    }

    private void OnPointerClick(PointerData data)
    {
        if (Engine.Input.IsHeld(Key.LeftControl))
        {
            BeginRotation(data.Position, SimulatedFinger);
            return;
        }

        if (rotationPointerId == SimulatedFinger)
            (rotationPointerId, zoomPointerId) = (null, null);
        if (data.Id != rotationPointerId && data.Id != zoomPointerId)
            Rig?.OnGestureTap(data.Position);
    }

    private void BeginRotation(Vector2 position, int pointerId)
    {
        (rotationPointerId, prevRotPos) = (pointerId, position);
        prevZoomDist = Math.Max(SmallestDistance, Vector2.Distance(prevZoomPos, position));
    }
}
