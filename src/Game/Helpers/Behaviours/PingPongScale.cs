/*
 * Blends one even scale from the value at creation to targetScale; the start is read from X alone
 * and written to all axes.
 */
namespace OrvikClient.Helpers;

/// <summary>Grows and shrinks an object.</summary>
public sealed class PingPongScale : PingPongAnimBase<Node>
{
    private readonly float targetScale = 2;
    private float startingScale;

    protected override void InitValues(Node node) => startingScale = node.GetLocalScale();

    protected override void DoAnimate(Node node, float k, Ease curve) =>
        node.SetLocalScale(Easing.Value(curve, startingScale, targetScale, k));
}
