using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace RuvAzor.Rules;

public sealed partial class ServerProfileController
{
    /// <summary>Right after the tutorial videos don't count yet.</summary>
    private const long VideosWithoutLimit = TimeSpan.TicksPerDay;

    public async Task<TryGetAdsPrizeRes?> TryGetAdsPrizeAsync()
    {
        var items = ServerProfile.S.Items;
        if (items.AdsPrizeDataRef < 1 || items.NextAdsPrizeTimeUTC < 1 || GameplayTime.UtcTicks < items.NextAdsPrizeTimeUTC)
            return Refuse<TryGetAdsPrizeRes>("Ads prize is not ready for getting");
        if (StaticData.S.AdsPrizes.Find(items.AdsPrizeDataRef) is not { } data)
            return Refuse<TryGetAdsPrizeRes>($"Ads prize data wasn't found for Id {items.AdsPrizeDataRef}");

        var rewards = GenerateRewards(data.Rewards, RewardSourceType.AdsPrize);
        items.AdsPrizeDataRef = 0;
        await GrantAsync(rewards, ProfileUpdateFlags.Items | TryGenerateNewAdsPrize(false));
        return new TryGetAdsPrizeRes { Rewards = rewards, NextAdsPrizeTimeUTC = items.NextAdsPrizeTimeUTC };
    }

    public async Task<ShownLimitedVideoAdProcessingRes> ProcessShownLimitedVideoAdAsync()
    {
        long now = GameplayTime.UtcTicks;
        var progress = ServerProfile.S.Progress;
        if (now - ServerProfile.S.Tutorial.TutorialCompletionTimeUtc >= VideosWithoutLimit)
        {
            var limits = StaticData.S.RemoteGameData.VideoAdsLimits;
            if (now - progress.AdsLimitsLastVideoAdViewUTC <= DataTime.Hours(limits.SequentialVideoAdsTimeInHours).Ticks)
            {
                progress.AdsLimitEndTimeUtc = now + DataTime.Hours(limits.CooldownDurationInHours).Ticks;
                DebugEx.DefaultLog.Log($"Limited video ad cooldown has started for {limits.CooldownDurationInHours} hours");
            }

            progress.AdsLimitsLastVideoAdViewUTC = now;
            await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
        }

        return new ShownLimitedVideoAdProcessingRes
        {
            AdsLimitsLastVideoAdViewUTC = progress.AdsLimitsLastVideoAdViewUTC,
            AdsLimitEndTimeUtc = progress.AdsLimitEndTimeUtc,
        };
    }

    public async Task ProcessEnergyRestoreVideoView()
    {
        var progress = ServerProfile.S.Progress;
        var settings = StaticData.S.SituationalOffersSettings.EnergyRestoration;
        long now = GameplayTime.UtcTicks;
        if (now - progress.EnergyRestoreVideoTimeUTC >= DataTime.Seconds(settings.VideoAdsTimeoutInSeconds).Ticks)
        {
            progress.EnergyRestoreVideoCount = 0;
            progress.EnergyRestoreVideoTimeUTC = now;
        }

        // One more than the limit counts; the client stops offering them in time.
        if (progress.EnergyRestoreVideoCount > settings.VideoAdsLimitPerTimeout)
            return;
        progress.EnergyRestoreVideoCount++;
        await SaveAndSendProfileChangesAsync(ProfileUpdateFlags.Progress);
    }

    /// <summary>Only one prize waits at a time; the next comes after the claim.</summary>
    private ProfileUpdateFlags TryGenerateNewAdsPrize(bool forceGenerate)
    {
        var items = ServerProfile.S.Items;
        long now = GameplayTime.UtcTicks;
        if (ServerProfile.S.Progress.Level < StaticData.S.Settings.MinLevelForAdsPrize
            || (!forceGenerate && (items.AdsPrizeDataRef > 0 || now < items.NextAdsPrizeTimeUTC)))
        {
            return ProfileUpdateFlags.None;
        }

        if (StaticData.S.AdsPrizes.FirstOrDefault() is not { } data)
            return Refuse<ProfileUpdateFlags>("There isn't data for AdsPrizes");
        items.AdsPrizeDataRef = data.DataId;
        items.NextAdsPrizeTimeUTC = now + data.RandomTimePeriodHours.GetRandom(rnd) * TimeSpan.TicksPerHour;
        return ProfileUpdateFlags.Items;
    }

    /// <summary>Counts a video of the day against the day's limit. The caller marks and announces the profile.</summary>
    private static bool TryUseRewardedVideo()
    {
        var progress = ServerProfile.S.Progress;
        var day = GameplayTime.UtcNow.Date;
        if (new DateTime(progress.RewardedVideoTimeUTC).Date < day)
        {
            progress.RewardedVideoCount = 0;
            progress.RewardedVideoTimeUTC = day.Ticks;
        }

        if (progress.RewardedVideoCount >= StaticData.S.Settings.MaxRewardedVideos)
            return false;
        progress.RewardedVideoCount++;
        return true;
    }
}
