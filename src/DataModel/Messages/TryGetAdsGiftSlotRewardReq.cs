/*
 * Names the gift slot asked for; an unset slot type is 0, which matches no named slot.
 */
namespace RuvAzor.Data;

public class TryGetAdsGiftSlotRewardReq : IServerResponse
{
    public AdsGiftSlotType AdsGiftSlotType { get; set; }

    public bool IsForWatchingVideo { get; set; }
}
