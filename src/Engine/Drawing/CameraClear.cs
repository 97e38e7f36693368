namespace SceneEngine;

/// <summary>What a camera does to the picture before it draws.</summary>
public enum CameraClear
{
    Sky = 0,
    Color = 1,

    /// <summary>Keeps the picture and draws over it.</summary>
    Depth = 2,
    Nothing = 3,
}
