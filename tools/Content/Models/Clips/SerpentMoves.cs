using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Moves in waves that run through its neck.</summary>
public sealed class SerpentMoves(ModelDefinition model) : CreatureMoves(model)
{
    protected override float WalkSeconds => 1;

    protected override float WalkSpeed => 0.8f;

    protected override void Breathe(PoseSketch pose, float t)
    {
        base.Breathe(pose, t);
        pose.Sway("seg", t, pitch: 2, yaw: 3, lag: 0.14f);
    }

    protected override void Walk(PoseSketch pose, float t)
    {
        pose.Sway("seg", t, pitch: 2, yaw: 10, lag: 0.14f);
        pose.Turn("head", 0, -14 * Wave.Sin(t - 0.55f));
        pose.Move("root", 0.03f * Wave.Sin(t), 0, 0);
        pose.Turn("root", 0, 5 * Wave.Cos(t));
    }

    protected override void Fly(PoseSketch pose, float height) => Bend(pose, -4 * height, 10 * height);

    protected override void Strike(PoseSketch pose, float back, float hit) => Bend(pose, -6 * back + 7 * hit, 13 * back - 17 * hit);

    protected override void Raise(PoseSketch pose, float power) => Bend(pose, -5 * power, 12 * power);

    protected override void Stagger(PoseSketch pose, float power) => Bend(pose, -5 * power, 0);

    protected override void Collapse(PoseSketch pose, float amount)
    {
        pose.Stretch(1 - 0.34f * MathF.Max(0, amount));
        Bend(pose, 4 * amount, 8 * amount);
        pose.Turn("head", 0, roll: -14 * amount);
    }

    private static void Bend(PoseSketch pose, float neck, float head)
    {
        for (int i = 1; i < 6; i++)
            pose.Turn("seg" + i, neck);
        pose.Turn("head", head);
    }
}
