using System.Numerics;

namespace MapKit;

/// <summary>Growing arrays of vertices and triangles, small enough for 16-bit indexes.</summary>
public sealed class MeshPart
{
    /// <summary>Whoever needs more room starts another part.</summary>
    public const int MostVertices = 65_000;

    private MapVertex[] vertices = new MapVertex[256];
    private ushort[] indexes = new ushort[768];

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public Span<MapVertex> Vertices => vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<ushort> Indexes => indexes.AsSpan(0, IndexCount);

    public int Add(in MapVertex vertex)
    {
        if (VertexCount == vertices.Length)
            Array.Resize(ref vertices, VertexCount * 2);
        vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (IndexCount + 3 > indexes.Length)
            Array.Resize(ref indexes, indexes.Length * 2);
        indexes[IndexCount++] = (ushort)a;
        indexes[IndexCount++] = (ushort)b;
        indexes[IndexCount++] = (ushort)c;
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
}
