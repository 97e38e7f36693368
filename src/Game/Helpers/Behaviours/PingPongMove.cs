/*
 * Slides a RectNode's anchored position from where it stood at creation to targetPosition, with
 * the base class supplying the timing and a k between 0 and 1.
 */
namespace OrvikClient.Helpers;

/// <summary>Moves an interface element's anchored position.</summary>
public sealed class PingPongMove : PingPongAnimBase<RectNode>
{
    private readonly Vector2 targetPosition;
    private Vector2 startingPos;

    protected override void InitValues(RectNode node) => startingPos = node.AnchoredPosition;

    protected override void DoAnimate(RectNode node, float k, Ease curve) =>
        node.AnchoredPosition = startingPos + (targetPosition - startingPos) * Easing.Value(curve, k);
}
