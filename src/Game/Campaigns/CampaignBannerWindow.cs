using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Campaigns;

/// <summary>Tells of the adventure that has just begun; it goes by itself after a while.</summary>
public sealed class CampaignBannerWindow : PopupWindow, IGameEventQueueBlocker
{
    private readonly Image icon;
    private readonly Text lbTitle;
    private readonly Text lbDescription;
    private readonly Text lbAdditionalDescription;
    private readonly Text lbTimer;
    private readonly float timeToCloseSec = 10;

    /// <summary>Seconds until it goes.</summary>
    private float timer;

    public bool IsEventBlocked => true;

    /// <summary>The one that has begun last.</summary>
    private static CampaignInfo? Campaign => ClientProfile.S.Campaign.Campaigns.LastOrDefault();

    public void OnContinueClick()
    {
        ClosePopupWindow();
        TopPanelOverlay.S.SwitchToWindowMode(MainWindowModeType.Campaign);
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        timer = timeToCloseSec;
        var data = Campaign == null ? null : StaticData.S.Campaigns.GetValueOrDefault(Campaign.CampaignRef);
        if (Campaign != null && data == null)
            Log.LogError($"Can't get campaign by id {Campaign.CampaignRef}!");
        lbTitle.Value = data?.LocName ?? "";
        lbDescription.Value = data?.LocDescription ?? "";
        lbAdditionalDescription.Value = data?.LocAdditionalDescription ?? "";
        icon.Src = data == null ? null : GlobalSettings.S.Campaigns[data]?.icon;
        UpdateTimer();
        Client.S.GameEvents.OnSecondsTick += UpdateTimer;
        AnalyticsController.TrackEvent(MetricaKeys.campaignBannerWindowOpened, new AnalyticsParam(MetricaKeys.campaignId, Campaign?.CampaignRef));
    }

    protected override void OnClosed() => TopPanelOverlay.S.SetActiveButton(MainWindowModeType.Map);

    protected override void OnUpdate(float dt)
    {
        base.OnUpdate(dt);
        if (timer > 0 && (timer -= dt) <= 0)
            OnCloseClick();
    }

    protected override void OnBeforeHide()
    {
        base.OnBeforeHide();
        Client.S?.GameEvents.OnSecondsTick -= UpdateTimer;
    }

    private void UpdateTimer() => lbTimer.Value = FormatUtils.FormatTimerDynamicShort(Campaign.GetSecondsLeft());
}
