using OrvikClient.Fx;

namespace OrvikClient.UI.Core;

/// <summary>Gives the interface a fixed width on screens of a long shape, lying ones included; the world goes on beside it.</summary>
public sealed class AspectLimiter : Component
{
    /// <summary>As wide as the interface is then; the object itself unless another one is named.</summary>
    public RectNode? RefTM { get; set; }

    /// <summary>The longer side by the shorter one from which on a screen is long.</summary>
    public float AspectRatio { get; set; } = 1;

    public void AdjustSize(RectNode tm)
    {
        bool isLong = GfxUtils.AspectRatio() >= AspectRatio;
        tm.SetAnchors(new Vector2(isLong ? 0.5f : 0, 0), new Vector2(isLong ? 0.5f : 1, 1));
        tm.SizeOffset = new Vector2(isLong ? (RefTM ?? Rect).SizeOffset.X : 0, 0);
    }
}
