namespace SceneEngine;

/// <summary>Whether a text is shown in capitals.</summary>
public enum TextCase
{
    AsWritten,
    Upper,
    Lower,

    /// <summary>Small letters become small capitals.</summary>
    SmallCaps,
}
