/*
 * Builds a mesh of coloured triangles around the middle of the rectangle, either a fan from one
 * centre vertex or a band between two rims. Vertices are added first and joined by index
 * afterwards, so the order of adding and the index sums must change together.
 */
namespace OrvikClient.UI.Controls;

/// <summary>An ellipse or a ring whose colour changes from the inside to the rim.</summary>
public sealed class UICircle : UIVectorGraphics
{
    private Color innerColor = Color.White;
    private Color borderColor = Color.White;
    private float circleWidth;
    private int numSegments = 32;

    public Color InnerColor
    {
        get => innerColor;
        set => Reshape(ref innerColor, value);
    }

    public Color BorderColor
    {
        get => borderColor;
        set => Reshape(ref borderColor, value);
    }

    /// <summary>How broad the ring is; 0 fills the ellipse.</summary>
    public float CircleWidth
    {
        get => circleWidth;
        set => Reshape(ref circleWidth, value);
    }

    public int NumSegments
    {
        get => numSegments;
        set => Reshape(ref numSegments, value);
    }

    protected override void DoRenderVertices(FlatMesh mesh, Vector2 rb, Vector2 lt)
    {
        // Fewer than three segments enclose no area, so nothing is drawn.
        if (numSegments < 3)
            return;
        // Half the size on each axis: 100 by 60 with a width of 10 gives outer (50, 30) and inner
        // (40, 20).
        Vector2 middle = (rb + lt) / 2, outer = Vector2.Abs(lt - rb) / 2, inner = outer - new Vector2(circleWidth);
        bool isRing = circleWidth > 0;
        int centre = isRing ? 0 : PushVertex(mesh, middle, innerColor);
        for (int k = 0; k < numSegments; k++)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / numSegments);
            var way = new Vector2(cos, sin);
            if (isRing)
                PushVertex(mesh, middle + inner * way, innerColor);
            PushVertex(mesh, middle + outer * way, borderColor);
        }

        for (int k = 0; k < numSegments; k++)
        {
            // The remainder closes the shape: with 32 segments, k = 31 joins back to 0.
            int next = (k + 1) % numSegments;
            if (isRing)
            {
                // In a ring, point k has its inner vertex at 2k and its outer one at 2k + 1; two
                // triangles fill each segment.
                mesh.AddTriangle(2 * k, 2 * next, 2 * k + 1);
                mesh.AddTriangle(2 * next, 2 * next + 1, 2 * k + 1);
            }
            else
            {
                mesh.AddTriangle(centre, 1 + k, 1 + next);
            }
        }
    }

    private int PushVertex(FlatMesh mesh, Vector2 point, Color color) => mesh.AddVertex(point, default, color * Color);
}
