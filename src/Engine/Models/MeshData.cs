using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>
/// Vertices and triangles, one array per attribute. Front faces are counter-clockwise as seen from outside; at most 65,535 vertices.
/// </summary>
public sealed class MeshData : Record
{
    public Vector3[] Positions { get; set; } = [];

    public Vector3[] Normals { get; set; } = [];

    /// <summary>
    /// Body: x and y are signed distances (inside positive) to the areas painted light and dark, cut at 0 by the pixel shader;
    /// z is the share of the end colour, 0 to 1. Face: x and y are the place on the decal's disc, -1 to 1, x away from the middle
    /// of the face for mirrored decals too.
    /// </summary>
    public Vector3[] Paint { get; set; } = [];

    /// <summary>Paint's x and y are kept within this: further from a border, all distances are the same. A face's discs need 1.</summary>
    public float PaintReach { get; set; } = 0.25f;

    /// <summary>Baked light, 0 in deep creases to 1.</summary>
    public float[] Shade { get; set; } = [];

    /// <summary>The material or decal of each vertex. Vertices and triangles are sorted by it.</summary>
    public byte[] Parts { get; set; } = [];

    /// <summary>Four bones a vertex.</summary>
    public byte[] BoneIds { get; set; } = [];

    /// <summary>Four weights a vertex; they add up to 1.</summary>
    public Vector4[] BoneWeights { get; set; } = [];

    /// <summary>Three vertices a triangle.</summary>
    public ushort[] Triangles { get; set; } = [];

    /// <summary>The same surface from far away: fewer triangles between the same vertices. A face has none.</summary>
    public ushort[] FarTriangles { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        var low = f.Vector3(Positions.Aggregate(Vector3.Zero, Vector3.Min));
        var high = f.Vector3(Positions.Aggregate(Vector3.Zero, Vector3.Max));
        Positions = f.Vectors(Positions, low, high, bits: 14);
        Normals = f.Vectors(Normals, -Vector3.One, Vector3.One, bits: 10);
        PaintReach = f.Float32(PaintReach);
        Paint = f.Vectors(Paint, new(-PaintReach, -PaintReach, 0), new(PaintReach, PaintReach, 1), bits: 12);
        Shade = f.Steps(Shade, 0, 1, bits: 8);
        Parts = f.Bytes(Parts) ?? [];
        BoneIds = f.Bytes(BoneIds) ?? [];
        BoneWeights = f.Weights(BoneWeights);
        Triangles = f.Corners(Triangles);
        FarTriangles = f.Corners(FarTriangles);
    }
}
