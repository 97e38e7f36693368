namespace OrvikClient.Fx;

/// <summary>How much the picture may cost.</summary>
public static class GlobalGpuSettingsController
{
    public static void ApplyQualitySettings()
    {
    }
}
