using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>One drawing on the body's surface, made by the pixel shader from a few numbers. Clips move some of them: see <see cref="FaceValues"/>.</summary>
public sealed class DecalData : Record
{
    public DecalKind Kind { get; set; }

    /// <summary>The right one of a pair: highlights stay on the same side of the screen.</summary>
    public bool Mirrored { get; set; }

    /// <summary>Eye: iris. Mouth: lips. Blush: its colour. Mark: core.</summary>
    public Vector3 Color1 { get; set; }

    /// <summary>Eye: white. Mouth: tongue. Mark: edge.</summary>
    public Vector3 Color2 { get; set; }

    /// <summary>Eye: lid. Mark: rim.</summary>
    public Vector3 Color3 { get; set; }

    /// <summary>
    /// Eye: size of the iris, slit pupil (0 or 1), mood, drop of the lid. Mouth: smile, opening, teeth (1 fangs, 2 cat's mouth).
    /// Mark: shape (0 disc, 1 window, 2 diamond, 3 star, 4 heart, 5 moon).
    /// </summary>
    public Vector4 Shape { get; set; }

    /// <summary>Eye: how far the lower rim takes the colour of the skin, for people.</summary>
    public float Lash { get; set; }

    protected override void Fields(FieldStream f)
    {
        Kind = f.Enum(Kind);
        Mirrored = f.Bool(Mirrored);
        Color1 = f.Vector3(Color1);
        Color2 = f.Vector3(Color2);
        Color3 = f.Vector3(Color3);
        Shape = new Vector4(f.Float32(Shape.X), f.Float32(Shape.Y), f.Float32(Shape.Z), f.Float32(Shape.W));
        Lash = f.Float32(Lash);
    }
}
