/*
 * Supplies the poses of an upright body for the steps that CreatureMoves defines. Walking leaves
 * the legs to Gait, and standing and striking plant the feet, so the legs are solved only when the
 * sketch is finished, after the turns of the body. Flying, raising and collapsing turn the legs
 * directly and plant nothing here. Strengths such as back, hit and power scale the angles, so 0
 * leaves the rest pose.
 */
using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Walks upright, strikes with its right arm and lifts both for a spell.</summary>
public class TwoLegMoves(ModelDefinition model) : CreatureMoves(model)
{
    protected override float WalkSeconds => 0.8f;

    /// <summary>
    /// Derived from the same reach and seconds as the steps, so a foot on the ground doesn't slide.
    /// With the thigh joint at height 0.5 the reach is 0.21 and the speed 0.42 / 0.48 = 0.875.
    /// </summary>
    protected override float WalkSpeed => Gait.Speed(Model, "L", WalkSeconds);

    protected override void Breathe(PoseSketch pose, float t)
    {
        base.Breathe(pose, t);
        pose.TurnBoth("armL", 2 * Wave.Sin(t - 0.1f), roll: -3 * Wave.Sin(t - 0.1f));
    }

    protected override void LookAround(PoseSketch pose, float t)
    {
        base.LookAround(pose, t);
        // The left arm is up by t = 0.25 and comes down from 0.75. In between the elbow's roll
        // swings five times per clip's length, between 8 and 44 degrees.
        float wave = Wave.Ends(t, 0.25f);
        pose.Turn("armL", -10 * wave, 0, 62 * wave);
        pose.Turn("elbowL", -20 * wave, 0, wave * (26 + 18 * Wave.Sin(t * 5)));
    }

    protected override void Walk(PoseSketch pose, float t)
    {
        pose.Move("root", 0, 0.028f * MathF.Abs(Wave.Cos(t)), 0);
        pose.Turn("root", 3, 0, 3 * Wave.Sin(t));
        pose.Turn("chest", 0, -7 * Wave.Cos(t));
        pose.Turn("head", 3 * Wave.Sin(t * 2), 5 * Wave.Cos(t), -3 * Wave.Sin(t));
        // Arms swing against the legs: at t = 0 the left foot is furthest ahead and the left arm
        // furthest back.
        pose.Turn("armL", 26 * Wave.Cos(t));
        pose.Turn("armR", -26 * Wave.Cos(t));
        Gait.Step(pose, Model, "L", t);
        // Half a cycle behind the left; Step drops the whole part, so values above 1 are fine. As
        // each foot is down for 0.6 of the cycle, both are down for a short while at every change.
        Gait.Step(pose, Model, "R", t + 0.5f);
    }

    protected override void Stand(PoseSketch pose, float weight)
    {
        pose.Plant("L", weight);
        pose.Plant("R", weight);
    }

    protected override void Fly(PoseSketch pose, float height)
    {
        pose.Turn("legL", -34 * height);
        pose.Turn("shinL", 50 * height);
        pose.Turn("legR", 16 * height);
        pose.Turn("shinR", 34 * height);
        pose.TurnBoth("armL", 0, roll: 62 * height);
    }

    protected override void Strike(PoseSketch pose, float back, float hit)
    {
        pose.Turn("root", -8 * back + 9 * hit);
        pose.Turn("chest", 0, -26 * back + 22 * hit);
        pose.Turn("head", 0, 22 * back - 20 * hit);
        pose.Turn("armR", 46 * back - 88 * hit, 0, -26 * back - 18 * hit);
        pose.Turn("elbowR", -40 * back);
        pose.Turn("armL", -32 * back + 36 * hit, 0, 16 * hit);
        // Both feet stay on the ground while the root tips, and slide apart with the blow: the
        // left 0.08 back, the right 0.07 forwards.
        pose.Plant("L", 1, new Vector3(0, 0, -0.08f * hit));
        pose.Plant("R", 1, new Vector3(0, 0, 0.07f * hit));
    }

    protected override void Raise(PoseSketch pose, float power)
    {
        pose.TurnBoth("armL", -18 * power, roll: 96 * power);
        // Power can go below 0, where the arms swing the other way but the legs must not cross
        // inwards.
        pose.TurnBoth("legL", -6 * MathF.Max(0, power), roll: 8 * MathF.Max(0, power));
    }

    protected override void Stagger(PoseSketch pose, float power) => pose.TurnBoth("armL", -24 * power, roll: 38 * power);

    /// <summary>Sits down and nods off.</summary>
    protected override void Collapse(PoseSketch pose, float amount)
    {
        pose.Stretch(1 - 0.06f * MathF.Max(0, amount));
        pose.Turn("root", -6 * amount, roll: -8 * amount);
        pose.Turn("chest", 16 * amount);
        pose.Turn("head", 16 * amount, roll: -12 * amount);
        // Swings the thighs forwards to sit. The feet aren't planted here, since that would
        // replace these turns.
        pose.TurnBoth("legL", -82 * amount, roll: 14 * amount);
        // Bodies without upper arms use their elbows instead.
        pose.TurnBoth(pose.Has("armL") ? "armL" : "elbowL", -6 * amount, roll: 26 * amount);
    }
}
