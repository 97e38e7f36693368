using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>The movement of one bone: each array has one key a frame, or none while the bone keeps its rest value.</summary>
public sealed class TrackData : Record
{
    private const float Reach = 4;

    public int Bone { get; set; }

    /// <summary>Turn about the joint, in the parent's axes.</summary>
    public Quaternion[] Rotations { get; set; } = [];

    /// <summary>Distance from the joint's rest place, in the parent's axes.</summary>
    public Vector3[] Moves { get; set; } = [];

    /// <summary>Applied before the turn; children inherit it.</summary>
    public Vector3[] Scales { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Bone = f.Int32(Bone);
        Rotations = f.Turns(Rotations);
        Moves = f.Vectors(Moves, new(-Reach), new(Reach), bits: 16);
        Scales = f.Vectors(Scales, Vector3.Zero, new(Reach), bits: 16);
    }
}
