/*
 * Animates map items purely by bone name, so one set of curves serves models with quite different
 * parts. PoseSketch ignores names that a model lacks, which is why Live can address all its bones
 * unasked. Only the opening clip depends on the model, as it is offered just when there is a lid.
 */
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>
/// Things on the map. Bones say what moves: "float" hovers, "spin" turns like a wheel, "steam1" and so on rise and fade,
/// "lid" opens.
/// </summary>
public static class ItemMoves
{
    private const float LidOpen = -105;

    public static IEnumerable<Movement> All(ModelDefinition model)
    {
        yield return new Movement("Idle", 4, ClipWrap.Loop, Live);
        yield return new Movement("Collect", 0.9f, ClipWrap.KeepLast, Collect) { EventTime = 0.4f };
        if (model.FindJoint("lid") >= 0)
            yield return new Movement("Open", 1, ClipWrap.KeepLast, Open) { EventTime = 0.35f };
    }

    private static void Live(PoseSketch pose, float t)
    {
        pose.Move("float", 0, 0.03f * Wave.Sin(t), 0);
        pose.Turn("float", 0, 10 * Wave.Sin(t + 0.2f));
        // One whole turn per clip, so that the loop has no visible seam.
        pose.Turn("spin", 0, roll: -360 * t);
        for (int i = 1; i <= 3; i++)
        {
            // Three puffs run a third of a cycle apart, twice per clip. Size goes from 0.55 up to
            // 1.15 and back, so it doesn't jump where way wraps from 1 to 0.
            float way = (t * 2 + i / 3f) % 1, size = 0.55f + 0.6f * MathF.Sin(MathF.PI * way);
            pose.Scale("steam" + i, size);
            pose.Move("steam" + i, 0.02f * Wave.Sin(t * 2 + i / 3f), 0.05f * Wave.Sin(t * 2 + i / 3f), 0);
        }
    }

    /// <summary>Crouches, jumps up spinning and is gone.</summary>
    private static void Collect(PoseSketch pose, float t)
    {
        float crouch = Wave.Keys(t, 0, 0, 0.2f, 1, 0.35f, 0), rise = Wave.Smooth(0.25f, 0.9f, t);
        pose.Stretch(1 - 0.22f * crouch + 0.1f * rise);
        pose.Move("root", 0, 0.9f * rise, 0);
        pose.Turn("root", 0, 400 * rise * rise);
        // Shrinks to a thousandth and not to 0, which keeps the root's matrix invertible.
        pose.Scale("root", 1 - 0.999f * Wave.Smooth(0.55f, 1, t));
    }

    private static void Open(PoseSketch pose, float t)
    {
        // The lid swings past its stop to -113.4 degrees, falls back to -100.8 and comes to rest
        // at -105. The body is squeezed to 0.93 of its height before that and springs up to 1.035.
        float open = Wave.Keys(t, 0.1f, 0, 0.45f, 1.08f, 0.62f, 0.96f, 0.78f, 1.01f, 0.9f, 1), squeeze = Wave.Keys(t, 0, 0, 0.1f, 1, 0.25f, -0.5f, 0.5f, 0);
        pose.Stretch(1 - 0.07f * squeeze);
        pose.Turn("lid", LidOpen * open);
    }
}
