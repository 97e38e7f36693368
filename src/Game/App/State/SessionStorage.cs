namespace OrvikClient.App;

/// <summary>What is remembered until the game ends.</summary>
public sealed class SessionStorage
{
    /// <summary>Where the map's camera looked when the map was left.</summary>
    public float MapCameraAngle { get; set; }

    public bool WasChestOpened { get; set; }

    public bool GPSPermissionWindowShown { get; set; }
}
