using System.Numerics;
using ContentTool.Models.Definitions;
using SceneEngine.Models;

namespace ContentTool.Models.Clips;

/// <summary>Samples a movement into keys, keeps the body out of the ground, and stores only what moves.</summary>
public sealed class ClipRecorder(ModelDefinition model, MeshData body)
{
    private const int FrameRate = 30;

    /// <summary>Every so many vertices are enough to find the lowest one.</summary>
    private const int ProbeStep = 5;

    private readonly float lowestAtRest = body.Positions.Min(x => x.Y);

    public ClipData Record(Movement movement)
    {
        int frames = (int)MathF.Round(movement.Seconds * FrameRate) + 1;
        var poses = new PoseSketch[frames];
        for (int i = 0; i < frames; i++)
        {
            poses[i] = new PoseSketch(model);
            movement.Draw(poses[i], i / (float)Math.Max(1, frames - 1));
            poses[i].Finish();
            if (movement.Grounded)
                KeepOnGround(poses[i]);
        }

        return new ClipData
        {
            Name = movement.Name,
            FrameRate = FrameRate,
            FrameCount = frames,
            Wrap = movement.Wrap,
            Speed = movement.Speed,
            EventFrame = movement.EventTime < 0 ? -1 : (int)MathF.Round(movement.EventTime * (frames - 1)),
            Tracks = [.. model.Joints.Select((_, i) => Track(i, poses)).OfType<TrackData>()],
            Face = poses.All(x => x.Face == FaceValues.Rest) ? [] : [.. poses.Select(x => x.Face)],
        };
    }

    private void KeepOnGround(PoseSketch pose)
    {
        float ground = MathF.Min(0, lowestAtRest), above = Lowest(pose) - ground;
        pose.Lift(above < 0 ? -above : -above * pose.Rests);
    }

    private static TrackData? Track(int bone, PoseSketch[] poses)
    {
        Quaternion[] turns = [.. poses.Select(x => GameSpace.Convert(x.Rotations[bone]))];
        Vector3[] moves = [.. poses.Select(x => GameSpace.Convert(x.Moves[bone]))], scales = [.. poses.Select(x => x.Scales[bone])];
        bool turned = turns.Any(x => MathF.Abs(x.W) < 0.999999f), moved = moves.Any(x => x.Length() > 1e-4f);
        bool scaled = scales.Any(x => (x - Vector3.One).Length() > 1e-4f);
        return !turned && !moved && !scaled ? null : new TrackData
        {
            Bone = bone,
            Rotations = turned ? turns : [],
            Moves = moved ? moves : [],
            Scales = scaled ? scales : [],
        };
    }

    /// <summary>Height of the lowest vertex over the ground; the body is in the game's space, the sketch in the definition's.</summary>
    private float Lowest(PoseSketch pose)
    {
        var skin = pose.Place();
        for (int i = 0; i < skin.Length; i++)
            skin[i] = Matrix4x4.CreateTranslation(-model.Joints[i].Position) * skin[i];
        float lowest = float.MaxValue;
        for (int i = 0; i < body.Positions.Length; i += ProbeStep)
        {
            var p = GameSpace.Convert(body.Positions[i]);
            float height = 0;
            for (int k = 0; k < 4 && body.BoneWeights[i][k] > 0; k++)
                height += Vector3.Transform(p, skin[body.BoneIds[i * 4 + k]]).Y * body.BoneWeights[i][k];
            lowest = MathF.Min(lowest, height);
        }

        return lowest;
    }
}
