using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>A place that moves with a bone.</summary>
public sealed class PointData : Record
{
    public string Name { get; set; } = "";

    public int Bone { get; set; }

    /// <summary>At rest, in the model's space.</summary>
    public Vector3 Position { get; set; }

    /// <summary>At rest; +z looks away from the surface, or where the attached thing looks.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    protected override void Fields(FieldStream f)
    {
        Name = f.Text(Name);
        Bone = f.Int32(Bone);
        Position = f.Vector3(Position);
        Rotation = new Quaternion(f.Float32(Rotation.X), f.Float32(Rotation.Y), f.Float32(Rotation.Z), f.Float32(Rotation.W));
    }
}
