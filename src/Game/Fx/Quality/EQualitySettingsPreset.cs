namespace OrvikClient.Fx;

/// <summary>How much the picture may cost. Single bits, so that a set of them fits in one value.</summary>
[Flags]
public enum EQualitySettingsPreset
{
    Low = 1,
    Medium = 2,
    High = 4,
}
