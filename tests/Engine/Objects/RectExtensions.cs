using SceneEngine;

namespace EngineTests.Objects;

internal static class RectExtensions
{
    public static RectNode Rect(this SceneObject element) => (RectNode)element.Node;
}
