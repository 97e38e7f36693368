namespace OrvikClient.Map;

/// <summary>A platform that the player turns by dragging over the window.</summary>
public sealed class PreviewAreaRotator : Component
{
    /// <summary>Degrees for a drag across the whole screen.</summary>
    private readonly float rotationSpeed = 150;

    private readonly Node rotPlatform;

    private Quaternion baseRotation = Quaternion.Identity;

    public void SaveLocalRotation() => baseRotation = rotPlatform.LocalRotation;

    public void RestoreLocalRotation() => rotPlatform.LocalRotation = baseRotation;

    /// <param name="delta">Pixels, the other way round than the finger went.</param>
    public void Rotate(Vector2 delta) => rotPlatform.LocalRotation *= Rotation.FromEuler(0, rotationSpeed * delta.X / Engine.Screen.Width, 0);
}
