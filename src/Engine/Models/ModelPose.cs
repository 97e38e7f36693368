using System.Numerics;
using System.Runtime.CompilerServices;

namespace SceneEngine.Models;

/// <summary>
/// Where all bones of one model stand at a moment. Clips are laid on top of each other by weight, so two of them cross-fade. A hundred models may
/// move from the first frame on, so the two loops are compiled for speed at once and not when they have proved to run often.
/// </summary>
public sealed class ModelPose
{
    private readonly BoneData[] bones;
    private readonly Quaternion[] rotations;
    private readonly Vector3[] moves;
    private readonly Vector3[] scales;
    private readonly Matrix4x4[] placed;

    public ModelPose(BoneData[] bones)
    {
        this.bones = bones;
        rotations = new Quaternion[bones.Length];
        moves = new Vector3[bones.Length];
        scales = new Vector3[bones.Length];
        placed = new Matrix4x4[bones.Length];
        Skin = new Matrix4x4[bones.Length];
        Reset();
        UpdateSkin();
    }

    /// <summary>For each bone: from the model at rest to the model in this pose, for row vectors. Made by <see cref="UpdateSkin"/>.</summary>
    public Matrix4x4[] Skin { get; }

    public FaceValues Face { get; private set; }

    public void Reset()
    {
        Array.Fill(rotations, Quaternion.Identity);
        Array.Fill(moves, Vector3.Zero);
        Array.Fill(scales, Vector3.One);
        Face = FaceValues.Rest;
    }

    /// <summary>Moves the pose towards the clip at <paramref name="seconds"/> (held within its length): all the way with weight 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Apply(ClipData clip, float seconds, float weight = 1)
    {
        float place = Math.Clamp(seconds * clip.FrameRate, 0, clip.FrameCount - 1);
        int frame = (int)place, next = Math.Min(frame + 1, clip.FrameCount - 1);
        float share = place - frame;
        int tracks = 0;
        for (int i = 0; i < bones.Length; i++)
        {
            var track = tracks < clip.Tracks.Length && clip.Tracks[tracks].Bone == i ? clip.Tracks[tracks++] : null;
            var turn = track?.Rotations.Length > 0 ? Quaternion.Slerp(track.Rotations[frame], track.Rotations[next], share) : Quaternion.Identity;
            var move = track?.Moves.Length > 0 ? Vector3.Lerp(track.Moves[frame], track.Moves[next], share) : Vector3.Zero;
            var scale = track?.Scales.Length > 0 ? Vector3.Lerp(track.Scales[frame], track.Scales[next], share) : Vector3.One;
            (rotations[i], moves[i], scales[i]) = weight >= 1
                ? (turn, move, scale)
                : (Quaternion.Slerp(rotations[i], turn, weight), Vector3.Lerp(moves[i], move, weight), Vector3.Lerp(scales[i], scale, weight));
        }

        var face = clip.Face.Length > 0 ? FaceValues.Lerp(clip.Face[frame], clip.Face[next], share) : FaceValues.Rest;
        Face = FaceValues.Lerp(Face, face, weight);
    }

    /// <summary>Turns one bone on top of what the clips did; a look, a lid.</summary>
    public void Turn(int bone, Quaternion turn) => rotations[bone] = Quaternion.Concatenate(rotations[bone], turn);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void UpdateSkin()
    {
        for (int i = 0; i < bones.Length; i++)
        {
            var bone = bones[i];
            var own = Matrix4x4.CreateScale(scales[i]) * Matrix4x4.CreateFromQuaternion(rotations[i]);
            own.Translation = moves[i] + (bone.Parent < 0 ? bone.Position : bone.Position - bones[bone.Parent].Position);
            placed[i] = bone.Parent < 0 ? own : own * placed[bone.Parent];
            Skin[i] = placed[i];
            Skin[i].Translation = Vector3.Transform(-bone.Position, placed[i]);
        }
    }
}
