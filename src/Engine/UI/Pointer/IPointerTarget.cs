namespace SceneEngine;

/// <summary>
/// A part that answers to the pointer. An event goes to the nearest object, from the one that was hit upwards, with a part that wants it;
/// all parts of that object that want it get it.
/// </summary>
public interface IPointerTarget
{
    bool Wants(PointerEventKind kind);

    void OnPointer(PointerEventKind kind, PointerData data);
}
