using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace OrvikClient.Gifts;

/// <summary>A prize that comes now and then, for a film.</summary>
public sealed class AdsPrizeWindow : GiftWindow
{
    private const int MaxShownRewards = 6;

    private readonly string bannerName = "offer_banner_Gift_1052x912";
    private readonly RawImage banner;
    private readonly RectNode rewardItemsRoot;
    private readonly InventorySingleItemView rewardItemPrefab;
    private readonly SceneObject btVideoAd;

    public void OnVideoAdsClick() => DoForFilm(TakeAsync);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (StaticData.S.AdsPrizes.Find(ClientProfile.S.Items.AdsPrizeDataRef) is not { } prize)
        {
            ClosePopupWindow();
            return;
        }

        banner.Texture = GlobalSettings.S.LoadBannerTexture(bannerName);
        UIGlobals.S.CreateRewards(rewardItemsRoot, [.. (prize.Rewards?.ItemsList ?? []).Take(MaxShownRewards)], () => rewardItemPrefab.Instantiate());
        UpdateVideoAdState();
        Client.S.GameEvents.OnSecondsTick += UpdateVideoAdState;
        AnalyticsController.TrackEvent(MetricaKeys.videoAdsPrizeOpenedWindow, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= UpdateVideoAdState;
        base.OnBeforeHide();
    }

    /// <summary>A prize that the player knows from the news may have a while to go.</summary>
    private void UpdateVideoAdState() =>
        btVideoAd.SetActive(Client.S.Profile.IsAdsPrizeAvailable() && AdsManager.CanShowVideoAd(AdVideoType.RewardedUnlimited, AdSource.AdMob));

    private async Task TakeAsync()
    {
        if (await AskAsync(Client.S.Profile.TryGetAdsPrizeAsync) is not { } rewards)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.videoAdsPrizeRewardReceived, Describe(rewards.Rewards[^1], MetricaKeys.adsPrizeRewardType));
        ClosePopupWindow();
        await ShowRewardsAsync(rewards);
    }
}
