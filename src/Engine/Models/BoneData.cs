using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

public sealed class BoneData : Record
{
    public string Name { get; set; } = "";

    /// <summary>-1 for a bone without parent; parents come before their children.</summary>
    public int Parent { get; set; } = -1;

    /// <summary>The joint at rest, in the model's space.</summary>
    public Vector3 Position { get; set; }

    protected override void Fields(FieldStream f)
    {
        Name = f.Text(Name);
        Parent = f.Int32(Parent);
        Position = f.Vector3(Position);
    }
}
