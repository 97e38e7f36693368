using System.Numerics;
using Desktop.Drawing;
using MapKit;
using Raylib_cs;

namespace Desktop.Map;

/// <summary>Whether a block of a mesh that lies at an offset is to be drawn.</summary>
internal delegate bool BlockChoice(MeshBlock block, Vector3 offset);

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
    private readonly uint lowness;
    private readonly int indexCount;
    private readonly MeshBlock[] blocks;

    /// <param name="part">What is sent.</param>
    /// <param name="canLieLow">Pieces of it can be pressed down by <see cref="Lower"/>.</param>
    public GpuMesh(MeshPart part, bool canLieLow = false)
    {
        indexCount = part.IndexCount;
        blocks = part.Blocks;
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
        if (canLieLow)
        {
            fixed (byte* first = new byte[part.VertexCount])
                lowness = Rlgl.LoadVertexBuffer(first, part.VertexCount, true);
            Rlgl.SetVertexAttribute(4, 1, UnsignedByte, true, 1, 0);
            Rlgl.EnableVertexAttribute(4);
        }

        fixed (ushort* first = part.Indexes)
            indexes = Rlgl.LoadVertexBufferElement(first, indexCount * sizeof(ushort), false);
        Rlgl.DisableVertexArray();
    }

    public int Bytes { get; }

    /// <summary>Presses some corners down to the ground.</summary>
    /// <param name="first">Their number.</param>
    /// <param name="count">So many follow each other.</param>
    /// <param name="share">1 leaves nothing of their height.</param>
    public void Lower(int first, int count, float share)
    {
        Span<byte> some = stackalloc byte[512];
        some.Fill((byte)(share * byte.MaxValue));
        fixed (byte* data = some)
        {
            for (int at = 0; at < count; at += some.Length)
                Rlgl.UpdateVertexBuffer(lowness, data, Math.Min(some.Length, count - at), first + at);
        }
    }

    /// <summary>Draws some of the blocks; neighbours count as one.</summary>
    /// <param name="offset">Where the mesh lies.</param>
    /// <param name="isWanted">Chooses the blocks.</param>
    /// <param name="isFromSouth">Begins with the southern ones: what hides others should come first.</param>
    public void Draw(Vector3 offset, BlockChoice isWanted, bool isFromSouth = false)
    {
        Span<int> counts = stackalloc int[blocks.Length];
        Span<nint> starts = stackalloc nint[blocks.Length];
        int ranges = 0, end = 0;
        foreach (var block in blocks)
        {
            if (!isWanted(block, offset))
                continue;
            if (ranges == 0 || block.FirstIndex != end)
                starts[ranges++] = block.FirstIndex * sizeof(ushort);
            counts[ranges - 1] += block.IndexCount;
            end = block.FirstIndex + block.IndexCount;
        }

        if (ranges == 0)
            return;
        if (isFromSouth)
        {
            counts[..ranges].Reverse();
            starts[..ranges].Reverse();
        }

        Rlgl.EnableVertexArray(array);
        Gl.DrawRanges(counts[..ranges], starts[..ranges]);
    }

    public void Draw()
    {
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, indexCount, null);
    }

    public void Dispose()
    {
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(lowness);
        Rlgl.UnloadVertexBuffer(indexes);
    }
}
