using SkiaSharp;

namespace OrvikClient.UI.Controls;

/// <summary>A graphic that builds its own triangles, anew only when something about it has changed.</summary>
public abstract class UIVectorGraphics : Control
{
    private Texture? m_Texture;

    [NotCopied]
    private readonly FlatMesh mesh = new();

    [NotCopied]
    private SKRect builtFor;

    [NotCopied]
    private Color builtIn;

    /// <summary>White when there is none.</summary>
    public Texture? texture
    {
        get => m_Texture;
        set => Reshape(ref m_Texture, value);
    }

    /// <param name="mesh">Empty.</param>
    /// <param name="rb">The lower right corner.</param>
    /// <param name="lt">The upper left corner.</param>
    protected abstract void DoRenderVertices(FlatMesh mesh, Vector2 rb, Vector2 lt);

    protected override void Paint(Brush brush, SKRect area)
    {
        if (builtFor != area || builtIn != Color)
        {
            (builtFor, builtIn) = (area, Color);
            mesh.Clear();
            DoRenderVertices(mesh, new Vector2(area.Right, -area.Bottom), new Vector2(area.Left, -area.Top));
        }

        brush.DrawMesh(mesh, area, m_Texture);
    }

    /// <summary>Sets a member that the triangles depend on.</summary>
    protected void Reshape<T>(ref T field, T value)
    {
        MarkReshaped();
        Show(ref field, value);
    }

    protected void MarkReshaped() => builtFor = default;

    protected static void AddQuad(FlatMesh mesh, Vector2 corner1, Vector2 corner2, Vector2 uvCorner1, Vector2 uvCorner2, Color color) =>
        AddQuad(mesh, corner1, corner2, uvCorner1, uvCorner2, color, color, color, color);

    protected static void AddQuad(
        FlatMesh mesh, Vector2 lt, Vector2 rb, Vector2 uvLT, Vector2 uvRB, Color cLT, Color cRT, Color cLB, Color cRB)
    {
        int s = mesh.AddVertex(lt, uvLT, cLT);
        mesh.AddVertex(new Vector2(rb.X, lt.Y), new Vector2(uvRB.X, uvLT.Y), cRT);
        mesh.AddVertex(rb, uvRB, cRB);
        mesh.AddVertex(new Vector2(lt.X, rb.Y), new Vector2(uvLT.X, uvRB.Y), cLB);
        mesh.AddTriangle(s, s + 2, s + 1);
        mesh.AddTriangle(s + 3, s + 2, s);
    }
}
