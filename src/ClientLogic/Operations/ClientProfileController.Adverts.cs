/*
 * Tells whether videos, prizes and gifts are available, and records in the profile what
 * localConnection replies when one is used. The checks compare times and counts in the profile
 * with the game's UTC clock and don't ask the connection. GetRewardedVideoCount and
 * IsEnergyRestoreVideoAvailable also start a new period when the old one is over, so merely asking
 * can change the profile.
 */
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the player gets for watching videos, and how many there are.</summary>
public sealed partial class ClientProfileController
{
    public bool IsServerLimitedVideoAdAvailable() => GameplayTime.UtcTicks >= Player.Progress.AdsLimitEndTimeUtc;

    public bool IsAdsPrizeAvailable() => Player.Items.AdsPrizeDataRef > 0 && GameplayTime.UtcTicks >= Player.Items.NextAdsPrizeTimeUTC;

    /// <summary>Until there is another gift, counted from the first thing taken out of this one; nothing while it is untouched.</summary>
    public TimeSpan GetAdsGiftTimeLeft() => Player.Items.LastAdsGiftTimeUTC <= 0
        ? TimeSpan.Zero
        : TimeSpan.FromTicks(Player.Items.LastAdsGiftTimeUTC - GameplayTime.UtcTicks) + TimeSpan.FromHours(StaticData.S.Settings.AdsGiftTimeoutInHours);

    /// <summary>Rewarded videos left for this day.</summary>
    public int GetRewardedVideoCount()
    {
        var progress = Player.Progress;
        var today = GameplayTime.UtcNow.Date;
        // The day counts, not 24 hours: a time stored at 23:59 UTC is out of date two minutes
        // later, and the count starts again from 0.
        if (DayOf(progress.RewardedVideoTimeUTC) < today)
        {
            progress.RewardedVideoCount = 0;
            progress.RewardedVideoTimeUTC = today.Ticks;
        }

        // If 6 videos are counted and the settings allow 5, this gives 0, not -1.
        return Math.Max(0, StaticData.S.Settings.MaxRewardedVideos - progress.RewardedVideoCount);
    }

    public bool IsRewardedVideoAvailable() => GetRewardedVideoCount() > 0;

    public bool IsEnergyRestoreVideoAvailable()
    {
        var progress = Player.Progress;
        var settings = StaticData.S.SituationalOffersSettings.EnergyRestoration;
        long now = GameplayTime.UtcTicks;
        // The period starts at the first check after the old one ran out, not at fixed hours. With
        // a timeout of 3600 seconds, a check after 5000 seconds resets the count and the next 3600
        // run from that check.
        if (now - progress.EnergyRestoreVideoTimeUTC >= settings.VideoAdsTimeoutInSeconds * TimeSpan.TicksPerSecond)
        {
            progress.EnergyRestoreVideoCount = 0;
            progress.EnergyRestoreVideoTimeUTC = now;
        }

        return progress.EnergyRestoreVideoCount < settings.VideoAdsLimitPerTimeout;
    }

    public async Task ProcessShownServerLimitedVideoAdAsync()
    {
        var reply = await localConnection.ProcessShownLimitedVideoAdAsync();
        Player.Progress.AdsLimitsLastVideoAdViewUTC = reply.AdsLimitsLastVideoAdViewUTC;
        Player.Progress.AdsLimitEndTimeUtc = reply.AdsLimitEndTimeUtc;
    }

    public async Task<RewardList?> TryGetAdsPrizeAsync()
    {
        var reply = await localConnection.TryGetAdsPrizeAsync();
        if (reply != null)
        {
            // With 0 here IsAdsPrizeAvailable is false whatever the time, until another prize is
            // set.
            Player.Items.AdsPrizeDataRef = 0;
            Player.Items.NextAdsPrizeTimeUTC = reply.NextAdsPrizeTimeUTC;
        }

        return reply?.Rewards;
    }

    public async Task<RewardList?> GetAdsGiftSlotRewardAsync(TryGetAdsGiftSlotRewardReq msg)
    {
        var reply = await localConnection.GetAdsGiftSlotRewardAsync(msg);
        // The time moves only when the slot was granted, so a refusal leaves the countdown of
        // GetAdsGiftTimeLeft as it was.
        if (reply.IsSlotRewarded)
            Player.Items.LastAdsGiftTimeUTC = reply.LastAdsGiftTimeUTC;
        return reply.Rewards;
    }

    /// <summary>Spends a free search for creatures; false when there was none.</summary>
    public async Task<bool> TryUseSearchingAttempt()
    {
        int attemptsLeft = await localConnection.TryUseSearchingAttemptAsync();
        // 0 means that the last attempt was just spent, which is still a success; a negative
        // number means that none was, and the stored count stays.
        if (attemptsLeft >= 0)
            Player.Items.FreeSearchingAttempts = attemptsLeft;
        return attemptsLeft >= 0;
    }

    public async Task RestoreSearchingAttemptsWithAds()
    {
        if (await localConnection.TryRestoreSearchingAttemptsAsync(force: true) is { } reply)
        {
            Player.Items.FreeSearchingAttempts = reply.FreeSearchingAttempts;
            Player.Items.NextSearchingAttemptsTimeUTC = reply.NextSearchingAttemptsTimeUTC;
        }
    }
}
