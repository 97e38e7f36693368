namespace SceneEngine;

/// <summary>What a layer of a surface draws.</summary>
public enum SkinLayerKind
{
    /// <summary>A soft shadow.</summary>
    Drop,
    Fill,

    /// <summary>A rim inside the edge.</summary>
    Line,

    /// <summary>A shadow that falls inwards from the edge.</summary>
    Inner,

    /// <summary>Four-pointed stars strewn over it.</summary>
    Stars,

    /// <summary>Beams from the middle.</summary>
    Rays,
}
