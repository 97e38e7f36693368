using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>
/// The surroundings of a scene as the content tool puts them together: everything that stands still, in a few large meshes.
/// </summary>
public sealed class SceneryData : Record
{
    public SceneryPiece[] Pieces { get; set; } = [];

    /// <summary>The colour of paths over the open ground.</summary>
    public Vector3 PathColor { get; set; }

    /// <summary>The resource's bytes.</summary>
    public byte[] ToBytes() => PackedRecord.Pack(this);

    public static SceneryData FromBytes(ReadOnlySpan<byte> bytes) => PackedRecord.Unpack<SceneryData>(bytes);

    protected override void Fields(FieldStream f)
    {
        Pieces = f.Records(Pieces);
        PathColor = f.Vector3(PathColor);
    }
}
