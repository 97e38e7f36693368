using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Hangs in the air and beats its wings; the wings' tips follow a little later.</summary>
public sealed class FlyerMoves(ModelDefinition model) : CreatureMoves(model)
{
    protected override float WalkSeconds => 0.9f;

    protected override float WalkSpeed => 1.2f;

    protected override void Breathe(PoseSketch pose, float t)
    {
        base.Breathe(pose, t);
        pose.Move("root", 0, 0.045f * Wave.Sin(t), 0);
        Beat(pose, t * 3, 22, 6);
        Dangle(pose, 4 * Wave.Sin(t - 0.1f));
    }

    protected override void Walk(PoseSketch pose, float t)
    {
        pose.Turn("root", 13);
        pose.Turn("head", -11);
        pose.Move("root", 0, 0.04f * Wave.Sin(t * 2), 0);
        Beat(pose, t * 2, 26, 4);
        Dangle(pose, 22);
    }

    protected override void Fly(PoseSketch pose, float height) => Beat(pose, height * 1.5f, 30 * height, 10 * height);

    protected override void Strike(PoseSketch pose, float back, float hit)
    {
        pose.Turn("root", -24 * back + 28 * hit);
        pose.Turn("head", 18 * back - 14 * hit);
        pose.TurnBoth("wingL", 0, 24 * hit, 34 * back - 24 * hit);
        Dangle(pose, -34 * hit);
    }

    protected override void Raise(PoseSketch pose, float power) => pose.TurnBoth("wingL", 0, roll: 30 * power);

    protected override void Stagger(PoseSketch pose, float power)
    {
        pose.TurnBoth("wingL", 0, 18 * power, 22 * power);
        pose.TurnBoth("armL", -20 * power);
    }

    protected override void Collapse(PoseSketch pose, float amount)
    {
        pose.Turn("root", 5 * amount, roll: -14 * amount);
        pose.Turn("head", 14 * amount, roll: -8 * amount);
        pose.TurnBoth("wingL", 0, roll: -36 * amount);
        pose.TurnBoth("wingtipL", 0, roll: -14 * amount);
        Dangle(pose, 30 * amount);
    }

    private static void Beat(PoseSketch pose, float t, float swing, float lift)
    {
        pose.TurnBoth("wingL", 0, swing * 0.25f * Wave.Cos(t), lift + swing * Wave.Sin(t));
        pose.TurnBoth("wingtipL", 0, roll: swing * 0.7f * Wave.Sin(t - 0.16f));
    }

    private static void Dangle(PoseSketch pose, float pitch)
    {
        pose.TurnBoth("legBL", pitch);
        pose.TurnBoth("armL", pitch * 0.5f);
    }
}
