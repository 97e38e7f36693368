namespace OrvikClient.UI.Core;

/// <summary>Moves an element out to the edge of the screen where the interface is narrower than that.</summary>
public sealed class ScreenSideLink : Component
{
    public enum ScreenSide
    {
        Left = 0,
        Right = 1,
    }

    public ScreenSide Side { get; set; }

    /// <summary>Each frame, as the window may change its size.</summary>
    protected override void OnUpdate()
    {
        float margin = (WindowManager.S?.DeltaScreenWidth ?? 0) / 2;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { X = Side == ScreenSide.Left ? -margin : margin };
    }
}
