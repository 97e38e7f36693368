using OrvikClient.Helpers;

namespace OrvikClient.UI.Core.WindowStack;

/// <summary>A layer of the interface: one child of a canvas that windows or overlays hang in.</summary>
public sealed class CanvasStackItem
{
    public CanvasStackItem(Canvas canvas, string childName)
    {
        Canvas = canvas;
        Camera = canvas.Owner.GetComponentInChildren<Camera>(includeInactive: true);
        Root = canvas.Node.Find(childName) as RectNode;
        if (Root == null)
            DebugEx.DefaultLog.LogError($"cannot find '{childName}' object in {Instance.GetFullPath()}");
    }

    public SceneObject Instance => Canvas.Owner;

    public Canvas Canvas { get; }

    /// <summary>Sees the canvas as it lies on the screen.</summary>
    public Camera? Camera { get; }

    public RectNode? Root { get; }
}
