using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;
using RuvAzor.Utils;

namespace OrvikClient.Gifts;

/// <summary>Three gifts every few hours: the first for nothing, the others for a film each.</summary>
public sealed class AdsGiftWindow : GiftWindow
{
    private readonly SceneObject itemsRoot;
    private readonly SceneObject pBoxNew;
    private readonly SceneObject pBoxClosed;
    private readonly Text lbInfo;
    private readonly Text lbTimer;

    private int rewardedSlots;

    private bool IsAllTaken => rewardedSlots == FindItems().Count;

    protected override void OnAwake()
    {
        base.OnAwake();
        foreach (var item in FindItems())
        {
            item.OnApply += slot => Do(() => TakeAsync(slot, isForFilm: false));
            item.OnWatchVideo += slot => DoForFilm(() => TakeAsync(slot, isForFilm: true));
        }
    }

    protected override void OnMadeAhead() => UpdateState();

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (!GameManager.CanShowAdsGift(ClientProfile.S.Items.AdsGift))
        {
            ClosePopupWindow();
            return;
        }

        UpdateState();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += UpdateTimer;
        AnalyticsController.TrackEvent(MetricaKeys.videoAdsGiftOpenedWindow, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));
    }

    protected override void OnBeforeHide()
    {
        if (Client.S?.GameEvents is { } events)
        {
            events.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            events.OnSecondsTick -= UpdateTimer;
        }

        base.OnBeforeHide();
    }

    private List<AdsGiftItem> FindItems() => itemsRoot.GetComponentsInChildren<AdsGiftItem>(includeInactive: true);

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if (changes.HasFlag(ProfileUpdateFlags.Items))
            UpdateState();
    }

    private void UpdateState()
    {
        if (ClientProfile.S.Items.AdsGift is not { } gift || !GameManager.CanShowAdsGift(gift))
            return;
        var data = StaticData.S.AdsGifts.Find(gift.DataRef)!;
        rewardedSlots = gift.Slots.Count(x => x.IsRewarded);
        foreach (var (item, slot) in FindItems().Zip(gift.Slots))
            item.UpdateState(data, slot, isFree: rewardedSlots == 0);
        pBoxNew.SetActive(rewardedSlots > 0);
        pBoxClosed.SetActive(rewardedSlots == 0);
        lbInfo.Value = Localizer.Get(rewardedSlots == 0 ? LocKeys.adsGiftInfoFree : IsAllTaken ? LocKeys.adsGiftAllReady : LocKeys.adsGiftInfoWatch);
        UpdateTimer();
    }

    private void UpdateTimer()
    {
        var left = Client.S.Profile.GetAdsGiftTimeLeft();
        lbTimer.Owner.SetActive(IsAllTaken && left > TimeSpan.Zero);
        lbTimer.Value = FormatUtils.FormatTimerDynamicShort((float)left.TotalSeconds);
    }

    private async Task TakeAsync(AdsGiftSlotType slot, bool isForFilm)
    {
        var request = new TryGetAdsGiftSlotRewardReq { AdsGiftSlotType = slot, IsForWatchingVideo = isForFilm };
        if (await AskAsync(() => Client.S.Profile.GetAdsGiftSlotRewardAsync(request)) is not { } rewards)
            return;
        var key = !isForFilm ? MetricaKeys.videoAdsGiftRewardFree : rewardedSlots < 2 ? MetricaKeys.videoAdsGiftSecondVideo : MetricaKeys.videoAdsGiftThirdVideo;
        AnalyticsController.TrackEvent(key, Describe(rewards.Rewards[0], MetricaKeys.adsGiftRewardType));
        await ShowRewardsAsync(rewards);
    }
}
