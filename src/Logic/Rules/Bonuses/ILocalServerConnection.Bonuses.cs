using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Whether a new UTC day has begun since the last daily bonus.</summary>
    bool IsDailyBonusReady();

    /// <summary>Grants the day's bonus; nothing when it was taken already.</summary>
    Task<DailyBonusRes?> TryGetDailyBonusAsync(bool allowVIPModeBonus);

    /// <summary>Offers, ends and cools down the long bonus as time goes by; nothing when it stays as it is.</summary>
    Task<UpdateLongBonusRes?> UpdateLongBonusAsync();

    Task<TryActivateLongBonusRes?> TryActivateLongBonusAsync();

    /// <summary>Starts the bonus catches that every player gets once.</summary>
    Task<TryActivateAmuletBonusRes?> TryActivateAmuletBonusAsync();

    /// <summary>Grants the gold that VIP mode gives every 24 hours; nothing when it isn't due.</summary>
    Task<VIPModeDailyBonusRes?> GetActiveVIPModeDailyRewardAsync();
}
