namespace RuvAzor.Data;

public class TryGetGatheringEventRewardRes : IServerResponse
{
    /// <summary>Missing when nothing was due.</summary>
    public RewardList? Rewards { get; set; }

    public bool IsCompleted { get; set; }
}
