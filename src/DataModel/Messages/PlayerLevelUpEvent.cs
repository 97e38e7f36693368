namespace RuvAzor.Data;

/// <summary>Comes once for each level gained.</summary>
public class PlayerLevelUpEvent : IServerResponse
{
    public int NewLevel { get; set; }

    public RewardList Rewards { get; set; } = new();

    public PlayerImprovementType PlayerImprovementType { get; set; }
}
