using OrvikClient.Logic;
using OrvikClient.Platform;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gifts;

/// <summary>Offers help with the next catches for a film, and tells what is left of it.</summary>
public sealed class LongBonusWindow : GiftWindow
{
    private readonly LongBonusListItem itemPrefab;
    private readonly SceneObject pTimer;
    private readonly Text lbTimer;
    private readonly Text lbInfo;
    private readonly SceneObject btGet;

    public override bool IsEventBlocked => true;

    public void OnGetClick() => Do(async () =>
    {
        var profile = Client.S.Profile;
        bool isTaken;
        profile.HoldsLongBonus = true;
        try
        {
            if (await AdsManager.ShowVideoAdWithErrorDialogAsync(AdVideoType.RewardedLimited, AdSource.AdMob) != AdStatusTypes.SHOWN)
                return;
            OnCloseClick();
            isTaken = await profile.TryActivateLongBonusAsync();
        }
        finally
        {
            profile.HoldsLongBonus = false;
        }

        if (isTaken)
            Track(ClientProfile.S.Items.LongBonus?.LongBonusType == LongBonusType.DoubleCatchingReward
                ? MetricaKeys.videoAdsLongBonusDoubleCatchingReward
                : MetricaKeys.videoAdsLongBonusIncreasedCatchingTime);
        else
            await TellRefusalAsync();
    });

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        Track(MetricaKeys.longBonusWindowWasOpened);
        Client.S.GameEvents.OnSecondsTick += UpdateState;
        UpdateState();
    }

    protected override void OnBeforeHide()
    {
        Client.S?.GameEvents.OnSecondsTick -= UpdateState;
        base.OnBeforeHide();
    }

    private static void Track(MetricaKey key) => AnalyticsController.TrackEvent(key, new AnalyticsParam(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level));

    /// <summary>Without an offer there is nothing to look at.</summary>
    private void UpdateState()
    {
        if (LongBonusInfoExtensions.Find(out bool isRunning) is not { } bonus || Array.Find(StaticData.S.LongBonuses, x => x.LongBonusType == bonus.LongBonusType) is not { } data)
        {
            OnCloseClick();
            return;
        }

        itemPrefab.UpdateState(data, isRunning ? bonus : null);
        int amount = data.LongBonusType == LongBonusType.DoubleCatchingReward ? data.ActivityAmount : data.ActivityTimeSec / 60;
        lbInfo.Value = Localizer.Get(new LocKey($"LongBonus/{data.LongBonusType}Info"), LocTag.Amount.To(amount));
        btGet.SetActive(!isRunning);
        pTimer.SetActive(!isRunning);
        lbTimer.Value = FormatUtils.FormatTimerMMSS((float)GameplayTime.SecondsUntil(bonus.EndStateTimeUTC));
    }
}
