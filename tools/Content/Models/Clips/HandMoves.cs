/*
 * Builds the clips of a hand seen from the camera as lambdas over a pose and a time t from 0 to 1.
 * Drawn lists them by name, and All hands them out with the ground switched off. Show clips bring
 * the arm up from below the edge, Idle clips keep it there and Hide clips take it down again. The
 * throw and the freeze share Push, whose reach and open run from 0 for a fist at rest to 1 for a
 * flat palm stretched forwards. Moves and turns on one bone add up in PoseSketch, so the helpers
 * can be layered in any order.
 */
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>
/// The catching hand: it comes up from below the picture's edge, holds a wand or an amulet, throws bombs and casts the freeze with
/// an open palm. The clips' lengths alone set the timing of a throw.
/// </summary>
public static class HandMoves
{
    /// <summary>
    /// How far down the arm is shifted to be out of sight, in the definition's units.
    /// </summary>
    private const float BelowEdge = 1.1f;

    /// <summary>
    /// Movement counts as grounded unless told otherwise, which would draw the hand on to a floor;
    /// the copies made here are the one place where that is turned off.
    /// </summary>
    public static IEnumerable<Movement> All() => from movement in Drawn() select movement with { Grounded = false };

    private static Movement[] Drawn() =>
    [
        new("WandShow", 0.35f, ClipWrap.KeepLast, (pose, t) => Rise(pose, t, 10)),
        new("WandIdle", 2.4f, ClipWrap.Loop, (pose, t) => Hold(pose, t, 1)),
        new("WandHide", 0.25f, ClipWrap.KeepLast, (pose, t) => Sink(pose, t, 10)),
        new("ExorcismShow", 0.45f, ClipWrap.KeepLast, (pose, t) => Rise(pose, t, -14)),
        new("ExorcismIdle", 3, ClipWrap.Loop, (pose, t) => Hold(pose, t, 1.8f)),
        new("ExorcismHide", 0.3f, ClipWrap.KeepLast, (pose, t) => Sink(pose, t, -14)),
        new("FireballShow", 0.45f, ClipWrap.KeepLast, Throw),
        new("FireballIdle", 0.25f, ClipWrap.KeepLast, (pose, t) => Push(pose, 1, 1 + 0.15f * MathF.Sin(t * MathF.PI))),
        new("FireballHide", 0.3f, ClipWrap.KeepLast, (pose, t) => Withdraw(pose, t)),
        new("FreezeShow", 0.4f, ClipWrap.KeepLast, (pose, t) =>
        {
            // Reaching starts first and the fingers open from 0.3 on. At t = 1 both are 1 and the
            // arm's shift is 0, which is just where FreezeIdle begins.
            Push(pose, Wave.Smooth(0, 0.7f, t), Wave.Smooth(0.3f, 1, t));
            pose.Move("arm", 0, -BelowEdge * (1 - Wave.Smooth(0, 0.6f, t)), 0);
        }),
        new("FreezeIdle", 1, ClipWrap.Loop, (pose, t) =>
        {
            // Sine rates are whole numbers, so the loop ends in the pose it started with.
            Push(pose, 1 + 0.03f * Wave.Sin(t * 2), 1 + 0.05f * Wave.Sin(t * 4));
            pose.Turn("hand", 1.5f * Wave.Sin(t * 6), roll: 2 * Wave.Sin(t * 3));
        }),
        new("FreezeHide", 0.3f, ClipWrap.KeepLast, (pose, t) => Withdraw(pose, t)),
    ];

    private static void Rise(PoseSketch pose, float t, float lean)
    {
        // Left is the share of the way still to go. It falls from 1 to -0.06 at t = 0.7, lifting
        // the arm 0.066 too high, and then settles at 0; the lean fades with it and overshoots
        // likewise.
        float left = Wave.Keys(t, 0, 1, 0.7f, -0.06f, 1, 0);
        pose.Move("arm", 0, -BelowEdge * left, 0);
        pose.Turn("hand", 0, roll: lean * left);
    }

    private static void Sink(PoseSketch pose, float t, float lean)
    {
        // Rise in reverse: a small lift of 0.055 at a quarter of the clip, then all the way down.
        float away = Wave.Keys(t, 0, 0, 0.25f, -0.05f, 1, 1);
        pose.Move("arm", 0, -BelowEdge * away, 0);
        pose.Turn("hand", 0, roll: lean * away);
    }

    private static void Hold(PoseSketch pose, float t, float sway)
    {
        pose.Move("arm", 0.004f * sway * Wave.Sin(t), 0.01f * sway * Wave.Sin(t * 2 + 0.2f), 0);
        pose.Turn("hand", 1.2f * sway * Wave.Sin(t + 0.1f), roll: 1.6f * sway * Wave.Sin(t));
    }

    /// <summary>Comes up closed, draws back and flings the hand open; the bomb leaves at the clip's end.</summary>
    private static void Throw(PoseSketch pose, float t)
    {
        // The draw back peaks at 0.55 and is gone at 1, while the push starts at 0.6. The clip
        // thus ends in Push(1, 1), the pose in which FireballIdle both starts and ends and from
        // which Withdraw leaves.
        float back = Wave.Keys(t, 0, 0, 0.55f, 1, 1, 0);
        Push(pose, Wave.Smooth(0.6f, 1, t), Wave.Smooth(0.7f, 1, t));
        pose.Move("arm", 0.1f * back, -BelowEdge * (1 - Wave.Smooth(0, 0.45f, t)), 0.16f * back);
        pose.Turn("hand", 30 * back, roll: -16 * back);
    }

    private static void Withdraw(PoseSketch pose, float t)
    {
        float away = Wave.Smooth(0.1f, 1, t);
        Push(pose, 1 - away, 1 - away);
        pose.Move("arm", 0, -BelowEdge * away, 0);
    }

    /// <summary>The arm reaches forwards and the fist opens into a flat palm, fingers up.</summary>
    private static void Push(PoseSketch pose, float reach, float open)
    {
        pose.Move("arm", -0.05f * reach, 0.12f * reach, -0.16f * reach);
        pose.Turn("hand", -8 * reach, 0, 40 * open);
        // The roll spreads the fingers about the middle of the hand: 10.5, 3.5, -3.5 and -10.5
        // degrees when fully open.
        for (int finger = 1; finger <= 4; finger++)
        {
            pose.Turn("finger" + finger, 0, -78 * open, (2.5f - finger) * 7 * open);
            pose.Turn("tip" + finger, 0, -82 * open);
        }

        pose.Turn("thumb", 0, 0, 24 * open);
        pose.Turn("thumbtip", -10 * open, 0, 12 * open);
    }
}
