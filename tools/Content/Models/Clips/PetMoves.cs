/*
 * Puts together a pet's clips from two sources: movements of its body plan, picked by name, and
 * three drawn here. Digging and peering share Stoop for the bent body and StandBehind for the feet
 * that carry it, so the end of a dig takes over from the same stoop. Bones for four-legged,
 * two-legged and winged bodies are all addressed, and those a model lacks have no effect.
 */
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>What a pet does beside its plan's own movements: it hatches, digs, looks what it has found and shows it.</summary>
public static class PetMoves
{
    /// <summary>
    /// Has to stay a whole number, or the looping Dig would jump at its seam.
    /// </summary>
    private const float BlowsOfDig = 3;
    private static readonly string[] Shared = ["Idle", "IdleExtra", "Walk", "Jump", "Attack"];

    public static IEnumerable<Movement> All(ModelDefinition model)
    {
        // The plan must supply a movement called Activation: it is copied under the name Born with
        // its timing and drawing unchanged, and without it the copy fails.
        var own = CreatureMoves.For(model).All().ToList();
        return
        [
            .. own.Where(x => Shared.Contains(x.Name)),
            own.Find(x => x.Name == "Activation")! with { Name = "Born" },
            new("Dig", 1.2f, ClipWrap.Loop, Dig),
            new("DigEnd", 1, ClipWrap.Once, Peer) { EventTime = 0.6f },
            new("Warning", 1, ClipWrap.Loop, Show),
        ];
    }

    /// <summary>Head down, paws in turn.</summary>
    private static void Dig(PoseSketch pose, float t)
    {
        // Later turns of the head add to the stoop's 16 degrees and don't replace them.
        Stoop(pose, 1);
        float scratch = Wave.Sin(t * BlowsOfDig);
        pose.Turn("head", 3 * MathF.Abs(scratch), 5 * scratch);
        pose.Sway("tail", t * BlowsOfDig, pitch: 4, yaw: 14);
        // Covers front legs (legFL, legFR) and arms (armL, armR). At full scratch the left one
        // stands at -4 degrees and the right one at -64, then they change over.
        foreach (string arm in new[] { "legF", "arm" })
        {
            pose.Turn(arm + "L", -34 + 30 * scratch);
            pose.Turn(arm + "R", -34 - 30 * scratch);
        }

        pose.TurnBoth("wingL", 0, roll: 14 * Wave.Sin(t * BlowsOfDig * 2));
        pose.Face = new FaceValues(1, 0, 0.2f, 0);
        // Front feet are left out on purpose of the pose: planting them would override the turns
        // of the digging legs.
        StandBehind(pose);
    }

    /// <summary>Still bent down, it tilts its head: is there something?</summary>
    private static void Peer(PoseSketch pose, float t)
    {
        // Stays fully bent until 0.55 and is upright at 0.9; the look to the side fades over
        // nearly the same time.
        float down = 1 - Wave.Smooth(0.55f, 0.9f, t), look = Wave.Keys(t, 0, 0, 0.25f, 1, 0.55f, 1, 0.8f, 0);
        Stoop(pose, down);
        pose.Turn("head", 0, 14 * look * Wave.Sin(t * 2), 18 * look);
        pose.TurnBoth("earL", -12 * look);
        pose.Sway("tail", t * 2, pitch: 3, yaw: 8);
        pose.Face = new FaceValues(t is > 0.3f and < 0.36f ? 0.05f : 1, 0.35f * (1 - down), 0, 0);
        StandBehind(pose);
        // With the digging over, the front feet are held to the ground as well while the body
        // rises.
        pose.Plant("FL", 1);
        pose.Plant("FR", 1);
    }

    /// <summary>Hops on the spot with joy, twice a second.</summary>
    private static void Show(PoseSketch pose, float t)
    {
        // The absolute sine touches 0 at t = 0, 0.5 and 1, which gives two hops. The body is
        // flattened to 0.92 on landing and stretched to 1.04 at the top.
        float height = MathF.Abs(Wave.Sin(t));
        pose.Stretch(0.92f + 0.12f * height);
        pose.Move("root", 0, 0.14f * height, 0);
        pose.Turn("head", -8 * height, 8 * Wave.Sin(t));
        pose.TurnBoth("armL", 0, roll: 50 + 20 * height);
        pose.TurnBoth("wingL", 0, roll: 24 * Wave.Cos(t * 2));
        pose.TurnBoth("earL", -14 * height);
        pose.Sway("tail", t * 2, pitch: 4, yaw: 16);
        pose.Face = new FaceValues(1, 0.5f + 0.3f * height, 0, 0);
    }

    private static void Stoop(PoseSketch pose, float amount)
    {
        pose.Stretch(1 - 0.08f * amount);
        pose.Turn("chest", 14 * amount);
        pose.Turn("head", 16 * amount);
    }

    private static void StandBehind(PoseSketch pose)
    {
        // Hind legs of a four-legged body, then the legs of a two-legged one; Plant skips those
        // that aren't there.
        foreach (string leg in new[] { "BL", "BR", "L", "R" })
            pose.Plant(leg, 1);
    }
}
