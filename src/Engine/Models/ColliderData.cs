using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>A capsule that moves with a bone; both ends at rest, in the model's space.</summary>
public sealed class ColliderData : Record
{
    public int Bone { get; set; }

    public Vector3 Start { get; set; }

    public Vector3 End { get; set; }

    public float Radius { get; set; }

    protected override void Fields(FieldStream f)
    {
        Bone = f.Int32(Bone);
        Start = f.Vector3(Start);
        End = f.Vector3(End);
        Radius = f.Float32(Radius);
    }
}
