using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Walks in four beats: every foot stays on the ground for two thirds of a step.</summary>
public sealed class FourLegMoves(ModelDefinition model) : CreatureMoves(model)
{
    private static readonly (string Leg, float Phase)[] Legs = [("FL", 0), ("BR", 0.06f), ("FR", 0.5f), ("BL", 0.56f)];

    protected override float WalkSeconds => 0.8f;

    protected override float WalkSpeed => Gait.Speed(Model, "FL", WalkSeconds);

    protected override void Walk(PoseSketch pose, float t)
    {
        pose.Move("root", 0, 0.018f * MathF.Abs(Wave.Cos(t)), 0);
        pose.Turn("hips", 2 * Wave.Sin(t * 2), 4 * Wave.Sin(t), 3 * Wave.Sin(t));
        pose.Turn("chest", -2 * Wave.Sin(t * 2), -4 * Wave.Sin(t), -3 * Wave.Sin(t));
        pose.Turn("head", 4 * Wave.Sin(t * 2 + 0.2f), 2 * Wave.Sin(t), 2 * Wave.Sin(t));
        foreach (var (leg, phase) in Legs)
            Gait.Step(pose, Model, leg, t + phase);
    }

    protected override void Stand(PoseSketch pose, float weight)
    {
        foreach (var (leg, _) in Legs)
            pose.Plant(leg, weight);
    }

    protected override void Fly(PoseSketch pose, float height)
    {
        pose.TurnBoth("legFL", -38 * height);
        pose.TurnBoth("shinFL", 46 * height);
        pose.TurnBoth("legBL", 30 * height);
        pose.TurnBoth("shinBL", 18 * height);
    }

    protected override void Strike(PoseSketch pose, float back, float hit)
    {
        pose.Turn("root", -13 * back + 6 * hit);
        pose.Turn("chest", -8 * back + 4 * hit);
        pose.Turn("head", 18 * back - 6 * hit);
        pose.TurnBoth("legFL", -58 * hit);
        pose.TurnBoth("shinFL", 26 * hit);
        pose.Move("root", 0, 0.05f * hit, 0);
        float front = 1 - Wave.Smooth(0, 0.4f, hit);
        pose.Plant("FL", front);
        pose.Plant("FR", front);
        pose.Plant("BL", 1, new Vector3(0, 0, -0.1f * hit));
        pose.Plant("BR", 1, new Vector3(0, 0, -0.06f * hit));
    }

    protected override void Raise(PoseSketch pose, float power)
    {
        pose.Turn("chest", -8 * power);
        pose.TurnBoth("legFL", -34 * MathF.Max(0, power));
        pose.TurnBoth("shinFL", 38 * MathF.Max(0, power));
        pose.TurnBoth("legBL", 22 * MathF.Max(0, power));
    }

    /// <summary>Sinks on to its belly, all fours stretched out, and lays its head down: that suits shells and wide heads too.</summary>
    protected override void Collapse(PoseSketch pose, float amount)
    {
        pose.Stretch(1 - 0.1f * MathF.Max(0, amount));
        pose.Turn("root", 2 * amount, roll: -6 * amount);
        pose.Turn("head", 14 * amount, roll: -12 * amount);
        pose.TurnBoth("legFL", -76 * amount, roll: 16 * amount);
        pose.TurnBoth("legBL", 76 * amount, roll: 16 * amount);
    }
}
