using LibCore.Running;

namespace OrvikClient.Fx;

/// <summary>
/// How beautiful the game is. It begins with what the window thinks right for the device; the player can choose something else. Whoever changes
/// <see cref="Quality"/> calls <see cref="ApplyQualitySettings"/> afterwards.
/// </summary>
public static class GlobalGpuSettingsController
{
    private const string QualityKey = "Quality";
    private const float FewestParticles = 0.1f;

    private static readonly LogCat Log = new("Render");
    private static readonly PerGame<State> Own = new(static () => new State());

    public static event Action<EQualitySettingsPreset>? OnQualityChanged
    {
        add => Own.Value.Changed += value;
        remove => Own.Value.Changed -= value;
    }

    public static EQualitySettingsPreset Quality
    {
        get => Own.Value.Quality ??= ReadQuality();
        set
        {
            Own.Value.Quality = value;
            Engine.Current.Preferences.Set(QualityKey, (int)value);
            Own.Value.Changed?.Invoke(value);
        }
    }

    /// <summary>Puts the chosen quality into force; doing it again costs nothing.</summary>
    public static void ApplyQualitySettings()
    {
        var preset = Quality;
        if (Own.Value.Applied == preset)
            return;
        Own.Value.Applied = preset;
        int level = preset.ToQualityLevel();
        Log.Log($">>> SET qualityPreset={preset} ({level})");
        Engine.Current.Screen.QualityLevel = level;
        float divider = GetQualityGPUSettings(preset).particleEmissionDivider;
        ParticleFx.EmissionScale = divider > 0 ? Math.Max(FewestParticles, 1 / divider) : 1;
    }

    /// <summary>What the window chose by the name of what draws.</summary>
    public static EQualitySettingsPreset GetDeviceQualityPreset() => Engine.Current.Screen.QualityLevel switch
    {
        <= 0 => EQualitySettingsPreset.Low,
        1 => EQualitySettingsPreset.Medium,
        _ => EQualitySettingsPreset.High,
    };

    public static QualityGPUSettings GetQualityGPUSettings(EQualitySettingsPreset preset) => preset switch
    {
        EQualitySettingsPreset.High => new(1),
        EQualitySettingsPreset.Medium => new(1.5f),
        _ => new(3),
    };

    public static int ToQualityLevel(this EQualitySettingsPreset preset) => preset switch
    {
        EQualitySettingsPreset.Low => 0,
        EQualitySettingsPreset.Medium => 1,
        EQualitySettingsPreset.High => 2,
        _ => throw new ArgumentOutOfRangeException(nameof(preset), $"Unknown preset = {preset}"),
    };

    /// <summary>The device is looked at once; from then on the choice is kept.</summary>
    private static EQualitySettingsPreset ReadQuality()
    {
        var kept = (EQualitySettingsPreset)Engine.Current.Preferences.GetInt(QualityKey, -1);
        if (Enum.IsDefined(kept))
            return kept;
        var preset = GetDeviceQualityPreset();
        Engine.Current.Preferences.Set(QualityKey, (int)preset);
        return preset;
    }

    private sealed class State
    {
        public Action<EQualitySettingsPreset>? Changed { get; set; }

        public EQualitySettingsPreset? Quality { get; set; }

        public EQualitySettingsPreset? Applied { get; set; }
    }
}
