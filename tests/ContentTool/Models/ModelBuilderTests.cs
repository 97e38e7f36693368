/*
 * Checks the finished model of the test dog: its surface, bone weights, weak points and colliders,
 * and its way through bytes and back. The tests read one shared model that is built once, so none
 * of them may change it. DistanceToAxis serves the collider test by measuring how far a vertex
 * lies from the middle line of a collider.
 */
using System.Numerics;
using LibCore.Serialization;
using SceneEngine.Models;

namespace ContentToolTests.Models;

public class ModelBuilderTests
{
    private static readonly ModelData Dog = TestModels.Built;

    [Fact]
    public void A_body_is_closed_stands_on_the_ground_and_looks_ahead()
    {
        // In a closed surface every edge is run along as often in one direction as in the other.
        var runs = new Dictionary<(int, int), int>();
        var corners = Dog.Body.Triangles;
        for (int i = 0; i < corners.Length; i++)
        {
            // The third corner of a triangle runs back to its first: for i = 5 the edge goes from
            // corner 5 to corner 3.
            var edge = (corners[i], corners[i % 3 == 2 ? i - 2 : i + 1]);
            runs[edge] = runs.GetValueOrDefault(edge) + 1;
        }

        Assert.All(runs, x => Assert.Equal(x.Value, runs.GetValueOrDefault((x.Key.Item2, x.Key.Item1))));
        Assert.Equal(0, Dog.Min.Y, 0.01f);
        // Ahead is +z, so the fire point has to lie in front of the head bone.
        Assert.True(Dog.FindPoint(PointNames.Fire)!.Position.Z > Dog.Bones[Dog.FindBone("head")].Position.Z);
        Assert.True(Dog.FindPoint(PointNames.Top)!.Position.Y > Dog.Max.Y);
        Assert.True(Dog.Bones[Dog.FindBone("legFL")].Position.X < 0);   // left-handed: the left side is at -x
    }

    /// <summary>
    /// Skinning adds up weighted positions without dividing by the sum, so a vertex with a total of
    /// .9 would be drawn towards the origin.
    /// </summary>
    [Fact]
    public void Every_vertex_is_fully_carried_by_its_bones() => Assert.All(
        Dog.Body.BoneWeights, x => Assert.Equal(1, x.X + x.Y + x.Z + x.W, 0.001f));

    [Fact]
    public void Weak_points_lie_on_the_front_apart_from_each_other()
    {
        Assert.InRange(Dog.WeakPoints.Length, 3, 6);
        foreach (var point in Dog.WeakPoints)
        {
            // The point's own z axis may turn away from the front by less than 90 degrees.
            Assert.True(Vector3.Transform(Vector3.UnitZ, point.Rotation).Z > 0);
            Assert.Contains(Dog.Body.Positions, x => x == point.Position);
            Assert.DoesNotContain(Dog.WeakPoints, x => x != point && Vector3.Distance(x.Position, point.Position) < 0.1f);
        }
    }

    [Fact]
    public void Colliders_hold_the_body()
    {
        // A collider of radius .1 holds vertices up to .13 from its axis. At least one collider
        // has to hold a vertex, and more than 85 percent of them must be held.
        int held = Dog.Body.Positions.Count(p => Dog.Colliders.Any(c => DistanceToAxis(c, p) < c.Radius * 1.3f));
        Assert.True(held > Dog.Body.Positions.Length * 0.85, $"{held} of {Dog.Body.Positions.Length} vertices");
    }

    [Fact]
    public void A_model_survives_its_bytes_and_damaged_ones_are_refused()
    {
        byte[] bytes = Dog.ToBytes();
        var read = ModelData.FromBytes(bytes);
        Assert.Equal(Dog.Body.Triangles, read.Body.Triangles);
        Assert.Equal(Dog.Clips.Select(x => (x.Name, x.Length, x.EventFrame)), read.Clips.Select(x => (x.Name, x.Length, x.EventFrame)));
        for (int i = 0; i < read.Body.Positions.Length; i++)
        {
            // Positions and weights need not come back exactly, only within these bounds, while
            // triangles and clip data are compared for equality.
            Assert.True(Vector3.Distance(Dog.Body.Positions[i], read.Body.Positions[i]) < 0.0005f);
            Assert.True(Vector4.Distance(Dog.Body.BoneWeights[i], read.Body.BoneWeights[i]) < 0.01f);
        }

        // Drawings on the face reach from edge to edge of their discs.
        Assert.All(Dog.Face.Paint.Zip(read.Face.Paint), x => Assert.True(Vector3.Distance(x.First, x.Second) < 0.001f));

        // Tries beginnings of the data at even steps, from no bytes at all upwards. The step is a
        // whole number, so the data must have at least 50 bytes for the loop to advance.
        for (int cut = 0; cut < bytes.Length; cut += bytes.Length / 50)
            Assert.Throws<BinSerializationException>(() => ModelData.FromBytes(bytes.AsSpan(0, cut)));
    }

    private static float DistanceToAxis(ColliderData collider, Vector3 p)
    {
        var axis = collider.End - collider.Start;
        // A collider whose ends coincide has no axis to divide by, so its start is used. For an
        // axis from (0,0,0) to (0,2,0) and p = (1,3,0), the share 6/4 is cut to 1 and the distance
        // is measured to the end (0,2,0).
        float share = axis == Vector3.Zero ? 0 : Math.Clamp(Vector3.Dot(p - collider.Start, axis) / axis.LengthSquared(), 0, 1);
        return Vector3.Distance(p, collider.Start + axis * share);
    }
}
