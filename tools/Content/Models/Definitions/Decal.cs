using System.Numerics;
using SceneEngine.Models;

namespace ContentTool.Models.Definitions;

/// <summary>An eye, mouth, blush or mark, to be laid on the surface near <see cref="Position"/>.</summary>
public sealed record Decal(DecalKind Kind, int Bone, Vector3 Position, Vector2 Size)
{
    public bool Mirrored { get; init; }

    public Vector3[] Colours { get; init; } = [];

    public Vector4 Shape { get; init; }

    public float Lash { get; init; }

    /// <summary>How far it turns from the surface's direction towards the front, so that both eyes look ahead.</summary>
    public float Forward { get; init; }

    /// <summary>Degrees.</summary>
    public float Roll { get; init; }

    /// <summary>Height of the dome in the middle.</summary>
    public float Bulge { get; init; }
}
