using System.Numerics;
using Desktop.Drawing;
using SceneEngine.Models;

namespace DesktopTests;

public class TinyMeshTests
{
    [Fact]
    public void A_thin_plate_keeps_both_its_sides()
    {
        const int Edge = 9;
        var plate = Plate(Edge);

        var tiny = TinyMesh.Merge(plate, plate.Triangles, boxSize: 0.3f);

        Assert.InRange(tiny.Triangles.Length, 6, plate.Triangles.Length / 4);
        Assert.All(tiny.Triangles.Chunk(3), x =>
        {
            Assert.Equal(3, x.Distinct().Count());
            Assert.Single(x.Select(i => tiny.Normals[i]).Distinct());
        });
        Assert.Equal([-Vector3.UnitY, Vector3.UnitY], tiny.Triangles.Select(i => tiny.Normals[i]).Distinct().OrderBy(x => x.Y));
    }

    /// <summary>Backs are drawn as black lines, which nobody wants to see in the middle of a stone.</summary>
    [Fact]
    public void Nothing_turns_over_on_a_smooth_surface()
    {
        var luck = new Random(1);
        var plate = Plate(25);
        for (int i = 0; i < plate.Positions.Length; i++)
            plate.Positions[i] += new Vector3(luck.NextSingle(), 0, luck.NextSingle()) * 0.03f;
        foreach (float boxSize in new[] { 0.05f, 0.07f, 0.1f })
        {
            var tiny = TinyMesh.Merge(plate, plate.Triangles, boxSize);
            Assert.All(tiny.Triangles.Chunk(3), x => Assert.True(Vector3.Dot(Side(tiny, x), tiny.Normals[x[0]]) > 0));
        }
    }

    private static Vector3 Side(MeshData mesh, ushort[] triangle) => Vector3.Cross(
        mesh.Positions[triangle[2]] - mesh.Positions[triangle[0]], mesh.Positions[triangle[1]] - mesh.Positions[triangle[0]]);

    /// <summary>A square metre of so many vertices a side, one millimetre thick and without rims.</summary>
    private static MeshData Plate(int edge)
    {
        var places = from side in new[] { 1, -1 } from z in Enumerable.Range(0, edge) from x in Enumerable.Range(0, edge) select (side, x, z);
        var squares = from side in new[] { 0, 1 } from z in Enumerable.Range(0, edge - 1) from x in Enumerable.Range(0, edge - 1) select (side * edge + z) * edge + x;
        int count = 2 * edge * edge;
        return new MeshData
        {
            Positions = [.. places.Select(p => new Vector3(p.x / (edge - 1f), p.side * 0.0005f + 0.1f, p.z / (edge - 1f)))],
            Normals = [.. places.Select(p => new Vector3(0, p.side, 0))],
            Paint = new Vector3[count],
            Shade = new float[count],
            Parts = new byte[count],
            BoneIds = new byte[count * 4],
            BoneWeights = [.. Enumerable.Repeat(Vector4.UnitX, count)],
            Triangles = [.. squares.SelectMany(i => i < edge * edge ? TwoTriangles(i, i + 1, i + edge, i + edge + 1) : TwoTriangles(i, i + edge, i + 1, i + edge + 1))],
        };

        static ushort[] TwoTriangles(int a, int b, int c, int d) => [(ushort)a, (ushort)b, (ushort)c, (ushort)c, (ushort)b, (ushort)d];
    }
}
