namespace OrvikClient.Catching;

/// <summary>The bombs of one kind that the player has brought.</summary>
public sealed class AbilityInstance(AbilityData data, int count)
{
    public const float NoTime = -1;

    public AbilityData Data => data;

    /// <summary>Seconds that its effect still lasts; negative when there is none.</summary>
    public float EffectTimer { get; set; } = NoTime;

    /// <summary>Seconds until the next one; negative when it can be thrown.</summary>
    public float TimeoutTimer { get; set; } = NoTime;

    public int SourceCount { get; } = count;

    public int RemainCount { get; set; } = count;

    public int SpentCount => SourceCount - RemainCount;
}
