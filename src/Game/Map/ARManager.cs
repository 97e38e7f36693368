namespace OrvikClient.Map;

/// <summary>The device's camera as a background: no device that runs this game has one, so every question is answered with no and every switch is done at once.</summary>
public static class ARManager
{
    public static bool IsSupported => false;

    public static bool HardwareSupported => false;

    public static bool PermissionsGranted => false;

    public static void CheckHardware()
    {
    }

    public static void CheckPermissions()
    {
    }

    public static Task<bool> EnshureRequirementsAsync() => Task.FromResult(false);

    public static Task SetPlaneModeAsync() => Task.CompletedTask;

    public static Task SetRotationModeAsync() => Task.CompletedTask;

    public static Task SwitchOffAsync() => Task.CompletedTask;
}
