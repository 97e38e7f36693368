namespace OrvikClient.Platform;

/// <summary>What a device may ask its user before it lets the game do it.</summary>
public enum PermissionType
{
    ACCESS_COARSE_LOCATION = 0,
    ACCESS_FINE_LOCATION = 1,
    WRITE_EXTERNAL_STORAGE = 2,
    CAMERA = 3,
}
