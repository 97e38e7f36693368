using System.Numerics;

namespace SceneEngine;

/// <summary>
/// A surface made by code: one array per attribute, replaced whole. Attributes may be empty, else they are as long as the positions.
/// Front faces are counter-clockwise seen from outside.
/// </summary>
public sealed class Mesh : IAsset
{
    public const int MostVertices = ushort.MaxValue;

    public ReadOnlyMemory<Vector3> Positions { get; private set; }

    public ReadOnlyMemory<Vector3> Normals { get; private set; }

    public ReadOnlyMemory<Vector2> TextureCoordinates { get; private set; }

    /// <summary>Eight bits a channel, red in the lowest byte.</summary>
    public ReadOnlyMemory<uint> Colors { get; private set; }

    public ReadOnlyMemory<ushort> Triangles { get; private set; }

    public Bounds Bounds { get; private set; }

    /// <summary>Grows with every <see cref="Set"/>.</summary>
    public int Version { get; private set; }

    /// <summary>Replaces everything. The arrays are used as they are and must not change until the next call.</summary>
    public void Set(
        ReadOnlyMemory<Vector3> positions,
        ReadOnlyMemory<ushort> triangles,
        ReadOnlyMemory<uint> colors = default,
        ReadOnlyMemory<Vector3> normals = default,
        ReadOnlyMemory<Vector2> textureCoordinates = default)
    {
        if (positions.Length > MostVertices)
            throw new ArgumentException($"a mesh of {positions.Length} vertices; {MostVertices} is the most");
        (Positions, Triangles, Colors, Normals, TextureCoordinates) = (positions, triangles, colors, normals, textureCoordinates);
        Bounds = Bounds.Around(positions.Span);
        Version++;
    }
}
