using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <content>More time: for a video, for a bonus that runs, or by an amulet.</content>
public sealed partial class MapCreatureInfoPanel
{
    private readonly SceneObject pHorizontalButtons;
    private readonly SceneObject btAdditionalTimeVideoAd;
    private readonly Text lbAdditionalTimeVideoAd;
    private readonly SceneObject longBonusActivated;

    /// <summary>The next catch has more time.</summary>
    private bool isBonusActivated;

    /// <summary>Of a species whose videos the lobby limits.</summary>
    private AdVideoType VideoType => StaticData.S.RemoteGameData.VideoAdsLimits?.CreatureRarityTypes?.Contains(creature.Data.Rarity) == true
        ? AdVideoType.ServerLimited
        : AdVideoType.RewardedUnlimited;

    public void OnAdditionalTimeVideoAdClick() => AdsManager.ShowVideoAdWithErrorDialog(VideoType, AdSource.AdMob, OnAdditionalTimeVideoAdsViewed);

    private static CatchIncreasedTimeItemData? FindActiveAmuletOfTime() =>
        ClientProfile.S.Items.ActiveItems?.Find(x => x.Type == ConsumableItemType.CatchIncreasedTime) is { ActivationsBased.RemainingActivationsCount: > 0 } item
            ? StaticData.S.ConsumableItems.FirstOrDefault(item)?.Get<CatchIncreasedTimeItemData>()
            : null;

    private void UpdateVideoAdsButtons()
    {
        bool isFree = TutorialManager.TutorialCompleted;
        bool hasMoreTime = isFree && (ClientProfile.S.Items.AmuletBonus.IsBonusActive()
            || (ClientProfile.S.Items.LongBonus is { LongBonusType: LongBonusType.IncreasedCatchingTime } bonus
                && StaticData.S.Settings.LongBonusesSettings.AvailableToPlayer
                && bonus.IsBonusActive(GameplayTime.UtcTicks)));
        isBonusActivated = hasMoreTime && !IsExorcism;
        bool isVideoOffered = isFree && !IsExorcism && !isBonusActivated && AdsManager.IsCatchingVideoAvailable() && FindActiveAmuletOfTime() == null
            && AdsManager.CanShowVideoAd(VideoType, AdSource.AdMob);
        pHorizontalButtons.SetActive(hasMoreTime || isVideoOffered);
        longBonusActivated.SetActive(hasMoreTime);
        btAdditionalTimeVideoAd.SetActive(isVideoOffered);
        if (isVideoOffered)
            lbAdditionalTimeVideoAd.Value = Localizer.Get(LocKeys.catchAdditionalTime, LocTag.Time.To(StaticData.S.Settings.CatchVideoAdsBonusTimeSec));
    }

    private void OnAdditionalTimeVideoAdsViewed(AdStatusTypes status)
    {
        if (status != AdStatusTypes.SHOWN)
            return;
        AdsManager.CatchingVideoWatched();
        AnalyticsController.TrackEvent(MetricaKeys.videoAdsAdditionalSecondsInCatching, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
        BeginCatchAsync(StaticData.S.Settings.CatchVideoAdsBonusTimeSec).RunInParrallel(configureAwait: true);
    }
}
