/*
 * Checks and claims the daily, VIP, event, amulet and long bonuses. The claims go through
 * localConnection, and the replies for all but the event rewards are written into the profile,
 * where the availability checks read the next times. A null reply leaves the profile unchanged.
 */
using LibCore.Serialization;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the player gets for coming back.</summary>
public sealed partial class ClientProfileController
{
    /// <summary>Whether a new UTC day has begun since the last daily bonus.</summary>
    public bool IsDailyBonusAvailable()
    {
        var progress = Player.Progress;
        // A player with no bonus yet passes by the first test. Otherwise the UTC date decides: a
        // bonus taken at 23:50 allows the next one ten minutes later.
        return progress is { LastDailyBonusUTC: <= 0, NextDailyBonusIndex: 0 }
            || DayOf(progress.LastDailyBonusUTC) < GameplayTime.UtcNow.Date;
    }

    /// <summary>The same question to the rules.</summary>
    public bool IsDailyBonusReady() => localConnection.IsDailyBonusReady();

    public bool IsActiveVIPModeDailyRewardAvailable() => GameplayTime.UtcTicks >= Player.Progress.VIPModeNextBonusUTC;

    public async Task<DailyBonusRes?> TryGetDailyBonusAsync(bool allowVIPModeBonus)
    {
        var reply = await localConnection.TryGetDailyBonusAsync(allowVIPModeBonus);
        if (reply != null)
        {
            Player.Progress.LastDailyBonusUTC = reply.LastDailyBonusUTC;
            Player.Progress.NextDailyBonusIndex = reply.NextDailyBonusIndex;
        }

        return reply;
    }

    public async Task<VIPModeDailyBonusRes?> GetActiveVIPModeDailyRewardAsync()
    {
        var reply = await localConnection.GetActiveVIPModeDailyRewardAsync();
        if (reply != null)
            Player.Progress.VIPModeNextBonusUTC = reply.VIPModeNextBonusUTC;
        return reply;
    }

    public async Task<RewardList?> TryGetGatheringEventRewardAsync(long dataRef)
    {
        var reply = await localConnection.TryGetGatheringEventRewardAsync(dataRef);
        // An event that isn't completed may come without rewards, so the caller has to expect
        // null.
        DebugEx.Assert(!reply.IsCompleted || reply.Rewards != null);
        return reply.Rewards;
    }

    public async Task TryActivateAmuletBonusAsync()
    {
        // A bonus that is already there is kept, and no request is made.
        if (Player.Items.AmuletBonus != null)
            Log.LogError("Amulet bonus has been already activated!");
        else if (await localConnection.TryActivateAmuletBonusAsync() is { } reply)
            Player.Items.AmuletBonus = Serializer.Copy(reply.AmuletBonus);
    }

    public async Task<bool> TryActivateLongBonusAsync()
    {
        var reply = await localConnection.TryActivateLongBonusAsync();
        if (reply != null)
            Player.Items.LongBonus = Serializer.Copy(reply.LongBonus);
        return reply != null;
    }

    /// <summary>Grants the rewards, for a watched video or for nothing.</summary>
    public async Task<bool> ApplyBonusRewardsAsync(RewardList rewards, bool useVideo) =>
        await localConnection.ApplyBonusRewardsAsync(rewards, useVideo);

    /// <summary>
    /// Zero ticks give the first day of year 1, so a time that was never set counts as long past;
    /// negative ticks make the constructor throw.
    /// </summary>
    private static DateTime DayOf(long utcTicks) => new DateTime(utcTicks, DateTimeKind.Utc).Date;
}
