namespace OrvikClient.Fx;

/// <summary>What a flying text tells of; each kind has its looks.</summary>
public enum PresetType
{
    CaptureNormal = 0,
    CaptureResist = 1,
    CaptureBlocked = 2,
    CaptureCrit = 3,
    CaptureCompleted = 4,
    CaptureFailed = 5,
    DamageDefault = 6,
    DamageCritical = 7,
    DamageResist = 8,
    DamageBlocked = 9,
    Heal = 10,
    BadEffect = 11,
    GoodEffect = 12,
    None = 13,
    AddEnergy = 14,
}
