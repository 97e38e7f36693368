using System.Numerics;
using System.Runtime.InteropServices;
using SceneEngine;

namespace Desktop.Drawing;

/// <summary>Sends a mesh to the graphics card; what it lacks is white, upright and at zero.</summary>
internal static class SentMesh
{
    private static readonly VertexArray.Attribute[] Layout =
        [new(3, Gl.Float, false, 0), new(3, Gl.Float, false, 12), new(2, Gl.Float, false, 24), new(4, Gl.UnsignedByte, true, 32)];

    public static VertexArray Load(Mesh mesh)
    {
        ReadOnlySpan<Vector3> positions = mesh.Positions.Span, normals = mesh.Normals.Span;
        var places = mesh.TextureCoordinates.Span;
        var colors = mesh.Colors.Span;
        var vertices = new Vertex[positions.Length];
        for (int i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new Vertex(
                positions[i], normals.IsEmpty ? Vector3.UnitY : normals[i], places.IsEmpty ? default : places[i], colors.IsEmpty ? uint.MaxValue : colors[i]);
        }

        return VertexArray.Load<Vertex>(vertices, mesh.Triangles.Span, Layout);
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Vertex(Vector3 Position, Vector3 Normal, Vector2 TexturePlace, uint Color);
}
