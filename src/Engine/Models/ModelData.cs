using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>
/// A model as the game loads it. Space: left-handed, x right, y up, z forward; the model looks along +z and stands on y = 0.
/// A creature is 1 to 1.8 units high; whoever places it scales it to metres. All bones rest without rotation, so an angle means
/// the same on every model. <see cref="Body"/> and <see cref="Face"/> are one draw call each: a vertex names its material
/// or its decal by number.
/// </summary>
public sealed class ModelData : Record
{
    public string Name { get; set; } = "";

    public BoneData[] Bones { get; set; } = [];

    public MeshData Body { get; set; } = new();

    /// <summary>By <see cref="MeshData.Parts"/> of <see cref="Body"/>.</summary>
    public MaterialData[] Materials { get; set; } = [];

    /// <summary>Eyes, mouth, blush and marks: discs on the body's surface, drawn after it, blended, without writing depth.</summary>
    public MeshData Face { get; set; } = new();

    /// <summary>By <see cref="MeshData.Parts"/> of <see cref="Face"/>.</summary>
    public DecalData[] Decals { get; set; } = [];

    /// <summary>Places where other things are attached; see <see cref="PointNames"/>.</summary>
    public PointData[] Points { get; set; } = [];

    /// <summary>Places on the surface where a hit counts more, the best visible from the front first.</summary>
    public PointData[] WeakPoints { get; set; } = [];

    /// <summary>Capsules that together fill the body, for rays and taps.</summary>
    public ColliderData[] Colliders { get; set; } = [];

    public ClipData[] Clips { get; set; } = [];

    /// <summary>The box around the model at rest.</summary>
    public Vector3 Min { get; set; }

    public Vector3 Max { get; set; }

    /// <summary>Half width and half depth of the soft shadow on the ground.</summary>
    public Vector2 Shadow { get; set; }

    /// <summary>An attachment point or a weak one.</summary>
    public PointData? FindPoint(string name) => Points.Find(name, static x => x.Name) ?? WeakPoints.Find(name, static x => x.Name);

    public ClipData? FindClip(string name) => Clips.Find(name, static x => x.Name);

    public int FindBone(string name) => Array.FindIndex(Bones, x => x.Name == name);

    /// <summary>The resource's bytes.</summary>
    public byte[] ToBytes() => PackedRecord.Pack(this);

    public static ModelData FromBytes(ReadOnlySpan<byte> bytes) => PackedRecord.Unpack<ModelData>(bytes);

    protected override void Fields(FieldStream f)
    {
        Name = f.Text(Name);
        Bones = f.Records(Bones);
        Body = f.Record(Body) ?? new();
        Materials = f.Records(Materials);
        Face = f.Record(Face) ?? new();
        Decals = f.Records(Decals);
        Points = f.Records(Points);
        WeakPoints = f.Records(WeakPoints);
        Colliders = f.Records(Colliders);
        Clips = f.Records(Clips);
        Min = f.Vector3(Min);
        Max = f.Vector3(Max);
        Shadow = new Vector2(f.Float32(Shadow.X), f.Float32(Shadow.Y));
    }
}
