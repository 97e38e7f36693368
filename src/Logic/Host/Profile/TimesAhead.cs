using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>
/// What has happened can't lie ahead. It does after the device's clock was wrong for a while, and whatever comes again after an hour or a day
/// would rest until that date.
/// </summary>
internal static class TimesAhead
{
    /// <summary>Sees a stored time and answers what to store instead.</summary>
    private delegate long Look(long utcTicks);

    /// <summary>
    /// Lets all of it have happened now, and what was to follow follow as much earlier; true when there was any. What the player has for a time,
    /// such as VIP mode or a contract, keeps its end: it must outlive a clock that is slow today.
    /// </summary>
    public static bool BringBack(ServerProfile profile)
    {
        long now = GameplayTime.UtcTicks;
        long last = now;
        Visit(profile, happened: Remember, next: x => x);
        if (last == now)
            return false;

        DebugEx.DefaultLog.LogWarning($"The clock was ahead by {TimeSpan.FromTicks(last - now)}");
        Visit(profile, happened: x => Math.Min(x, now), next: x => x > now ? Math.Max(now, x - (last - now)) : x);
        return true;

        long Remember(long time)
        {
            last = Math.Max(last, time);
            return time;
        }
    }

    private static void Visit(ServerProfile profile, Look happened, Look next)
    {
        var (player, progress, tutorial, quests, arena) = (profile.Base, profile.Progress, profile.Tutorial, profile.Quests, profile.Arena);
        player.UpdateTimeUTC = happened(player.UpdateTimeUTC);
        if (player.GameStartTicks is { } start)
            player.GameStartTicks = happened(start);
        player.LastIncubationTimeUTCTicks = happened(player.LastIncubationTimeUTCTicks);
        player.StartIncubationSpeedUpTimeUTCTicks = happened(player.StartIncubationSpeedUpTimeUTCTicks);
        tutorial.TutorialCompletionTimeUtc = happened(tutorial.TutorialCompletionTimeUtc);
        quests.LastGeneratingTimeUTC = happened(quests.LastGeneratingTimeUTC);

        progress.LastDailyBonusUTC = happened(progress.LastDailyBonusUTC);
        progress.VIPModeNextBonusUTC = next(progress.VIPModeNextBonusUTC);
        progress.RewardedVideoTimeUTC = happened(progress.RewardedVideoTimeUTC);
        progress.EnergyRestoreVideoTimeUTC = happened(progress.EnergyRestoreVideoTimeUTC);
        progress.AdsLimitsLastVideoAdViewUTC = happened(progress.AdsLimitsLastVideoAdViewUTC);
        progress.AdsLimitEndTimeUtc = next(progress.AdsLimitEndTimeUtc);
        foreach (var resource in progress.Resources.Values.Where(x => x.LastRestoreTimeUTC != null))
            resource.LastRestoreTimeUTC = happened(resource.LastRestoreTimeUTC!.Value);

        arena.NextChaosDungeonModeTimeUtc = next(arena.NextChaosDungeonModeTimeUtc);
        foreach (var campaign in profile.Campaign.Campaigns)
            campaign.NextCampaignRotationTimeUtc = next(campaign.NextCampaignRotationTimeUtc);
        Visit(profile.Items, happened, next);
        Visit(profile.Shop, happened, next);
    }

    private static void Visit(ProfileItems items, Look happened, Look next)
    {
        items.LastAdsGiftTimeUTC = happened(items.LastAdsGiftTimeUTC);
        items.NextAdsPrizeTimeUTC = next(items.NextAdsPrizeTimeUTC);
        items.NextSearchingAttemptsTimeUTC = next(items.NextSearchingAttemptsTimeUTC);
        foreach (var item in items.ActiveItems.Where(x => x.IsInfiniteDuration))
            item.StartActionTimeUTC = happened(item.StartActionTimeUTC);
        if (items.LongBonus is { } bonus)
        {
            bonus.ActivationTimeUTC = happened(bonus.ActivationTimeUTC);
            bonus.EndStateTimeUTC = next(bonus.EndStateTimeUTC);
        }
    }

    private static void Visit(ProfileShop shop, Look happened, Look next)
    {
        shop.LastUpdateTimeUTC = happened(shop.LastUpdateTimeUTC);
        foreach (var item in shop.ShopItems)
        {
            item.ActivationTimeUTC = happened(item.ActivationTimeUTC);
            item.CompletionTimeUTC = happened(item.CompletionTimeUTC);
            item.LastPurchaseTimeUTC = happened(item.LastPurchaseTimeUTC);
        }

        foreach (var offer in shop.OffersContextMap.Values)
            offer.MinActivationTimeUTC = next(offer.MinActivationTimeUTC);
        foreach (var payment in shop.RealTransactions)
            payment.PurchaseTimeUTC = happened(payment.PurchaseTimeUTC);
    }
}
