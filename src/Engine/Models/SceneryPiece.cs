using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>One mesh of a <see cref="SceneryData"/>, in its space; at most 65,535 vertices.</summary>
public sealed class SceneryPiece : Record
{
    public SceneryKind Kind { get; set; }

    public Vector3[] Positions { get; set; } = [];

    public Vector3[] Normals { get; set; } = [];

    public Vector3[] Colors { get; set; } = [];

    /// <summary>The alpha of the colours: baked shade, or the distance to a path.</summary>
    public float[] Shade { get; set; } = [];

    /// <summary>How far the wind moves a vertex.</summary>
    public float[] Sway { get; set; } = [];

    /// <summary>0 lit, 1 shining by itself, 2 through any air.</summary>
    public float[] Glow { get; set; } = [];

    public ushort[] Triangles { get; set; } = [];

    /// <summary>The mesh as renderers want it.</summary>
    public Mesh ToMesh()
    {
        var mesh = new Mesh();
        uint[] colors = [.. Colors.Zip(Shade, (c, shade) => new Color(c.X, c.Y, c.Z, shade).ToRgba8())];
        Vector2[] sways = [.. Sway.Zip(Glow, (sway, glow) => new Vector2(sway, glow))];
        mesh.Set(Positions, Triangles, colors, Normals, sways);
        return mesh;
    }

    protected override void Fields(FieldStream f)
    {
        Kind = f.Enum(Kind);
        var low = f.Vector3(Positions.Aggregate(Vector3.Zero, Vector3.Min));
        var high = f.Vector3(Positions.Aggregate(Vector3.Zero, Vector3.Max));
        Positions = f.Vectors(Positions, low, high, bits: 16);
        Normals = f.Vectors(Normals, -Vector3.One, Vector3.One, bits: 7);
        Colors = f.Vectors(Colors, Vector3.Zero, Vector3.One, bits: 7);
        Shade = f.Steps(Shade, 0, 1, bits: 8);
        Sway = f.Steps(Sway, 0, 1, bits: 6);
        Glow = f.Steps(Glow, 0, 2, bits: 4);
        Triangles = f.Corners(Triangles);
    }
}
