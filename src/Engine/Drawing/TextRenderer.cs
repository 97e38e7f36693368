using System.Numerics;

namespace SceneEngine;

/// <summary>A line of text standing in the world, centred on its node in the xy plane.</summary>
public sealed class TextRenderer : Renderer
{
    public string Text { get; set; } = "";

    /// <summary>Height of a line in units.</summary>
    public float Size { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    /// <summary>Drawn around the letters; clear for none.</summary>
    public Color Outline { get; set; }

    /// <summary>Roughly: letters are about half as wide as high.</summary>
    public override Bounds Bounds
    {
        get
        {
            var half = new Vector3(Text.Length * Size * 0.3f, Size / 2, 0);
            return new Bounds(-half, half).Transform(Node.ToWorld);
        }
    }
}
