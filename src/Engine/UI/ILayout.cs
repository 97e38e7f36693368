namespace SceneEngine;

/// <summary>A part that decides how large or where rectangles are: its own, or those of its children. See <see cref="RectNode.RebuildLayout"/>.</summary>
public interface ILayout
{
    /// <summary>Brings them in order now. What lies below has been done before.</summary>
    void Rebuild();
}
