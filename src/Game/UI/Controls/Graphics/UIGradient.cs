namespace OrvikClient.UI.Controls;

/// <summary>A rectangle with a colour in each corner.</summary>
public sealed class UIGradient : UIVectorGraphics
{
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private Color leftTop = Color.White;
    private Color rightTop = Color.White;
    private Color leftBottom = Grey;
    private Color rightBottom = Grey;

    public Color LeftTop
    {
        get => leftTop;
        set => Reshape(ref leftTop, value);
    }

    public Color RightTop
    {
        get => rightTop;
        set => Reshape(ref rightTop, value);
    }

    public Color LeftBottom
    {
        get => leftBottom;
        set => Reshape(ref leftBottom, value);
    }

    public Color RightBottom
    {
        get => rightBottom;
        set => Reshape(ref rightBottom, value);
    }

    protected override void DoRenderVertices(FlatMesh mesh, Vector2 rb, Vector2 lt) =>
        AddQuad(mesh, lt, rb, Vector2.UnitY, Vector2.UnitX, leftTop * Color, rightTop * Color, leftBottom * Color, rightBottom * Color);
}
