using System.Buffers;
using System.Numerics;

namespace MapKit;

/// <summary>
/// Growing arrays of vertices and triangles, small enough for 16-bit indexes. The arrays are borrowed:
/// a walk builds hundreds of tiles, and clearing up after each would stop the game for a moment.
/// What is added between two calls of <see cref="Begin"/> is one body and stays together when the part is sorted into blocks.
/// </summary>
public sealed class MeshPart
{
    /// <summary>Whoever needs more room starts another part.</summary>
    public const int MostVertices = 65_000;

    private MapVertex[] vertices = [];
    private ushort[] indexes = [];
    private int[] bodies = [];
    private int bodyCount;

    public int VertexCount { get; private set; }

    public int IndexCount { get; private set; }

    public Span<MapVertex> Vertices => vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<ushort> Indexes => indexes.AsSpan(0, IndexCount);

    /// <summary>The triangles in groups that lie close together; none until <see cref="SortIntoBlocks"/>.</summary>
    public MeshBlock[] Blocks { get; private set; } = [];

    public void Begin()
    {
        if (bodyCount == bodies.Length)
            Grow(ref bodies);
        bodies[bodyCount++] = IndexCount;
    }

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
        Return(ref bodies);
        VertexCount = IndexCount = bodyCount = 0;
    }

    /// <summary>Brings the triangles of each block of a tile together. A body belongs where its first corner lies.</summary>
    /// <param name="isFlat">What comes later lies on top: bodies of another colour don't change places.</param>
    public void SortIntoBlocks(bool isFlat)
    {
        var sorted = Store<ushort>.Pool.Rent(Math.Max(1, IndexCount));
        var blocks = new List<MeshBlock>();
        for (int first = 0, end; first < bodyCount; first = end)
        {
            end = first + 1;
            while (end < bodyCount && (!isFlat || FirstCorner(end).Swatch == FirstCorner(first).Swatch))
                end++;
            Sort(first, end, sorted, blocks);
        }

        Return(ref indexes);
        indexes = sorted;
        Blocks = [.. blocks];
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

    private int BodyEnd(int body) => body + 1 < bodyCount ? bodies[body + 1] : IndexCount;

    private MapVertex FirstCorner(int body) => bodies[body] < IndexCount ? vertices[indexes[bodies[body]]] : default;

    private void Sort(int firstBody, int endBody, ushort[] sorted, List<MeshBlock> blocks)
    {
        Span<int> ends = stackalloc int[MeshBlock.Count];
        for (int i = firstBody; i < endBody; i++)
            ends[MeshBlock.At(FirstCorner(i).Position)] += BodyEnd(i) - bodies[i];
        int first = bodies[firstBody];
        for (int i = 0; i < MeshBlock.Count; i++)
        {
            int count = ends[i];
            ends[i] = first;
            first += count;
        }

        for (int i = firstBody; i < endBody; i++)
        {
            var body = Indexes[bodies[i]..BodyEnd(i)];
            ref int end = ref ends[MeshBlock.At(FirstCorner(i).Position)];
            body.CopyTo(sorted.AsSpan(end));
            end += body.Length;
        }

        first = bodies[firstBody];
        for (int i = 0; i < MeshBlock.Count; i++)
        {
            if (first < ends[i])
                blocks.Add(Block(i, sorted.AsSpan(first..ends[i]), first));
            first = ends[i];
        }
    }

    private MeshBlock Block(int number, ReadOnlySpan<ushort> corners, int first)
    {
        var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
        foreach (ushort index in corners)
        {
            min = Vector3.Min(min, vertices[index].Position);
            max = Vector3.Max(max, vertices[index].Position);
        }

        return new(number, first, corners.Length, min, max);
    }

    private static void Grow<T>(ref T[] array)
    {
        var bigger = Store<T>.Pool.Rent(Math.Max(1024, array.Length * 2));
        array.CopyTo(bigger, 0);
        Return(ref array);
        array = bigger;
    }

    private static void Return<T>(ref T[] array)
    {
        if (array.Length > 0)
            Store<T>.Pool.Return(array);
        array = [];
    }

    /// <summary>Keeps enough for the tiles that come while somebody walks; what the first ones need beyond that is not held for ever.</summary>
    private static class Store<T>
    {
        // Where an array is missing the pool gives one of twice the length, and no part can fill more vertices than this.
        private static readonly int Longest = typeof(T) == typeof(MapVertex) ? 1 << 16 : 1 << 19;

        public static readonly ArrayPool<T> Pool = ArrayPool<T>.Create(Longest, maxArraysPerBucket: 4);
    }
}
