/*
 * Declares the controller's entry points for the daily, long, amulet and VIP bonuses, each of
 * which throws NotImplementedException directly from the call, before a Task exists, and leaves
 * the profile unchanged.
 */
using RuvAzor.Data;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    public bool IsDailyBonusReady() => throw new NotImplementedException();

    public Task<DailyBonusRes?> TryGetDailyBonusAsync(bool allowVIPModeBonus) => throw new NotImplementedException();

    public Task<UpdateLongBonusRes?> UpdateLongBonusAsync() => throw new NotImplementedException();

    public Task<TryActivateLongBonusRes?> TryActivateLongBonusAsync() => throw new NotImplementedException();

    public Task<TryActivateAmuletBonusRes?> TryActivateAmuletBonusAsync() => throw new NotImplementedException();

    public Task<VIPModeDailyBonusRes?> GetActiveVIPModeDailyRewardAsync() => throw new NotImplementedException();
}
