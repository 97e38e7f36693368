namespace SceneEngine;

/// <summary>What a pointer does to an interface element.</summary>
public enum PointerEventKind
{
    Down,
    Up,

    /// <summary>Right before a click, for those whom the click itself may take away.</summary>
    Clicking,

    /// <summary>Pressed and let go over the same element, without a drag between.</summary>
    Click,
    Enter,
    Exit,

    /// <summary>The pointer went down where a drag would go to this element: what glides comes to rest, and may say that the drag has begun.</summary>
    Hold,
    BeginDrag,
    Drag,
    EndDrag,

    /// <summary>The mouse wheel turns over the element.</summary>
    Scroll,
}
