namespace OrvikClient.UI.Core;

/// <summary>A window with a 3D scene of its own behind it.</summary>
public interface IBackground3DWindow
{
    /// <summary>Draws the scene, just behind the interface.</summary>
    Camera? Camera3d { get; }

    T? GetBackground<T>()
        where T : class;
}
