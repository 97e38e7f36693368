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
        var screen = Engine.Screen.Size;
        float ratio = MathF.Max(screen.X, screen.Y) / MathF.Min(screen.X, screen.Y);
        if (ratio >= AspectRatio)
            tm.Size = tm.Size with { X = (RefTM ?? Rect).SizeOffset.X };
        else
            tm.SizeOffset = Vector2.Zero;
    }
}
