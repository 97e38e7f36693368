using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Hops, and says everything else by getting flat or tall.</summary>
public sealed class BlobMoves(ModelDefinition model) : CreatureMoves(model)
{
    protected override float WalkSeconds => 0.7f;

    protected override float WalkSpeed => 0.7f;

    protected override void LookAround(PoseSketch pose, float t)
    {
        base.LookAround(pose, t);
        pose.Turn("armL", 0, roll: Wave.Ends(t) * (34 + 16 * Wave.Sin(t * 5)));
    }

    protected override void Walk(PoseSketch pose, float t)
    {
        float height = MathF.Max(0, Wave.Sin(t));
        pose.Stretch(1 + 0.14f * Wave.Sin(t - 0.08f));
        pose.Move("root", 0, 0.18f * height, 0);
        pose.Turn("root", 7 * Wave.Cos(t));
        pose.TurnBoth("armL", 0, roll: 24 * height);
    }

    protected override void Fly(PoseSketch pose, float height) => pose.TurnBoth("armL", 0, roll: 50 * height);

    protected override void Strike(PoseSketch pose, float back, float hit)
    {
        pose.Stretch(1 - 0.2f * back + 0.12f * hit);
        pose.Turn("root", -10 * back + 14 * hit);
        pose.Turn("head", 6 * back - 6 * hit);
        pose.TurnBoth("armL", 20 * back - 50 * hit, roll: 20 * back);
    }

    protected override void Raise(PoseSketch pose, float power) => pose.TurnBoth("armL", 0, roll: 60 * power);

    protected override void Stagger(PoseSketch pose, float power) => pose.TurnBoth("armL", 0, roll: 34 * power);

    protected override void Collapse(PoseSketch pose, float amount)
    {
        pose.Stretch(1 - 0.42f * MathF.Max(0, amount));
        pose.Turn("head", 12 * amount, roll: -7 * amount);
        pose.TurnBoth("armL", 0, roll: -10 * amount);
    }
}
