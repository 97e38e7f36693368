using System.Buffers;
using System.Numerics;

namespace MapKit;

/// <summary>
/// Growing arrays of vertices and triangles, small enough for 16-bit indexes. The arrays are borrowed:
/// a walk builds hundreds of tiles, and clearing up after each would stop the game for a moment.
/// </summary>
public sealed class MeshPart
{
    /// <summary>Whoever needs more room starts another part.</summary>
    public const int MostVertices = 65_000;

    private MapVertex[] vertices = [];
    private ushort[] indexes = [];

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public Span<MapVertex> Vertices => vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<ushort> Indexes => indexes.AsSpan(0, IndexCount);

    public int Add(in MapVertex vertex)
    {
        if (VertexCount == vertices.Length)
            Grow(ref vertices);
        vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (IndexCount + 3 > indexes.Length)
            Grow(ref indexes);
        indexes[IndexCount++] = (ushort)a;
        indexes[IndexCount++] = (ushort)b;
        indexes[IndexCount++] = (ushort)c;
    }

    /// <summary>Gives the arrays back once nobody reads them any more.</summary>
    public void Release()
    {
        Return(ref vertices);
        Return(ref indexes);
        VertexCount = IndexCount = 0;
    }

    /// <summary>A flat face with its own corners, counter-clockwise seen from outside.</summary>
    public int Face(ReadOnlySpan<Vector3> corners, Swatch swatch, byte seed, Surface surface = Surface.Plain, byte shade = 255)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        normal = normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY;
        int first = VertexCount;
        foreach (var corner in corners)
            Add(new(corner, normal, swatch, shade, seed, surface));
        for (int i = 2; i < corners.Length; i++)
            Triangle(first, first + i - 1, first + i);
        return first;
    }

    private static void Grow<T>(ref T[] array)
    {
        var bigger = ArrayPool<T>.Shared.Rent(Math.Max(1024, array.Length * 2));
        array.CopyTo(bigger, 0);
        Return(ref array);
        array = bigger;
    }

    private static void Return<T>(ref T[] array)
    {
        if (array.Length > 0)
            ArrayPool<T>.Shared.Return(array);
        array = [];
    }
}
