using OrvikClient.App;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Catching;

/// <summary>
/// The creature was caught, or freed of its spell: who it is, and what the player gets. A new one can be visited in the collection; others go home.
/// </summary>
public sealed class CatchWinWindow : PopupWindow
{
    private readonly Text lbTitle;
    private readonly CreatureFrameView frame;
    private readonly UIRarityHeader header;
    private readonly RarityText lbRarity;
    private readonly RewardsWithVideoBonus rewards;
    private readonly SceneObject pCatchedCreature;
    private readonly SceneObject pExiledStamp;
    private readonly SceneObject pNewStamp;
    private readonly SceneObject btToCollection;
    private readonly SceneObject pNewCreatureInfo;
    private readonly SceneObject pGoesHomeInfo;
    private readonly SceneObject bgLight;
    private readonly SceneObject bgDark;

    /// <summary>A caught creature has already led the tutorial on.</summary>
    private static bool IsFirstOfTutorial => TutorialManager.CurrentStep == TutorialStep.StepCreatureCatched1;

    private WindowArgs Given => NeededArgs<WindowArgs>();

    public void OnCloseAndToCollectionClick()
    {
        Given.IsEnabledGoToCollection = true;
        OnCloseClick();
    }

    public override void OnCloseClick()
    {
        base.OnCloseClick();
        if (TutorialManager.TutorialActive)
            AnalyticsController.TrackEvent(IsFirstOfTutorial ? MetricaKeys.tut1stCreatureRewarded : MetricaKeys.tut2ndCreatureRewarded);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var args = Given;
        var species = StaticData.S.Creatures[args.DataRef];
        lbTitle.Value = args.IsExorcism ? "@CatchWin/HexBroken"
            : args.GoesHome ? "@CatchWin/MadeIt"
            : args.IsBought ? "@CatchWin/Welcome"
            : "@catchCompletedText";
        header.SetView(species.Rarity);
        header.SetText(species.LocName);
        SoundManager.S?.Vibrate();
        DialogOverlay.S?.CancelDialog();
        bgLight.SetActive(!args.IsFirstCreatureInCollection);
        bgDark.SetActive(args.IsFirstCreatureInCollection);
        pCatchedCreature.SetActive(!species.CannotAddToCollection);
        lbRarity.Rarity = species.Rarity;
        frame.SetCreature(species.Rarity, GlobalSettings.S.LoadParameters(species)?.View.avatarImage, CreatureCollectionState.Collected, args.IsExorcism);
        pExiledStamp.SetActive(args.IsExorcism);
        pNewStamp.SetActive(args.IsFirstCreatureInCollection);
        pNewCreatureInfo.SetActive(args.IsFirstCreatureInCollection);
        pGoesHomeInfo.SetActive(args.GoesHome);
        btToCollection.SetActive(args.IsFirstCreatureInCollection && TutorialManager.TutorialCompleted);
        ShowRewards(args, species.Rarity);
        if (TutorialManager.TutorialActive)
            AnalyticsController.TrackEvent(IsFirstOfTutorial ? MetricaKeys.tut1stCreatureCatched : MetricaKeys.tut2ndCreatureCatched);
        AdMobController.ShowBannerBelowWindow();
    }

    protected override void OnBeforeHide()
    {
        rewards.OnVideoWatched -= Rewards_OnVideoWatched;
        AdMobController.S?.HideBannerAd();
        base.OnBeforeHide();
    }

    private void ShowRewards(WindowArgs args, CreatureRarityType rarity)
    {
        bool isLimited = StaticData.S.RemoteGameData?.VideoAdsLimits.CreatureRarityTypes.Contains(rarity) == true;
        rewards.Init(
            AdsManager.IsCatchingVideoAvailable() && args.IsVideoRewardAvailable, args.Rewards, AdSource.AdMob,
            isLimited ? AdVideoType.ServerLimited : AdVideoType.RewardedLimited, isLongBonusAvailable: true);
        rewards.OnVideoWatched += Rewards_OnVideoWatched;
        if (args.Rewards is { RewardsIncreaseMultiplier: > 1 })
            rewards.PlayVideoAdsRewardAnimationAndShowDoubleRewards();
    }

    private void Rewards_OnVideoWatched(RewardList? bonusRewards)
    {
        AdsManager.CatchingVideoWatched();
        AnalyticsController.TrackEvent(
            MetricaKeys.videoAdsAfterCatching, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.creatureId, Given.DataRef));
    }

    public sealed class WindowArgs : BaseWindowArgs
    {
        public long DataRef { get; set; }

        public RewardList? Rewards { get; set; }

        /// <summary>It was freed and goes its way.</summary>
        public bool IsExorcism { get; set; }

        /// <summary>The player doesn't keep it.</summary>
        public bool GoesHome { get; set; }

        /// <summary>It comes from the shop.</summary>
        public bool IsBought { get; set; }

        public bool IsFirstCreatureInCollection { get; set; }

        public bool IsVideoRewardAvailable { get; set; }

        /// <summary>Set by the window: the player wants to see it in his collection.</summary>
        public bool IsEnabledGoToCollection { get; set; }
    }
}
