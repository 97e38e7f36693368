using OrvikClient.Helpers;

namespace OrvikClient.UI.Controls;

/// <summary>On a strip inside a list: drags along the other direction move the list instead.</summary>
public sealed class UIChildScrollRect : Component, IPointerTarget
{
    [NotCopied]
    private ScrollView _myScrollRect;

    /// <summary>The present drag belongs to the outer list.</summary>
    [NotCopied]
    private bool scrollOther;

    private bool scrollOtherHorizontally;

    /// <summary>The list around it; found when it is not given.</summary>
    public ScrollView? OtherScrollRect { get; set; }

    public bool Wants(PointerEventKind kind) => kind is PointerEventKind.BeginDrag or PointerEventKind.Drag or PointerEventKind.EndDrag;

    public void OnPointer(PointerEventKind kind, PointerData data)
    {
        if (kind == PointerEventKind.BeginDrag)
            OnBeginDrag(data);
        else if (kind == PointerEventKind.Drag)
            OnDrag(data);
        else
            OnEndDrag(data);
    }

    public void OnBeginDrag(PointerData data)
    {
        var way = Vector2.Abs(data.Position - data.PressPosition);
        scrollOther = OtherScrollRect != null && (scrollOtherHorizontally ? way.X > way.Y : way.Y > way.X);
        if (!scrollOther)
            return;
        _myScrollRect.Enabled = false;
        SendOn(PointerEventKind.BeginDrag, data);
    }

    public void OnDrag(PointerData data)
    {
        if (scrollOther)
            SendOn(PointerEventKind.Drag, data);
    }

    public void OnEndDrag(PointerData data)
    {
        if (!scrollOther)
            return;
        scrollOther = false;
        _myScrollRect.Enabled = true;
        SendOn(PointerEventKind.EndDrag, data);
    }

    protected override void OnStart()
    {
        OtherScrollRect ??= Owner.GetComponentInParent<ScrollView>();
        if (OtherScrollRect == null)
        {
            DebugEx.DefaultLog.LogError($"Parent scroll rect is not found for {Owner.FullPath}");
            return;
        }

        _myScrollRect = GetComponent<ScrollView>()!;
        scrollOtherHorizontally = _myScrollRect.Vertical;
        if (_myScrollRect is { Vertical: true, Horizontal: true })
            DebugEx.DefaultLog.LogError("You have added the SecondScrollRect to a scroll view that already has both directions selected");
        if (scrollOtherHorizontally && !OtherScrollRect.Horizontal)
            DebugEx.DefaultLog.LogError("The other scroll rect doesnt support scrolling horizontally");
        else if (!scrollOtherHorizontally && !OtherScrollRect.Vertical)
            DebugEx.DefaultLog.LogError("The other scroll rect doesnt support scrolling vertically");
    }

    /// <summary>Whoever was dragging it does not bring the drag to its end now.</summary>
    protected override void OnDisable()
    {
        if (scrollOther)
            _myScrollRect.Enabled = true;
        scrollOther = false;
    }

    private void SendOn(PointerEventKind kind, PointerData data) => Engine.Interface.Pointer.Send(OtherScrollRect?.Owner, kind, data);
}
