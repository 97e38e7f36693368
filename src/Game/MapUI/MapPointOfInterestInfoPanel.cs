/*
 * Shows a point of interest and carries out what the player does there. Show stores the place and
 * its data, opens the panel and starts listening for level-ups and second ticks. UpdateView then
 * picks the buttons and plates from cooldown, level and range. Both interact buttons are wired to
 * InteractAsync, which leads to a boss window, a chest opening or a creature catch. OnBeforeClose
 * ends the listening, and nothing may read info or data before Show has set them.
 */
using OrvikClient.App;
using OrvikClient.Arena;
using OrvikClient.Catching;
using OrvikClient.Collection;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A real place behind which a boss, a chest or a creature waits.</summary>
public sealed class MapPointOfInterestInfoPanel : MapInfoPanel
{
    private readonly SceneObject pLocked;
    private readonly Text lbLockedText;
    private readonly Text lbDescription;
    private readonly PanelCountdown timer;
    private readonly Text lbInteract;
    private readonly Text lbInteractForAdView;
    private readonly SceneObject btInfo;
    private readonly SceneObject pInteract;
    private readonly SceneObject pInteractForVideoAds;
    private readonly SceneObject pCooldown;

    [NotCopied]
    private MapPointOfInterestInfo info;

    [NotCopied]
    private MapPointOfInterestData data;

    /// <summary>What the player has asked for is on its way.</summary>
    [NotCopied]
    private readonly OneAtATime interaction = new();

    /// <summary>
    /// At most one of Chest, Boss and Species is non-null, because each asks for a different
    /// LogicalType. An id that is missing from the tables gives null as well, and then the info
    /// button stays hidden.
    /// </summary>
    private ChestData? Chest => data.LogicalType == PointOfInterestLogicalType.Chest ? StaticData.S.Chests.GetValueOrDefault(data.EntityId) : null;

    private BossData? Boss => data.LogicalType == PointOfInterestLogicalType.BossBattle ? StaticData.S.Bosses.GetValueOrDefault(data.EntityId) : null;

    private CreatureData? Species =>
        data.LogicalType == PointOfInterestLogicalType.CreatureCapture ? StaticData.S.Creatures.GetValueOrDefault(data.EntityId) : null;

    /// <summary>
    /// The tick at which the cooldown ends counts as ready already.
    /// </summary>
    private bool IsReady => GameplayTime.UtcTicks >= info.CooldownEndTimeUTC;

    private bool IsUnlocked => data.IsVisibleByLevel(ClientProfile.S.Progress.Level);

    /// <summary>
    /// False for bosses, creatures and an unknown chest too, since the pattern doesn't match null.
    /// </summary>
    private bool IsForVideoOnly => Chest is { IsOpenForVideoAds: true };

    public void Show(MapPointOfInterestInfo info, MapPointOfInterestData data, int distance)
    {
        (this.info, this.data) = (info, data);
        Open(distance);
        ShowHeader();
        lbDescription.Value = data.LocDescription;
        lbInteract.Value = lbInteractForAdView.Value = data.LocInteraction;
        UpdateView();
        // Show can run again on a panel that still listens; without this, each handler would be
        // attached twice and run twice per event.
        StopListening();
        Client.S.GameEvents.OnPlayerLevelUp += OnPlayerLevelUp;
        Client.S.GameEvents.OnSecondsTick += UpdateVideoAdButton;
    }

    public void UpdateView()
    {
        bool isReady = IsReady, isUnlocked = IsUnlocked;
        // This button has a method of its own because the second tick refreshes it too, without
        // redoing the rest of the view.
        UpdateVideoAdButton();
        // IsForVideoOnly is negated here and required in UpdateVideoAdButton, so the plain button
        // and the video button exclude each other.
        pInteract.SetActive(isUnlocked && isReady && IsInRange && !IsForVideoOnly);
        btInfo.SetActive(Boss != null || Chest != null || Species != null);
        // The plate is asked for only when distance is the one thing in the way; a place that is
        // locked or cooling down shows that reason instead.
        ShowDistance(!IsInRange, isPlateShown: isReady && isUnlocked && !IsInRange);
        pCooldown.SetActive(!isReady);
        // Needs no condition: an end time that has passed makes the countdown hide itself.
        timer.ShowUntil(info.CooldownEndTimeUTC);
        pLocked.SetActive(!isUnlocked);
        lbLockedText.Value = data.LocAddDescription;
        UpdateLayout();
    }

    public void OnInteractClick() => InteractAsync().RunInParrallel(configureAwait: true);

    public void OnInteractForVideoAdsClick() => DoForVideoAsync(InteractAsync, InteractForVideoAdViewAsync).RunInParrallel(configureAwait: true);

    public void OnInfoClick()
    {
        if (Species is { } species)
            WindowManager.S.PushWindowOnce<CreatureInfoPopupWindow>(new CreatureInfoPopupWindow.WindowArgs { Model = new PlayerCreatureInfoModel(species, false) });
        else if (Chest is { } chest)
            ShowPossibleRewards(chest.Rewards, LocKeys.treasureText);
        else if (Boss is { } boss)
            WindowManager.S.PushWindowOnce<BossBattleWindow>(new BossBattleWindow.WindowArgs { Mode = BossBattleWindow.Modes.Info, Data = boss, MapItemInfo = info });
    }

    public override void OnBeforeClose()
    {
        StopListening();
        base.OnBeforeClose();
    }

    /// <summary>
    /// Attached once per panel and not in Show, so repeated calls of Show don't stack it. A
    /// cooldown that runs out while the panel is open closes the panel rather than turning it into
    /// a ready one.
    /// </summary>
    protected override void OnCreate() => timer.OnFinished += () => Window?.HideMapInfoPanel(instant: false, resumeUserEvents: false);

    private void ShowHeader()
    {
        // The name found on the map at this position wins; the data's own name serves when there
        // is no map or no name.
        string name = Map3D.S?.Map.FindName(info.GeoPosition) ?? data.LocName;
        if (data.LogicalType == PointOfInterestLogicalType.CreatureCapture)
            ShowHeader(Species?.Rarity, name);
        else
            ShowHeader(
                data.LogicalType switch
                {
                    PointOfInterestLogicalType.BossBattle => HeaderKind.Boss,
                    PointOfInterestLogicalType.Chest => HeaderKind.Chest,
                    _ => HeaderKind.None,
                },
                name);
    }

    private void StopListening()
    {
        // Without a client there are no events left to detach from.
        if (Client.S?.GameEvents is not { } events)
            return;
        events.OnPlayerLevelUp -= OnPlayerLevelUp;
        events.OnSecondsTick -= UpdateVideoAdButton;
    }

    /// <summary>
    /// The new level may unlock the place while the panel is open.
    /// </summary>
    private void OnPlayerLevelUp(PlayerLevelUpEvent ev) => UpdateView();

    private void UpdateVideoAdButton() => pInteractForVideoAds.SetActive(IsReady && IsInRange && IsUnlocked && IsForVideoOnly && CanOfferVideo());

    /// <summary>
    /// Adds an event for a chest opened by video, then goes the same way as the plain button.
    /// </summary>
    private Task InteractForVideoAdViewAsync()
    {
        if (Chest != null)
            AnalyticsController.TrackEvent(MetricaKeys.videoAdsForChestOpening);
        return InteractAsync();
    }

    private Task InteractAsync() => interaction.RunAsync(async () =>
    {
        // The panel stays for a moment after the place was used.
        if (!IsReady)
            return;
        // Sent before the branches, so it counts attempts; how a chest opening ended is reported
        // by poiResult.
        AnalyticsController.TrackEvent(MetricaKeys.poiInteraction, new AnalyticsParam(MetricaKeys.type, data.LogicalType));
        if (Boss is { } boss)
            WindowManager.S.PushWindowOnce<BossBattleWindow>(new BossBattleWindow.WindowArgs
            {
                BattleType = BattleType.PointOfInterestBossBattle,
                Mode = BossBattleWindow.Modes.Battle,
                Data = boss,
                MapItemInfo = info,
                POIType = info.Type,
            });
        else if (Chest is { } chest)
            await OpenPOIChestAsync(chest);
        else if (Species is { } species)
            await BeginPOICreatureCaptureAsync(species);
    });

    /// <summary>
    /// Null rewards mean that nothing was gained: the result event carries false and the panel
    /// stays open. Otherwise the reward window comes first, and the panel is hidden after that
    /// await.
    /// </summary>
    private async Task OpenPOIChestAsync(ChestData chest)
    {
        var rewards = await Client.S.Profile.OpenPointOfInterestChestAsync(info);
        AnalyticsController.TrackEvent(MetricaKeys.poiResult, new(MetricaKeys.type, data.LogicalType), new(MetricaKeys.result, rewards != null));
        if (rewards == null)
            return;
        // The video bonus is offered only for a chest that was not itself opened for a video.
        await WindowManager.S.PushModalWindowAsync<GainRewardWindow>(new GainRewardWindow.WindowArgs
        {
            DataRef = chest.DataId,
            Rewards = rewards,
            IsVideoAdsRewardBonusEnabled = chest is { IsVideoAdsRewardBonusEnabled: true, IsOpenForVideoAds: false },
        });
        Window?.HideMapInfoPanel(instant: false, resumeUserEvents: true);
        TopPanelOverlay.S?.ResetToDefaultTopBottomPanelAnimation();
    }

    private async Task BeginPOICreatureCaptureAsync(CreatureData species)
    {
        // SelectedPlace is read after the await, because the selection may be gone by the time the
        // permissions are settled; then no catch begins.
        if (!await GameManager.S.CheckBeginCatchPermissionsAsync() || SelectedPlace == null)
            return;
        // The switch is started but not awaited, so the interaction ends while the switch may
        // still be running.
        StateManager.S.SwitchToCreatureCatchAsync(new CatchDesc
        {
            Distance = Distance,
            MapCreature = info.ToDesc(),
            POILogicalType = data.LogicalType,
            cType = CatchType.PointOfInterestCapture,
            AIBehaviour = AIBehaviourType.Behaviour_Default,
            Parameters = GlobalSettings.S.LoadParameters(species),
        }).RunInParrallel(configureAwait: true);
    }
}
