using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using System.Runtime.InteropServices;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>
/// A mesh on the graphics card; what it lacks is white, upright and at zero. A large one is cut into pieces that lie together, because mostly
/// only a few of them are seen.
/// </summary>
internal sealed class SentMesh : IDisposable
{
    private const int PieceTriangles = 1500;

    private static readonly VertexArray.Attribute[] Layout =
        [new(3, Gl.Float, false, 0), new(3, Gl.Float, false, 12), new(2, Gl.Float, false, 24), new(4, Gl.UnsignedByte, true, 32)];

    private readonly List<Piece> pieces = [];
    private VertexArray array;

    public SentMesh(Mesh mesh) => Send(mesh);

    /// <summary>Sends it again after it has changed, as some meshes do every frame.</summary>
    [MemberNotNull(nameof(array))]
    public void Send(Mesh mesh)
    {
        pieces.Clear();
        ReadOnlySpan<Vector3> positions = mesh.Positions.Span, normals = mesh.Normals.Span;
        var places = mesh.TextureCoordinates.Span;
        var colors = mesh.Colors.Span;
        var vertexStore = ArrayPool<Vertex>.Shared.Rent(positions.Length);
        var triangleStore = ArrayPool<Triangle>.Shared.Rent(mesh.Triangles.Length / 3);
        var vertices = vertexStore.AsSpan(0, positions.Length);
        for (int i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new Vertex(
                positions[i], normals.IsEmpty ? Vector3.UnitY : normals[i], places.IsEmpty ? default : places[i], colors.IsEmpty ? uint.MaxValue : colors[i]);
        }

        var triangles = triangleStore.AsSpan(0, mesh.Triangles.Length / 3);
        MemoryMarshal.Cast<ushort, Triangle>(mesh.Triangles.Span).CopyTo(triangles);
        Cut(triangles, 0, positions);
        var corners = MemoryMarshal.Cast<Triangle, ushort>(triangles);
        if (array == null)
            array = VertexArray.Load<Vertex>(vertices, corners, Layout);
        else
            array.Fill<Vertex>(vertices, corners);
        ArrayPool<Vertex>.Shared.Return(vertexStore);
        ArrayPool<Triangle>.Shared.Return(triangleStore);
    }

    public void DrawCopies(int copies) => array.DrawCopies(copies);

    /// <summary>Draws what the camera sees of it.</summary>
    public void Draw(in Matrix4x4 toWorld, CameraView view)
    {
        int first = 0, end = 0;
        foreach (ref readonly var piece in CollectionsMarshal.AsSpan(pieces))
        {
            if (pieces.Count > 1 && !view.Sees(piece.Bounds.Transform(toWorld)))
                continue;

            // Neighbours go together.
            if (piece.First != end)
            {
                Draw(first, end);
                first = piece.First;
            }

            end = piece.First + piece.Count;
        }

        Draw(first, end);
    }

    public void Dispose() => array.Dispose();

    private void Draw(int firstCorner, int endCorner)
    {
        if (endCorner > firstCorner)
            array.Draw(firstCorner, endCorner - firstCorner);
    }

    /// <summary>Halves what lies in a box across its longer side until the pieces are small.</summary>
    private void Cut(Span<Triangle> triangles, int first, ReadOnlySpan<Vector3> positions)
    {
        if (triangles.IsEmpty)
            return;
        Vector3 min = new(float.PositiveInfinity), max = -min;
        foreach (var (a, b, c) in triangles)
        {
            min = Vector3.Min(min, Vector3.Min(positions[a], Vector3.Min(positions[b], positions[c])));
            max = Vector3.Max(max, Vector3.Max(positions[a], Vector3.Max(positions[b], positions[c])));
        }

        if (triangles.Length <= PieceTriangles)
        {
            pieces.Add(new Piece(new Bounds(min, max), first * 3, triangles.Length * 3));
            return;
        }

        int axis = max.X - min.X > max.Z - min.Z ? 0 : 2;
        float[] middles = new float[triangles.Length];
        for (int i = 0; i < middles.Length; i++)
            middles[i] = positions[triangles[i].A][axis] + positions[triangles[i].B][axis] + positions[triangles[i].C][axis];
        middles.AsSpan().Sort(triangles);
        int half = triangles.Length / 2;
        Cut(triangles[..half], first, positions);
        Cut(triangles[half..], first + half, positions);
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 TexturePlace, uint Color);

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Triangle(ushort A, ushort B, ushort C);

    private readonly record struct Piece(Bounds Bounds, int First, int Count);
}
