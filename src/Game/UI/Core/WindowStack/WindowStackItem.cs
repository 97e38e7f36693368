using OrvikClient.Fx;
using OrvikClient.Helpers;

namespace OrvikClient.UI.Core.WindowStack;

/// <summary>A window that the manager knows, open or closed.</summary>
public sealed class WindowStackItem(SceneObject root, Type type, SceneObject template)
{
    public WindowVisibleState VisibleState { get; set; }

    public SceneObject Root { get; } = root;

    /// <summary>The class it was opened as.</summary>
    public Type Type { get; } = type;

    /// <summary>What it was made from.</summary>
    public SceneObject Template { get; } = template;

    public BaseWindow Window { get; } = root.GetExistingComponent<BaseWindow>()!;

    /// <summary>Made at its first blurred showing.</summary>
    public BlurredBGRoot? BlurredImage { get; set; }

    /// <summary>What lay behind the window; kept so that the next opening has a place for it.</summary>
    public Texture? ScreenShot { get; private set; }

    public WindowStyle WindowStyle => Window.WindowStyle;

    public void TakeScreenShot()
    {
        var picture = ScreenShot;
        RTManager.S?.MakeBlurredScreenShot(ref picture);
        ScreenShot = picture;
    }

    public override string ToString() => $"[{Window.GetType().FullName}]";
}
