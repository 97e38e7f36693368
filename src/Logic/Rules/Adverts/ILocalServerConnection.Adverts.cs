using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Grants the prize that waits behind an advert; nothing when it isn't ready.</summary>
    Task<TryGetAdsPrizeRes?> TryGetAdsPrizeAsync();

    /// <summary>Opens one slot of the gift: the first for free, the others for a watched video.</summary>
    Task<TryGetAdsGiftSlotRewardRes> GetAdsGiftSlotRewardAsync(TryGetAdsGiftSlotRewardReq msg);

    /// <summary>Creates the first gift, or the next one when the last has run out.</summary>
    Task<TryGenerateAdsGiftsRes> TryGenerateNewAdsGiftAsync();

    /// <summary>Counts a watched video of the limited kind; two in a close row start a cooldown.</summary>
    Task<ShownLimitedVideoAdProcessingRes> ProcessShownLimitedVideoAdAsync();

    Task ProcessEnergyRestoreVideoView();

    /// <summary>Spends a free search for creatures; answers with what is left, or -1 when there was none.</summary>
    Task<int> TryUseSearchingAttemptAsync();

    /// <summary>Refills the free searches when due; nothing when it isn't time.</summary>
    Task<TrySearchingFreeAttemptsUpdateRes?> TryRestoreSearchingAttemptsAsync(bool force);
}
