namespace OrvikClient.Platform;

public enum PermissionResultType
{
    PERMISSION_DENIED = -1,
    PERMISSION_GRANTED = 0,
    PERMISSION_CANT_BE_REQUESTED = 1,
    PERMISSION_DISABLED_GLOBALLY = 2,
    PERMISSION_RESTRICTED = 3,
}
