using System.Numerics;

namespace SceneEngine;

/// <summary>Turns fingers and the mouse into events of interface elements. The order within a release is up, click, end of the drag.</summary>
public sealed class PointerInput
{
    private readonly Dictionary<int, PointerData> pointers = [];
    private readonly Interface ui;

    internal PointerInput(Interface ui) => this.ui = ui;

    /// <summary>How far a press may wander, in pixels, before it is a drag.</summary>
    public float DragThreshold { get; set; } = 10;

    /// <summary>The pointer's state; none before it was seen.</summary>
    public PointerData? Find(int id) => pointers.GetValueOrDefault(id);

    /// <summary>Hands an event to the nearest taker from an object upwards, as the pointer itself does.</summary>
    /// <returns>Who took it.</returns>
    public SceneObject? Send(SceneObject? from, PointerEventKind kind, PointerData data)
    {
        var taker = FindTaker(from, kind);
        Deliver(taker, kind, data);
        return taker;
    }

    /// <summary>Clicks on the nearest element from an object upwards that wants it, as the pointer itself does.</summary>
    public void Click(SceneObject? from, PointerData data)
    {
        var taker = FindTaker(from, PointerEventKind.Click);
        Deliver(taker, PointerEventKind.Clicking, data);
        Deliver(taker, PointerEventKind.Click, data);
    }

    internal void Update(Input input)
    {
        var mouse = Get(PointerData.Mouse);
        Move(mouse, input.MousePosition);
        Hover(mouse);
        if (input.Wheel != 0)
        {
            mouse.Wheel = input.Wheel;
            Send(mouse.Over, PointerEventKind.Scroll, mouse);
        }

        if (input.WasButtonPressed(0))
            Press(mouse);
        else if (input.IsButtonHeld(0))
            Drag(mouse);
        if (input.WasButtonReleased(0))
            Release(mouse);

        for (int i = 0; i < input.Touches.Count; i++)
        {
            var touch = input.Touches[i];
            // The mouse is finger 0 as well; it has just been dealt with.
            if (touch.Finger == 0 && (input.IsButtonHeld(0) || input.WasButtonReleased(0)))
                continue;
            var finger = Get(touch.Finger);
            Move(finger, touch.Position);
            if (touch.Phase == TouchPhase.Began)
            {
                Hover(finger);
                Press(finger);
            }
            else if (touch.IsDown)
            {
                Drag(finger);
            }
            else
            {
                Release(finger);
                finger.Over = null;
            }
        }
    }

    private static void Move(PointerData pointer, Vector2 position)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
    }

    private static SceneObject? FindTaker(SceneObject? from, PointerEventKind kind)
    {
        for (var node = from?.Node; node != null; node = node.Parent)
        {
            foreach (var part in node.Owner.Parts)
            {
                if (part is IPointerTarget target && part.IsActive && target.Wants(kind))
                    return node.Owner;
            }
        }

        return null;
    }

    private static void Deliver(SceneObject? taker, PointerEventKind kind, PointerData data)
    {
        if (!taker.IsAlive())
            return;
        // What one part does may change the others.
        var parts = taker!.Components;
        for (int i = 0; i < parts.Count; i++)
        {
            if (parts[i] is not IPointerTarget target || !parts[i].IsActive || !target.Wants(kind))
                continue;
            try
            {
                target.OnPointer(kind, data);
            }
            catch (Exception ex)
            {
                Engine.Report(parts[i], kind.ToString(), ex);
            }
        }
    }

    private PointerData Get(int id)
    {
        if (!pointers.TryGetValue(id, out var pointer))
            pointers[id] = pointer = new PointerData(id);
        return pointer;
    }

    private void Hover(PointerData pointer)
    {
        var over = ui.FindHit(pointer.Position);
        if (over == pointer.Over)
            return;
        if (pointer.Over.IsAlive())
            Send(pointer.Over, PointerEventKind.Exit, pointer);
        pointer.Over = over;
        if (over != null)
            Send(over, PointerEventKind.Enter, pointer);
    }

    private void Press(PointerData pointer)
    {
        pointer.PressPosition = pointer.Position;
        pointer.IsDragging = false;
        pointer.Pressed = pointer.Over;
        pointer.Dragged = FindTaker(pointer.Over, PointerEventKind.Drag);

        // Who presses a button in vain goes on typing.
        if (pointer.Over?.Node.GetComponentInParent<Button>() is not { Interactable: false })
            ui.Focus(pointer.Over);
        Deliver(pointer.Dragged, PointerEventKind.Hold, pointer);
        if (pointer.IsDragging)
            Deliver(pointer.Dragged, PointerEventKind.BeginDrag, pointer);
        else
            Send(pointer.Pressed, PointerEventKind.Down, pointer);
    }

    private void Drag(PointerData pointer)
    {
        if (pointer.Pressed == null || pointer.Dragged == null)
            return;
        if (!pointer.IsDragging)
        {
            if (Vector2.Distance(pointer.Position, pointer.PressPosition) < DragThreshold)
                return;
            pointer.IsDragging = true;
            // The pressed element lets go: it is not meant any more.
            if (FindTaker(pointer.Pressed, PointerEventKind.Up) is { } pressed && pressed != pointer.Dragged)
                Deliver(pressed, PointerEventKind.Up, pointer);
            Deliver(pointer.Dragged, PointerEventKind.BeginDrag, pointer);
        }

        if (pointer.Delta != Vector2.Zero)
            Deliver(pointer.Dragged, PointerEventKind.Drag, pointer);
    }

    private void Release(PointerData pointer)
    {
        var pressed = pointer.Pressed;
        if (pressed.IsAlive())
        {
            if (!pointer.IsDragging)
                Send(pressed, PointerEventKind.Up, pointer);
            var clicked = FindTaker(pressed, PointerEventKind.Click);
            if (!pointer.IsDragging && clicked != null && clicked == FindTaker(ui.FindHit(pointer.Position), PointerEventKind.Click))
                Click(clicked, pointer);
        }

        if (pointer.IsDragging)
            Deliver(pointer.Dragged, PointerEventKind.EndDrag, pointer);
        (pointer.Pressed, pointer.Dragged, pointer.IsDragging) = (null, null, false);
    }
}
