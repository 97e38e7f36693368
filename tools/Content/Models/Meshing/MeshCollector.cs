/*
 * Joins part meshes into one set of vertex lists and two lists of triangles, near and far. Each
 * Add appends a part behind the earlier ones, turns positions and normals into game space and
 * shifts triangle corners to the joined numbering; ToMesh hands out the whole. A caller that needs
 * a part's range of near indices reads IndexCount before and after Add.
 */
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
    private readonly List<ushort> farTriangles = [];

    public int IndexCount => triangles.Count;

    public void Add(int part, PartMesh mesh)
    {
        int first = positions.Count;
        // Checked before anything is appended, so a refused mesh leaves the lists as they were.
        // Without it the casts to ushort below could wrap and point at vertices of other parts.
        if (first + mesh.Positions.Length > MostVertices)
            throw new InvalidOperationException($"more than {MostVertices} vertices: make the cells larger");
        positions.AddRange(mesh.Positions.Select(GameSpace.Convert));
        normals.AddRange(mesh.Normals.Select(GameSpace.Convert));
        paint.AddRange(mesh.Paint);
        shade.AddRange(mesh.Shade);
        parts.AddRange(Enumerable.Repeat((byte)part, mesh.Positions.Length));
        boneIds.AddRange(mesh.BoneIds);
        boneWeights.AddRange(mesh.BoneWeights);
        // With 100 vertices already held, corner 5 of the new part becomes 105.
        triangles.AddRange(mesh.Triangles.Select(x => (ushort)(x + first)));
        farTriangles.AddRange(mesh.FarTriangles.Select(x => (ushort)(x + first)));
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
        FarTriangles = [.. farTriangles],
    };
}
