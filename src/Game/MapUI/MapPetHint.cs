/*
 * Keeps a sign above the player's pet by projecting the pet's place, raised by posOffset, into the
 * parent's space on each late update, and hides it when it is switched off, the pet is missing or
 * destroyed, or the projection gives null.
 */
using OrvikClient.Helpers;
namespace OrvikClient.MapUI;

/// <summary>The sign over the player's pet, above all labels.</summary>
public sealed class MapPetHint : Component
{
    private readonly Control content;

    /// <summary>From the pet's place, in the world.</summary>
    private readonly Vector3 posOffset = new(0, 2, 0);

    private Node? linkedTransform;
    private bool isVisible;

    public void Init(Node linkedTr)
    {
        linkedTransform = linkedTr;
        UpdatePosition();
    }

    /// <summary>
    /// Only stores the wish; the next UpdatePosition applies it.
    /// </summary>
    public void SetVisible(bool visible) => isVisible = visible;

    protected override void OnLateUpdate() => UpdatePosition();

    private void UpdatePosition()
    {
        var place = isVisible && linkedTransform is { Owner.IsDestroyed: false } pet ? MapItemsHintManager.Project(pet.Position + posOffset, Node.Parent!) : null;
        content.Owner.SetActive(place != null);
        if (place is not { } seen)
            return;
        if (Node.LocalPosition.ToXY() != seen)
            Node.LocalPosition = new Vector3(seen, 0);
        // The check spares a reorder when the sign is last already.
        if (Node.SiblingIndex != Node.Parent!.Children.Count - 1)
            Node.SiblingIndex = int.MaxValue;
    }
}
