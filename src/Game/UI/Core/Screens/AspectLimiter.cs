namespace OrvikClient.UI.Core;

/// <summary>Keeps the interface's roots to a width on very long screens.</summary>
public sealed class AspectLimiter : Component
{
    public void AdjustSize(RectNode tm)
    {
    }
}
