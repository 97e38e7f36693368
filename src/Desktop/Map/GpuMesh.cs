using MapKit;
using Raylib_cs;

namespace Desktop.Map;

/// <summary>A mesh of the map on the graphics card.</summary>
internal sealed unsafe class GpuMesh : IDisposable
{
    private const int Float = 0x1406;
    private const int SignedByte = 0x1400;
    private const int UnsignedByte = 0x1401;
    private const int Short = 0x1402;

    private readonly uint array;
    private readonly uint vertices;
    private readonly uint indexes;
    private readonly int indexCount;

    public GpuMesh(MeshPart part)
    {
        indexCount = part.IndexCount;
        Bytes = (part.VertexCount * MapVertex.Size) + (indexCount * sizeof(ushort));
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        fixed (MapVertex* first = part.Vertices)
            vertices = Rlgl.LoadVertexBuffer(first, part.VertexCount * MapVertex.Size, false);
        Rlgl.SetVertexAttribute(0, 3, Float, false, MapVertex.Size, 0);
        Rlgl.SetVertexAttribute(1, 4, SignedByte, true, MapVertex.Size, 12);
        Rlgl.SetVertexAttribute(2, 4, UnsignedByte, false, MapVertex.Size, 16);
        Rlgl.SetVertexAttribute(3, 2, Short, false, MapVertex.Size, 20);
        for (uint i = 0; i < 4; i++)
            Rlgl.EnableVertexAttribute(i);
        fixed (ushort* first = part.Indexes)
            indexes = Rlgl.LoadVertexBufferElement(first, indexCount * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public int Bytes { get; }

    public void Draw()
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, indexCount, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indexes);
    }
}
