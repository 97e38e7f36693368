using System.Globalization;
using OrvikClient.Data;
using OrvikClient.Gifts;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Gatherings;

/// <summary>What an event asks of the player now, and what he gets for it.</summary>
public sealed class GatheringRewardWindow : GiftWindow
{
    /// <summary>Whoever plays without a lobby has events that nobody ends.</summary>
    private static readonly TimeSpan Endless = TimeSpan.FromDays(365);

    private readonly UIHeader header;
    private readonly RawImage texBanner976x656;
    private readonly RawImage texBanner1052x912;
    private readonly Control bgImage;
    private readonly Text lbCooperativeEventPlayersCount;
    private readonly Text lbCooperativeEventCurrentPlayerProgress;
    private readonly SceneObject pTimer;
    private readonly Text lbTimer;
    private readonly SceneObject lbCooperativeEventCompleted;
    private readonly GatheringTrackingResourcePanel trackingResourcePanel;
    private readonly GatheringResourcesPanel slotPanel;
    private readonly GatheringRewardPanel rewardPanel;
    private readonly SceneObject btGetReward;
    private readonly SceneObject btConfirm;
    private readonly Color timerColor;
    private readonly Color cooperativeEventPlayersColor;
    private readonly Color cooperativeEventCurrentPlayerProgressColor;

    private static CooperativeEventsController AllPlayers => Client.S.CooperativeEvents;

    private GatheringEventData Event => NeededArgs<WindowArgs>().GatheringEventData;

    private PlayerEventInfo Info => NeededArgs<WindowArgs>().EventData;

    public void OnInfoClick() =>
        DialogOverlay.S.ShowModalDialogAsync(Event.LocName, Event.LocDescriptionFull, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);

    public void OnGainReward() => Do(GainRewardAsync);

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        if (Args<WindowArgs>() == null)
        {
            ClosePopupWindow();
            return;
        }

        ShowLooks(GlobalSettings.S.Events[Event]);
        UpdateState();
        Client.S.GameEvents.OnProfileUpdated += GameEvents_OnProfileUpdated;
        Client.S.GameEvents.OnSecondsTick += UpdateTimer;
        AllPlayers.OnExorcsimGlobalEventDataChanged += AllPlayers_OnDataChanged;
        Track(MetricaKeys.eventEntering, Info.CurrentStage);
    }

    protected override void OnBeforeHide()
    {
        if (Client.S is { } client)
        {
            client.GameEvents.OnProfileUpdated -= GameEvents_OnProfileUpdated;
            client.GameEvents.OnSecondsTick -= UpdateTimer;
            client.CooperativeEvents.OnExorcsimGlobalEventDataChanged -= AllPlayers_OnDataChanged;
        }

        base.OnBeforeHide();
    }

    private static string Write(LocKey text, Color color, string value) =>
        string.Format(CultureInfo.InvariantCulture, Localizer.Get(text), FormatUtils.Colored(color, value));

    private void GameEvents_OnProfileUpdated(ProfileUpdateFlags changes)
    {
        if ((changes & (ProfileUpdateFlags.Progress | ProfileUpdateFlags.Items)) != 0)
            UpdateState();
    }

    private void AllPlayers_OnDataChanged(ExorcsimGlobalEventInfo data) => UpdateState();

    private void ShowLooks(GatheringEventParameters? looks)
    {
        header.SetText(Event.LocName);
        if (looks == null)
            return;
        header.SetBgColor(looks.headerColor);
        var picture = looks.bannerImage is { } name ? Engine.Resources.Load<Texture>(name) : null;
        bool isBig = looks.texBannerSize == TexBannerSize.Big;
        texBanner976x656.Owner.SetActive(!isBig);
        texBanner1052x912.Owner.SetActive(isBig);
        (isBig ? texBanner1052x912 : texBanner976x656).Texture = picture;
        bgImage.Skin = looks.bgColoringMaterial;
        bgImage.Color = looks.bgMultiplyColor;
    }

    private void UpdateState()
    {
        lbCooperativeEventPlayersCount.Owner.SetActive(Event.IsCooperativeEvent);
        lbCooperativeEventCurrentPlayerProgress.Owner.SetActive(Event.IsCooperativeEvent);
        if (Event.IsCooperativeEvent)
        {
            lbCooperativeEventPlayersCount.Value = Write(
                LocKeys.GatheringRewardWindowCooperativeEventPlayersCount, cooperativeEventPlayersColor, $"{AllPlayers.ExorcsimGlobalEventPlayersCount}");
            lbCooperativeEventCurrentPlayerProgress.Value = Write(
                LocKeys.GatheringRewardWindowCooperativeEventCurrentPlayerProgress,
                cooperativeEventCurrentPlayerProgressColor,
                $"{AllPlayers.ExorcsimGlobalEventCurrentPlayerProress}");
        }

        var stage = GatheringProgress.GetStage(Event, Info);
        var progress = GatheringProgress.Of(Event, Info);
        trackingResourcePanel.SetState(Event.TrackingResource);
        slotPanel.SetState(Event, stage, progress);
        rewardPanel.SetState(Event, stage, Info.CurrentStage);
        btGetReward.SetActive(progress.IsReady);
        btConfirm.SetActive(!progress.IsReady);
        UpdateTimer();
    }

    /// <summary>The window goes with the event, and when a common event has nothing more for the player.</summary>
    private void UpdateTimer()
    {
        if (!StaticData.S.RemoteGameData.GameEvents.TryGetValue(Event.DataId, out var running) || running.StartDateUtc.Ticks == 0)
            return;
        bool isReached = Event.IsCooperativeEvent && AllPlayers.IsExorcsimGlobalEventGoalReached;
        var left = running.StartDateUtc.AddHours(running.DurationHours) - GameplayTime.UtcNow;
        if (isReached ? GatheringProgress.Of(Event, Info).IsOver : left <= TimeSpan.Zero)
        {
            OnCloseClick();
            return;
        }

        pTimer.SetActive(isReached || left < Endless);
        lbTimer.Owner.SetActive(!isReached);
        lbCooperativeEventCompleted.SetActive(isReached);
        lbTimer.Value = Write(LocKeys.GatheringRewardWindowTimer, timerColor, FormatUtils.FormatTimerDynamicShort((float)left.TotalSeconds));
    }

    private async Task GainRewardAsync()
    {
        int stage = Info.CurrentStage;
        if (await AskAsync(() => Client.S.Profile.TryGetGatheringEventRewardAsync(Event.DataId)) is not { } rewards)
            return;
        Track(MetricaKeys.eventAwardsReceive, stage);
        await ShowRewardsAsync(rewards);
    }

    private void Track(MetricaKey key, int stage) =>
        AnalyticsController.TrackEvent(key, new(MetricaKeys.eventId, Event.DataId), new(MetricaKeys.eventStage, stage));

    public new sealed class WindowArgs : BaseWindowArgs
    {
        public required GatheringEventData GatheringEventData { get; init; }

        public required PlayerEventInfo EventData { get; init; }
    }
}
