namespace OrvikClient.Fx;

/// <summary>Switches its object off where the quality is none of the wanted ones.</summary>
public sealed class EnableByQuality : Component
{
    private readonly EQualitySettingsPreset enabledInQuality = (EQualitySettingsPreset)(-1);

    protected override void OnStart()
    {
        if (!enabledInQuality.HasFlag(GlobalGpuSettingsController.Quality))
            Owner.SetActive(false);
    }
}
