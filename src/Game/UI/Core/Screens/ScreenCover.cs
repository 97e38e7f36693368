namespace OrvikClient.UI.Core;

/// <summary>
/// Makes an element in the middle of a window as large as the whole screen, which may be broader than the window: <c>&lt;Box at="c"
/// skin="shade"&gt;&lt;ScreenCover/&gt;&lt;/Box&gt;</c>.
/// </summary>
public sealed class ScreenCover : Component
{
    protected override void OnEnable() => Fit();

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        if (Owner.GetCanvas() is { } canvas)
            Rect.Size = canvas.Rect.Size;
    }
}
