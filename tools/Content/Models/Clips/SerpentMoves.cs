/*
 * Gives a legless body its movements by swaying and curling the numbered "seg" chain and turning
 * the head against it. It overrides the steps that CreatureMoves leaves to each plan, and most of
 * them end in Bend. The field hangs, read once from the rest pose, chooses between a raised neck
 * and a body that hangs from above, whose chain moves far less.
 */
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>Moves in waves that run through its neck.</summary>
public sealed class SerpentMoves(ModelDefinition model) : CreatureMoves(model)
{
    /// <summary>
    /// Both seg1 and head must exist, as their indices are used unchecked.
    /// </summary>
    private readonly bool hangs = model.Joints[model.FindJoint("seg1")].Position.Y > model.Joints[model.FindJoint("head")].Position.Y;

    protected override float WalkSeconds => 1;

    protected override float WalkSpeed => 0.8f;

    protected override void Breathe(PoseSketch pose, float t)
    {
        base.Breathe(pose, t);
        pose.Sway("seg", t, pitch: hangs ? 0 : 2, yaw: hangs ? 1 : 3, lag: 0.14f);
    }

    protected override void Walk(PoseSketch pose, float t)
    {
        pose.Sway("seg", t, pitch: hangs ? 0 : 2, yaw: hangs ? 1 : 10, lag: 0.14f);
        // Lags behind the chain's wave and turns against it, so the head keeps looking roughly
        // ahead.
        pose.Turn("head", 0, (hangs ? 5 : -14) * Wave.Sin(t - 0.55f));
        pose.Move("root", 0.03f * Wave.Sin(t), 0, 0);
        pose.Turn("root", 0, 5 * Wave.Cos(t));
    }

    protected override void Fly(PoseSketch pose, float height) => Bend(pose, -4 * height, 10 * height);

    protected override void Strike(PoseSketch pose, float back, float hit) => Bend(pose, -6 * back + 7 * hit, 13 * back - 17 * hit);

    protected override void Raise(PoseSketch pose, float power) => Bend(pose, -5 * power, 12 * power);

    protected override void Stagger(PoseSketch pose, float power) => Bend(pose, -5 * power, 0);

    protected override void Collapse(PoseSketch pose, float amount)
    {
        // Amount may dip below 0; the body then isn't stretched, though the bend still follows.
        pose.Stretch(1 - (hangs ? 0.16f : 0.34f) * MathF.Max(0, amount));
        Bend(pose, 4 * amount, 8 * amount);
        pose.Turn("head", 0, roll: -14 * amount);
    }

    /// <summary>A body that hangs in a loop from above has no neck to bend.</summary>
    private void Bend(PoseSketch pose, float neck, float head)
    {
        // Curl shares the angle among the chain's bones, so neck is the turn of each bone in a
        // chain of five: -6 makes -30 degrees in all.
        if (!hangs)
            pose.Curl("seg", neck * 5);
        pose.Turn("head", head);
    }
}
