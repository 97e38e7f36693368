namespace OrvikClient.Catching;

/// <summary>Turns the catching camera as the player wants it.</summary>
public interface ICameraPositionUpdater
{
    void UpdateCameraPosition();
}
