using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>
/// An egg that stirs now and then, and cracks: the whole shell ("whole") gives way to its lower half ("bowl") and to the lid ("lid"),
/// which jumps off and lands beside the nest.
/// </summary>
public static class EggMoves
{
    private const float BreakTime = 0.6f;
    private const float Gone = 0.001f;

    public static IEnumerable<Movement> All() =>
    [
        new("Idle", 3, ClipWrap.Loop, (pose, t) =>
        {
            Rock(pose, Wave.Keys(t, 0.5f, 0, 0.58f, 1, 0.8f, 0) * 5 * Wave.Sin(t * 9));
            Halves(pose, Gone);
        }),
        new("Crack", 2.4f, ClipWrap.KeepLast, Crack) { EventTime = BreakTime },
    ];

    private static void Crack(PoseSketch pose, float t)
    {
        if (t < BreakTime)
        {
            float worry = Wave.Smooth(0, BreakTime, t);
            Rock(pose, 12 * worry * Wave.Sin(t * 10));
            pose.Scale("whole", 1 + 0.04f * worry * MathF.Abs(Wave.Sin(t * 10)));
            Halves(pose, Gone);
            return;
        }

        float since = (t - BreakTime) / (1 - BreakTime), flight = Math.Clamp(since / 0.6f, 0, 1), bounce = Wave.Keys(since, 0.6f, 0, 0.72f, 1, 0.84f, 0);
        pose.Scale("whole", Gone);
        pose.Turn("lid", 0, 0, -142 * Wave.Smooth(0, 1, flight) + 8 * bounce);
        pose.Move("lid", 0.52f * flight, 0.55f * MathF.Sin(MathF.PI * flight) - 0.36f * flight + 0.05f * bounce, 0.26f * flight);
        pose.Scale("bowl", 1 + 0.12f * Wave.Keys(since, 0, 1, 0.25f, -0.4f, 0.5f, 0));
        pose.Face = FaceValues.Rest with { Glow = 1 - Wave.Smooth(0.3f, 1, since) };
    }

    private static void Rock(PoseSketch pose, float roll) => pose.Turn("whole", 0, roll: roll);

    private static void Halves(PoseSketch pose, float size)
    {
        pose.Scale("bowl", size);
        pose.Scale("lid", size);
    }
}
