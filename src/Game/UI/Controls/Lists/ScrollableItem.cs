namespace OrvikClient.UI.Controls;

/// <summary>Something in a list that can be pressed and by which the list can be dragged.</summary>
public abstract class ScrollableItem : Component, IPointerTarget, IStopsPointer
{
    /// <summary>What drags on this item move; none while it lies in no list.</summary>
    protected abstract ScrollView? MyScrollRect { get; }

    public virtual bool Wants(PointerEventKind kind) => kind switch
    {
        PointerEventKind.Scroll => false,
        PointerEventKind.Hold or PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag => MyScrollRect != null,
        _ => true,
    };

    public bool Stops(Vector2 place) => Rect.LocalRect.Contains(place);

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        switch (kind)
        {
            case PointerEventKind.Down:
                OnPressed(data);
                break;
            case PointerEventKind.Up:
                OnRelease(data);
                break;
            case PointerEventKind.Enter:
                OnMoveIn(data);
                break;
            case PointerEventKind.Exit:
                OnMoveOut(data);
                break;
            case PointerEventKind.Click:
                OnClick(data);
                break;
            default:
                Engine.Interface.Pointer.Send(MyScrollRect?.Owner, kind, data);
                if (kind == PointerEventKind.BeginDrag)
                    OnStartDrag(data);
                else if (kind == PointerEventKind.EndDrag)
                    OnFinishDrag(data);
                break;
        }
    }

    protected abstract void OnClick(PointerData data);

    protected virtual void OnPressed(PointerData data)
    {
    }

    protected virtual void OnRelease(PointerData data)
    {
    }

    protected virtual void OnMoveIn(PointerData data)
    {
    }

    protected virtual void OnMoveOut(PointerData data)
    {
    }

    /// <summary>The press has become a drag; neither a release nor a click follows.</summary>
    protected virtual void OnStartDrag(PointerData data)
    {
    }

    protected virtual void OnFinishDrag(PointerData data)
    {
    }
}
