using Raylib_cs;

namespace Desktop.Drawing;

/// <summary>Vertices and triangles on the graphics card.</summary>
internal sealed unsafe class VertexArray : IDisposable
{
    private readonly uint array;
    private readonly uint vertices;
    private readonly uint corners;

    private VertexArray(uint array, uint vertices, uint corners, int count)
    {
        (this.array, this.vertices, this.corners) = (array, vertices, corners);
        CornerCount = count;
    }

    /// <summary>Three corners a triangle.</summary>
    public int CornerCount { get; private set; }

    /// <param name="layout">What the shader finds in each vertex, by location.</param>
    public static VertexArray Load<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<ushort> corners, params ReadOnlySpan<Attribute> layout)
        where T : unmanaged
    {
        uint array = Rlgl.LoadVertexArray(), vertexBuffer, cornerBuffer;
        Rlgl.EnableVertexArray(array);
        fixed (T* first = vertices)
            vertexBuffer = Rlgl.LoadVertexBuffer(first, vertices.Length * sizeof(T), false);
        for (int i = 0; i < layout.Length; i++)
        {
            var (count, type, isShare, offset) = layout[i];
            Rlgl.SetVertexAttribute((uint)i, count, type, isShare, sizeof(T), offset);
            Rlgl.EnableVertexAttribute((uint)i);
        }

        fixed (ushort* first = corners)
            cornerBuffer = Rlgl.LoadVertexBufferElement(first, corners.Length * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
        return new VertexArray(array, vertexBuffer, cornerBuffer, corners.Length);
    }

    /// <summary>Replaces the vertices; the triangles stay.</summary>
    public void Fill<T>(ReadOnlySpan<T> values)
        where T : unmanaged => Gl.Fill(vertices, values);

    /// <summary>Replaces everything.</summary>
    public void Fill<T>(ReadOnlySpan<T> newVertices, ReadOnlySpan<ushort> newCorners)
        where T : unmanaged
    {
        Gl.Fill(vertices, newVertices);
        Gl.Fill(corners, newCorners);
        CornerCount = newCorners.Length;
    }

    public void Draw() => Draw(0, CornerCount);

    public void Draw(int firstCorner, int count)
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(firstCorner, count, null);
    }

    /// <summary>The shader tells the copies apart by their number.</summary>
    public void DrawCopies(int copies)
    {
        Rlgl.EnableVertexArray(array);
        Gl.DrawCopies(CornerCount, copies);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(corners);
    }

    /// <param name="Count">Numbers a vertex.</param>
    /// <param name="Type">A type of <see cref="Gl"/>.</param>
    /// <param name="IsShare">Whole numbers become 0 to 1, or -1 to 1.</param>
    /// <param name="Offset">Bytes from the beginning of the vertex.</param>
    public readonly record struct Attribute(int Count, int Type, bool IsShare, int Offset);
}
