/*
 * Plays the clips of the shared test dog frame by frame and measures where its vertices and bones
 * end up. Poses yields one finished pose for each frame of a clip, and Place moves a body vertex
 * with the skin matrices of such a pose.
 */
using System.Numerics;
using SceneEngine.Models;

namespace ContentToolTests.Models;

public class ClipTests
{
    private static readonly ModelData Dog = TestModels.Built;

    public static TheoryData<string> Names => [.. Dog.Clips.Select(x => x.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_sinks_into_the_ground(string name)
    {
        foreach (var pose in Poses(name))
        {
            for (int i = 0; i < Dog.Body.Positions.Length; i++)
                Assert.True(Place(pose, i).Y > -0.015f);
        }
    }

    [Fact]
    public void Feet_on_the_ground_move_back_as_fast_as_the_body_walks()
    {
        var clip = Dog.FindClip("Walk")!;
        int bone = Dog.FindBone("footFL"), standing = 0;
        var rest = Dog.Bones[bone].Position;
        Vector3? last = null;
        foreach (var pose in Poses("Walk"))
        {
            var foot = Vector3.Transform(rest, pose.Skin[bone]);
            // A step counts only if the foot is less than 0.005 above its rest height in both
            // frames; the first frame has none before it.
            if (last is { } before && foot.Y < rest.Y + 0.005f && before.Y < rest.Y + 0.005f)
            {
                // At speed 1.5 and 30 frames a second, a standing foot would have to move by -0.05
                // along z in each frame.
                Assert.Equal(-clip.Speed / clip.FrameRate, foot.Z - before.Z, 0.004f);
                standing++;
            }

            last = foot;
        }

        // Without this count, a foot that never touches the ground would pass unmeasured.
        Assert.True(standing > clip.FrameCount / 2);
    }

    [Fact]
    public void Loops_close_and_blows_land_within_their_clip()
    {
        foreach (var clip in Dog.Clips)
        {
            ModelPose[] poses = [.. Poses(clip.Name)];
            // The last frame of a loop repeats the first one.
            if (clip.Wrap == ClipWrap.Loop)
                Assert.All(poses[0].Skin.Zip(poses[^1].Skin), x => Assert.True((x.First.Translation - x.Second.Translation).Length() < 0.001f));
            Assert.InRange(clip.EventFrame, -1, clip.FrameCount - 1);
        }

        Assert.All(new[] { "Attack", "Cast", "Ultimate" }, x => Assert.True(Dog.FindClip(x)!.EventFrame > 0));
    }

    private static IEnumerable<ModelPose> Poses(string name)
    {
        var clip = Dog.FindClip(name)!;
        for (int frame = 0; frame < clip.FrameCount; frame++)
        {
            // Callers may keep all poses in an array, so each frame needs its own; a shared one
            // would make the first and last frame equal by itself.
            var pose = new ModelPose(Dog.Bones);
            pose.Apply(clip, frame / (float)clip.FrameRate);
            pose.UpdateSkin();
            yield return pose;
        }
    }

    /// <summary>
    /// Vertex 5 takes its bones from BoneIds 20 to 23. The sum is not divided, so the four weights
    /// must add up to 1.
    /// </summary>
    private static Vector3 Place(ModelPose pose, int vertex)
    {
        var place = Vector3.Zero;
        for (int k = 0; k < 4; k++)
            place += Vector3.Transform(Dog.Body.Positions[vertex], pose.Skin[Dog.Body.BoneIds[vertex * 4 + k]]) * Dog.Body.BoneWeights[vertex][k];
        return place;
    }
}
