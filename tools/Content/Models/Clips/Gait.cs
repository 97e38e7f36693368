using System.Numerics;
using ContentTool.Models.Definitions;

namespace ContentTool.Models.Clips;

/// <summary>The path of a walking foot: back along the ground at the body's speed, then forwards through the air.</summary>
public static class Gait
{
    private const float GroundShare = 0.6f;

    /// <summary>Steps are as long as the legs allow.</summary>
    private const float StrideOfLeg = 0.42f;

    public static float Speed(ModelDefinition model, string leg, float seconds) => 2 * Reach(model, leg) / (GroundShare * seconds);

    public static void Step(PoseSketch pose, ModelDefinition model, string leg, float t)
    {
        float phase = t - MathF.Floor(t), reach = Reach(model, leg);
        if (phase < GroundShare)
        {
            pose.Plant(leg, 1, new Vector3(0, 0, reach * (1 - 2 * phase / GroundShare)));
            return;
        }

        float air = (phase - GroundShare) / (1 - GroundShare), lift = MathF.Sin(air * MathF.PI);
        pose.Plant(leg, 1, new Vector3(0, lift * reach * 0.75f, -reach * MathF.Cos(air * MathF.PI)), toePitch: 28 * lift * (1 - air));
    }

    private static float Reach(ModelDefinition model, string leg)
    {
        int thigh = model.FindJoint("leg" + leg);
        return thigh < 0 ? 0 : StrideOfLeg * model.Joints[thigh].Position.Y;
    }
}
