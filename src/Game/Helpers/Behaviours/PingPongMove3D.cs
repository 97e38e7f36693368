/*
 * Blends a node's local position from its value at creation to targetPosition by the eased k, so
 * the target is read in the parent's space.
 */
namespace OrvikClient.Helpers;

/// <summary>Moves an object's local position.</summary>
public sealed class PingPongMove3D : PingPongAnimBase<Node>
{
    private readonly Vector3 targetPosition;
    private Vector3 startingPos;

    protected override void InitValues(Node node) => startingPos = node.LocalPosition;

    protected override void DoAnimate(Node node, float k, Ease curve) =>
        node.LocalPosition = startingPos + (targetPosition - startingPos) * Easing.Value(curve, k);
}
