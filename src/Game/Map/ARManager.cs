namespace OrvikClient.Map;

/// <summary>The device's camera as a background: no device that runs this game has one.</summary>
public static class ARManager
{
    public static bool IsSupported => false;

    public static void CheckHardware()
    {
    }
}
