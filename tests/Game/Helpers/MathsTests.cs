using OrvikClient.Helpers;

namespace GameTests.Helpers;

public class MathsTests
{
    [Theory]
    [InlineData(540, true, 180)]
    [InlineData(190, true, -170)]
    [InlineData(-190, true, 170)]
    [InlineData(-725, false, -5)]
    [InlineData(359, false, 359)]
    public void Angles_are_brought_into_range(float angle, bool halfCircle, float expected) =>
        Assert.Equal(expected, MathUtils.GetNormalizedAngle(angle, halfCircle));

    [Fact]
    public void An_envelope_arrives_and_tells_so_once()
    {
        var envelope = new EnvelopeF();
        Assert.True(envelope.Set(10, 5));
        int steps = 1;
        while (envelope.TimePass(0.3f))
        {
            steps++;
            envelope.Set(10, 5);
        }

        Assert.Equal((7, 10f, true), (steps, envelope.Get(), envelope.JustFinished()));
        Assert.Equal(0.1f, envelope.GetOverFade(), 1e-5f);
        envelope.TimePass(0.3f);
        Assert.False(envelope.JustFinished());
        Assert.False(envelope.Set(5, 0));
        Assert.Equal(5, envelope.Get());
        envelope.SetWithTime(1, 2);
        envelope.TimePass(1);
        Assert.Equal((3f, 3, 3), (envelope.Get(), envelope.GetCeilInt(), envelope.GetFloorInt()));
    }

    [Fact]
    public void Means_forget_the_oldest_sample()
    {
        var mean = new MeanAverageF(4, 0);
        mean.AddSample(8);
        Assert.Equal(2, mean.Get());
        for (int i = 0; i < 4; i++)
            mean.AddSample(4);
        Assert.Equal(4, mean.Get());
        var vectors = new MeanAverageVec(2);
        vectors.AddSample(new Vector3(2, 0, 0));
        Assert.Equal(Vector3.UnitX, vectors.Get());
    }

    [Fact]
    public void Lines_segments_and_planes_meet_where_they_should()
    {
        var (up, zero) = (Vector3.UnitY, Vector3.Zero);
        Assert.True(Math3D.LinePlaneIntersection(out var point, new Vector3(0, 5, 0), -up, up, zero));
        Assert.Equal(zero, point);
        Assert.True(Math3D.LinePlaneIntersection(out point, new Vector3(0, 5, 0), up, up, zero));
        Assert.False(Math3D.LinePlaneIntersection(out _, new Vector3(0, 5, 0), Vector3.UnitX, up, zero));

        Assert.True(Math3D.SegmentPlaneIntersection(out point, new Vector3(0, 2, 0), new Vector3(4, -2, 0), up, zero));
        Assert.True(Vector3.Distance(new Vector3(2, 0, 0), point) < 1e-5f);
        Assert.True(Math3D.SegmentPlaneIntersection(out point, new Vector3(3, 0, 0), new Vector3(3, -2, 0), up, zero));
        Assert.Equal(new Vector3(3, 0, 0), point);
        Assert.False(Math3D.SegmentPlaneIntersection(out _, new Vector3(0, 2, 0), new Vector3(4, 1, 0), up, zero));

        Assert.Equal([1, 0, 0, 2], new[] { 0f, 1, 4, 5 }.Select(x => Math3D.PointOnWhichSideOfLineSegment(zero, new Vector3(4, 0, 0), new Vector3(x, 0, 0))));
        Assert.Equal(new Vector3(4, 0, 0), Math3D.ProjectPointOnLineSegment(zero, new Vector3(4, 0, 0), new Vector3(9, 3, 0)));
        Assert.Equal(new Vector3(1, 0, 3), Math3D.ProjectPointOnPlane(up * 2, zero, new Vector3(1, 0, 3)));
        Assert.False(Math3D.ClosestPointsOnTwoLines(out _, out _, zero, up, Vector3.UnitX, up));
        Assert.True(Math3D.AreLineSegmentsCrossing(-up, up, -Vector3.UnitX, Vector3.UnitX));
        Assert.False(Math3D.PlanePlaneIntersection(out _, out _, up, zero, Vector3.Normalize(new Vector3(0.01f, 1, 0)), up));
        Math3D.PlaneFrom3Points(out var normal, out var middle, zero, new Vector3(3, 0, 0), new Vector3(0, 0, 3));
        Assert.Equal(-up, normal);
        Assert.True(Vector3.Distance(new Vector3(1, 0, 1), middle) < 1e-5f);

        Vector3 a = zero, b = new(4, 0, 0), c = new(4, 0, 2), d = new(0, 0, 2);
        Assert.True(Math3D.IsPointInRectangle(new Vector3(4, 0, 1), a, c, b, d));
        Assert.False(Math3D.IsPointInRectangle(new Vector3(1, 0, 2.1f), a, c, b, d));
        Assert.True(Math3D.IsLineInRectangle(new Vector3(2, 0, -1), new Vector3(2, 0, 5), a, b, c, d));
    }

    [Fact]
    public void A_child_keeps_its_pose_in_a_moved_parent()
    {
        Math3D.TransformWithParent(
            out var rotation, out var position, Rotation.FromEuler(0, 90, 0), new Vector3(5, 0, 0), Quaternion.Identity, Vector3.Zero, Quaternion.Identity, Vector3.UnitZ);
        Assert.True(Vector3.Distance(new Vector3(6, 0, 0), position) < 1e-5f);
        Assert.Equal(90, rotation.ToEuler().Y, 1e-3f);
        Assert.Equal(-90, Math3D.SignedVectorAngle(Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY), 1e-3f);
    }

    [Fact]
    public void An_even_acceleration_is_found_from_samples() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        Vector3 found = default;
        var results = new List<bool>();
        for (int i = 0; i < 6; i++)
        {
            stage.Frames(1);
            float time = stage.Engine.Frame.Time;
            results.Add(Math3D.LinearAcceleration(out found, new Vector3(0, time * time * 64, 0), 4));
        }

        Assert.Equal([false, false, false, true, true, true], results);
        Assert.Equal(128 / 3f, found.Y, 0.5f);
    });

    [Fact]
    public void Draws_stay_in_their_ranges_and_reach_both_ends() => TestGame.Run(game =>
    {
        using var stage = new TestStage(game);
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 100).Select(_ => RandomExtensions.RandomInt(3, 5)).Distinct().Order());
        Assert.Equal([false, true], Enumerable.Range(0, 100).Select(_ => RandomExtensions.RandomBool()).Distinct().Order());
        Assert.Equal(1, RandomExtensions.OnUnitCircle().Length(), 1e-5f);
    });
}
