using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public Task<TryGetAdsPrizeRes?> TryGetAdsPrizeAsync() => throw new NotImplementedException();

    public Task<TryGetAdsGiftSlotRewardRes> GetAdsGiftSlotRewardAsync(TryGetAdsGiftSlotRewardReq msg) => throw new NotImplementedException();

    public Task<TryGenerateAdsGiftsRes> TryGenerateNewAdsGiftAsync() => throw new NotImplementedException();

    public Task<ShownLimitedVideoAdProcessingRes> ProcessShownLimitedVideoAdAsync() => throw new NotImplementedException();

    public Task ProcessEnergyRestoreVideoView() => throw new NotImplementedException();

    public Task<int> TryUseSearchingAttemptAsync() => throw new NotImplementedException();

    public Task<TrySearchingFreeAttemptsUpdateRes?> TryRestoreSearchingAttemptsAsync(bool force) => throw new NotImplementedException();
}
