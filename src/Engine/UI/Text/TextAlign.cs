namespace SceneEngine;

/// <summary>Where the lines of a text begin.</summary>
public enum TextAlign
{
    Left,
    Center,
    Right,
}
