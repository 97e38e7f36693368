using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Meshing;

/// <summary>Puts the surfaces of one model into one mesh, in the game's space.</summary>
public sealed class MeshCollector
{
    private const int MostVertices = ushort.MaxValue;

    private readonly List<Vector3> positions = [];
    private readonly List<Vector3> normals = [];
    private readonly List<Vector3> paint = [];
    private readonly List<float> shade = [];
    private readonly List<byte> parts = [];
    private readonly List<byte> boneIds = [];
    private readonly List<Vector4> boneWeights = [];
    private readonly List<ushort> triangles = [];

    public int IndexCount => triangles.Count;

    public void Add(int part, Surface surface, Vector3[] surfacePaint, float[] surfaceShade, byte[] ids, Vector4[] weights)
    {
        int first = positions.Count;
        if (first + surface.Positions.Length > MostVertices)
            throw new InvalidOperationException($"more than {MostVertices} vertices: make the cells larger");
        positions.AddRange(surface.Positions.Select(GameSpace.Convert));
        normals.AddRange(surface.Normals.Select(GameSpace.Convert));
        paint.AddRange(surfacePaint);
        shade.AddRange(surfaceShade);
        parts.AddRange(Enumerable.Repeat((byte)part, surface.Positions.Length));
        boneIds.AddRange(ids);
        boneWeights.AddRange(weights);
        triangles.AddRange(surface.Triangles.Select(x => (ushort)(x + first)));
    }

    public MeshData ToMesh() => new()
    {
        Positions = [.. positions],
        Normals = [.. normals],
        Paint = [.. paint],
        Shade = [.. shade],
        Parts = [.. parts],
        BoneIds = [.. boneIds],
        BoneWeights = [.. boneWeights],
        Triangles = [.. triangles],
    };
}
