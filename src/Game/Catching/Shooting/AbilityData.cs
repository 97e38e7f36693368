namespace OrvikClient.Catching;

/// <summary>What one kind of bomb does.</summary>
public sealed class AbilityData : Component
{
    /// <summary>A freeze lasts so long.</summary>
    public float effectTimeSec { get; private set; } = 2;

    /// <summary>It hits what is so near to where it lands.</summary>
    public float damageRadius { get; private set; } = 4;

    public int effectValue { get; private set; }

    /// <summary>Until the next bomb.</summary>
    public float timeoutSec { get; private set; } = 10;

    /// <summary>How many there are for a catch without a player.</summary>
    public int usageCount { get; private set; } = 5;
}
