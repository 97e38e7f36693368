namespace SceneEngine;

/// <summary>Shows a <see cref="SceneEngine.Mesh"/>.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    public override Bounds Bounds => (Mesh?.Bounds ?? default).Transform(Node.ToWorld);
}
