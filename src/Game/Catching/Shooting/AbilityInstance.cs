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

    /// <summary>One is in the hand or in the air.</summary>
    public bool IsUnderWay { get; set; }

    /// <summary>Another one can be thrown now.</summary>
    public bool IsReady => RemainCount > 0 && TimeoutTimer <= 0 && !IsUnderWay;

    public int SpentCount => SourceCount - RemainCount;
}
