/*
 * Reports a slot's reward; Rewards starts as a fresh RewardList, not null, whatever IsSlotRewarded
 * says.
 */
namespace RuvAzor.Data;

public class TryGetAdsGiftSlotRewardRes : IServerResponse
{
    public bool IsSlotRewarded { get; set; }

    public RewardList Rewards { get; set; } = new();

    public long LastAdsGiftTimeUTC { get; set; }
}
