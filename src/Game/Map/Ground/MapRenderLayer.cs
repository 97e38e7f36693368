using OrvikClient.Helpers;

namespace OrvikClient.Map;

/// <summary>
/// Circles on the map's ground, all in one mesh and as high above it as the layer is. Whoever wants some draws them whenever <see cref="OnRender"/> asks,
/// and asks for that by <see cref="InvalidateMesh"/> when his have changed.
/// </summary>
public sealed class MapRenderLayer : Component
{
    /// <summary>Houses and trees stand before the circles; what shines through comes after them.</summary>
    private const int BeforeEffects = -10;

    private readonly Material material = new(Shaders.Unlit);
    private readonly Mesh mesh = new();

    private Vector3[] vertices = new Vector3[256];
    private uint[] colors = new uint[256];
    private ushort[] triangles = new ushort[256];
    private int vertexCount;
    private int indexCount;
    private bool needRebuild = true;

    public event Action<MapRenderLayer>? OnRender;

    /// <summary>The circles are drawn anew with the next frame.</summary>
    public void InvalidateMesh() => needRebuild = true;

    /// <returns>The vertex's number.</returns>
    public int PushVertex(Vector3 position, Color color)
    {
        if (vertexCount == vertices.Length)
        {
            Array.Resize(ref vertices, vertexCount * 2);
            Array.Resize(ref colors, vertexCount * 2);
        }

        (vertices[vertexCount], colors[vertexCount]) = (position, color.ToRgba8());
        return vertexCount++;
    }

    public void PushTriangle(int a, int b, int c)
    {
        if (indexCount + 3 > triangles.Length)
            Array.Resize(ref triangles, triangles.Length * 2);
        (triangles[indexCount], triangles[indexCount + 1], triangles[indexCount + 2]) = ((ushort)a, (ushort)b, (ushort)c);
        indexCount += 3;
    }

    /// <summary>A disc, or a ring, with a border along its outer edge. The colour runs from the inner edge to the border.</summary>
    /// <param name="fadeFromCenter">The inner edge of a ring has the colour that a whole disc would have there.</param>
    /// <param name="strength">How much is seen of the outer edge at a point of it, from 0 to 1; all of it when missing.</param>
    public void BuildCircle(
        Vector3 center, float minRadius, float maxRadius, int sides, float borderWidth, Color centerColor, Color sideColor, Color borderColor, bool fadeFromCenter,
        Func<Vector3, float>? strength = null)
    {
        // The mesh counts to 65535; circles of creatures far away are the last ones and go without.
        if (sides < 3 || vertexCount + (sides + 1) * 4 > Mesh.MostVertices)
            return;
        var innerColor = fadeFromCenter ? Color.Lerp(centerColor, sideColor, minRadius / maxRadius) : centerColor;
        float border = Math.Max(minRadius, maxRadius - borderWidth);
        center -= Node.Position with { Y = 0 };
        int first = vertexCount;
        for (int i = 0; i <= sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            var way = new Vector3(cos, 0, sin);
            int inner = PushVertex(center + way * minRadius, innerColor);
            float seen = strength?.Invoke(Node.Position with { Y = 0 } + center + way * maxRadius) ?? 1;
            PushVertex(center + way * border, sideColor.MulA(seen));
            PushVertex(center + way * border, borderColor.MulA(seen));
            PushVertex(center + way * maxRadius, borderColor.MulA(seen));
            if (inner == first)
                continue;
            PushTriangle(inner - 4, inner + 1, inner - 3);
            if (minRadius > 0)
                PushTriangle(inner - 4, inner, inner + 1);
            PushTriangle(inner - 2, inner + 2, inner + 3);
            PushTriangle(inner - 2, inner + 3, inner - 1);
        }
    }

    protected override void OnCreate()
    {
        var shown = new SceneObject("viewRoot", Node) { Layer = Owner.Layer }.AddComponent<MeshRenderer>();
        (shown.Mesh, shown.SharedMaterial, shown.CastsShadows, shown.Order) = (mesh, material, false, BeforeEffects);
    }

    protected override void OnLateUpdate()
    {
        if (!needRebuild)
            return;
        needRebuild = false;
        vertexCount = indexCount = 0;
        OnRender?.Invoke(this);
        mesh.Set(vertices.AsMemory(0, vertexCount), triangles.AsMemory(0, indexCount), colors.AsMemory(0, vertexCount));
    }
}
