namespace SceneEngine;

public static class CanvasExtensions
{
    /// <summary>The canvas that an object lies on; none for what is no part of an interface.</summary>
    public static Canvas? GetCanvas(this SceneObject element)
    {
        for (var node = element.Node; node != null; node = node.Parent)
        {
            if (node.Owner.GetComponent<Canvas>() is { } canvas)
                return canvas;
        }

        return null;
    }
}
