namespace SceneEngine;

/// <summary>How much of an image is shown, by its <see cref="Image.FillAmount"/>.</summary>
public enum ImageFill
{
    Whole,
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,

    /// <summary>Clockwise from the top.</summary>
    Clockwise,
    Counterclockwise,
}
