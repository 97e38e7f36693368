using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>The creature has got away. For a video there may be another try.</summary>
public sealed class CatchLoseWindow : PopupWindow
{
    private readonly UIRarityHeader header;
    private readonly RarityText lbRarity;
    private readonly CreatureFrameView frame;
    private readonly SceneObject btVideoAds;
    private readonly Text lbInfo;
    private readonly LocKey txtWithVideo;
    private readonly LocKey txtWithoutVideo;
    private readonly LocKey txtPowerMeter;
    private readonly LocKey txtAutoCatching;

    private WindowArgs Given => NeededArgs<WindowArgs>();

    public void OnVideoAdsClick() => AdsManager.ShowVideoAdWithErrorDialog(AdVideoType.RewardedUnlimited, AdSource.AdMob, OnVideoAdsViewed);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Given;
        var species = StaticData.S.Creatures[args.DataRef];
        header.SetView(species.Rarity);
        header.SetText(species.LocName);
        lbRarity.Rarity = species.Rarity;
        frame.SetCreature(species.Rarity, GlobalSettings.S.LoadParameters(species)?.View.avatarImage, CreatureCollectionState.Collected, useGrayFilter: false);
        SoundManager.S?.Vibrate();
        DialogOverlay.S?.CancelDialog();
        bool canReplay = args.CanReplay && AdsManager.CanShowVideoAd(AdVideoType.RewardedLimited, AdSource.AdMob);
        btVideoAds.SetActive(canReplay);
        lbInfo.Value = Localizer.Get(
            args.IsAutoCatching ? txtAutoCatching
            : canReplay ? txtWithVideo
            : args.IsPowerMeter ? txtPowerMeter
            : txtWithoutVideo);
        AdMobController.ShowBannerBelowWindow();
    }

    protected override void OnBeforeHide()
    {
        AdMobController.S?.HideBannerAd();
        base.OnBeforeHide();
    }

    private void OnVideoAdsViewed(AdStatusTypes status)
    {
        if (status != AdStatusTypes.SHOWN)
            return;
        Given.VideoAdsViewed = true;
        AnalyticsController.TrackEvent(
            MetricaKeys.videoAdsRepeatCatching, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.creatureId, Given.DataRef));
        OnCloseClick();
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public long DataRef { get; set; }

        public bool IsAutoCatching { get; set; }

        /// <summary>There was nothing to aim at, and no bomb.</summary>
        public bool IsPowerMeter { get; set; }

        public bool CanReplay { get; set; }

        /// <summary>Set by the window: the player has earned another try.</summary>
        public bool VideoAdsViewed { get; set; }
    }
}
