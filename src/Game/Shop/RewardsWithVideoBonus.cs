using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>What the player has got, with the offer to double it for a video. A bonus that runs doubles it at once.</summary>
public sealed class RewardsWithVideoBonus : Component
{
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly SceneObject btVideoAds;
    private readonly SceneObject? longBonusActivated;
    private readonly SceneObject pVideoDone;

    [NotCopied]
    private readonly List<InventorySingleItemView> items = new(4);

    [NotCopied]
    private RewardList? rewards;

    [NotCopied]
    private RewardList? bonusRewards;

    private bool isBonused;
    private AdSource adSource;
    private AdVideoType adVideoType;

    /// <summary>Gets what a watched video has doubled.</summary>
    public event Action<RewardList?>? OnVideoWatched;

    /// <param name="videoEnabled">A video may be offered; never during the first steps.</param>
    /// <param name="rewards">The player has them already.</param>
    /// <param name="adSource">Where the video comes from.</param>
    /// <param name="adVideoType">Its kind.</param>
    /// <param name="isLongBonusAvailable">A bonus that runs counts here.</param>
    public void Init(bool videoEnabled, RewardList? rewards, AdSource adSource, AdVideoType adVideoType, bool isLongBonusAvailable)
    {
        (this.rewards, this.adSource, this.adVideoType, isBonused) = (rewards, adSource, adVideoType, false);
        pVideoDone.SetActive(false);
        bool isFree = !TutorialManager.TutorialActive, isOffered = videoEnabled && isFree, hasLongBonus = isFree && isLongBonusAvailable && IsLongBonusActive();
        longBonusActivated?.SetActive(hasLongBonus);
        btVideoAds.SetActive(isOffered && !hasLongBonus && Client.S.Profile.IsRewardedVideoAvailable() && AdsManager.CanShowVideoAd(adVideoType, adSource));
        CreateViews(isOffered);
        if (hasLongBonus)
            GrantBonusAsync(wasWatched: false).RunInParrallel(configureAwait: true);
    }

    public void OnVideoAdsClick()
    {
        if (isBonused)
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgViewedVideoAdsTitle, LocKeys.dlgViewedVideoAdsText, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
        else
            AdsManager.ShowVideoAdWithErrorDialog(adVideoType, adSource, OnVideoShown);
    }

    /// <summary>For rewards that came doubled: first the half, then the whole.</summary>
    public void PlayVideoAdsRewardAnimationAndShowDoubleRewards()
    {
        int multiplier = (int)MathF.Round(rewards?.RewardsIncreaseMultiplier ?? 1);
        foreach (var item in items)
        {
            int amount = item.RewardInfo?.Amount ?? 0;
            item.SetCount(amount / 2);
            item.PlayVideoAdsRewardAnimation(() =>
            {
                item.SetX2Count(amount);
                item.SetDoubleRewards(multiplier);
            });
        }
    }

    private static bool IsLongBonusActive() =>
        ClientProfile.S.Items.LongBonus is { LongBonusType: LongBonusType.DoubleCatchingReward } bonus
        && StaticData.S.Settings.LongBonusesSettings.AvailableToPlayer
        && bonus.IsBonusActive(GameplayTime.UtcTicks);

    private void CreateViews(bool isVideoOffered)
    {
        items.Clear();
        bonusRewards = rewards == null ? null : UIGlobals.S.GetBonusRewards(rewards.RewardSourceType, rewards.Rewards);
        UIGlobals.S.CreateRewards(itemsRoot, rewards, Create);
        for (int i = 0; i < items.Count; i++)
        {
            items[i].ShowVideoPanel(items[i].BonusX2Enabled && isVideoOffered && btVideoAds.ActiveSelf);
            items[i].PlayShowing(i);
        }
    }

    private InventorySingleItemView Create()
    {
        var item = itemPrefab.Instantiate();
        item.Owner.SetActive(true);
        item.SetCounterBgType(isBrightColor: true);
        items.Add(item);
        return item;
    }

    private void OnVideoShown(AdStatusTypes status)
    {
        if (status == AdStatusTypes.SHOWN)
            GrantBonusAsync(wasWatched: true).RunInParrallel(configureAwait: true);
    }

    /// <summary>Shows the double once the player has it. A refused one is not offered again.</summary>
    /// <param name="wasWatched">For a film of its own, not by a bonus that runs.</param>
    private async Task GrantBonusAsync(bool wasWatched)
    {
        btVideoAds.SetActive(false);
        var (doubled, bonus, shown) = (rewards!, bonusRewards, items.ToArray());
        if (bonus != null && !await Client.S.Profile.ApplyBonusRewardsAsync(bonus, useVideo: true))
        {
            if (wasWatched)
                await DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
            return;
        }

        if (wasWatched)
            OnVideoWatched?.Invoke(bonus);
        if (doubled != rewards)
            return;
        isBonused = true;
        foreach (var item in shown)
        {
            item.HideVideoAdsPanel();
            item.PlayVideoAdsRewardAnimation();
        }

        UIGlobals.S.UpdateItemsWithBonus(doubled.RewardSourceType, shown);
    }
}
