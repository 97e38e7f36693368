using System.Numerics;
using LibCore.Serialization;

namespace SceneEngine.Models;

/// <summary>The colours and surface of one part of a body. Colours are sRGB, 0 to 1.</summary>
public sealed class MaterialData : Record
{
    /// <summary>The part's name in the definition; the game hides a part by it, a character's wand for example.</summary>
    public string Name { get; set; } = "";

    public Vector3 Base { get; set; }

    public Vector3 Light { get; set; }

    public Vector3 Dark { get; set; }

    /// <summary>The colour that the painted gradient ends in.</summary>
    public Vector3 End { get; set; }

    /// <summary>0.02 wool, 0.2 skin, 0.5 horn, 1 wet.</summary>
    public float Gloss { get; set; }

    /// <summary>Not lit: from <see cref="Base"/> at the edge to <see cref="Light"/> in the middle.</summary>
    public bool Glows { get; set; }

    /// <summary>The part's first index in <see cref="MeshData.Triangles"/> and the number of them.</summary>
    public int FirstIndex { get; set; }

    public int IndexCount { get; set; }

    protected override void Fields(FieldStream f)
    {
        Name = f.Text(Name);
        Base = f.Vector3(Base);
        Light = f.Vector3(Light);
        Dark = f.Vector3(Dark);
        End = f.Vector3(End);
        Gloss = f.Float32(Gloss);
        Glows = f.Bool(Glows);
        FirstIndex = f.Int32(FirstIndex);
        IndexCount = f.Int32(IndexCount);
    }
}
