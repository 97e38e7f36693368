using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.Shop;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <summary>A chest to open, or the time until the next one.</summary>
public sealed class MapChestInfoPanel : MapInfoPanel
{
    private readonly PanelCountdown timer;
    private readonly SceneObject pOpen;
    private readonly SceneObject pOpenForVideoAds;
    private readonly SceneObject pActivate;

    /// <summary>An opening runs; it closes the panel itself.</summary>
    private bool isAnimating;

    public override bool CanClose => !isAnimating;

    private static ChestMapView? Chest => SelectedPlace?.GetView<ChestMapView>() is { Info: not null } view ? view : null;

    public void Show(ChestParameters data, int distance)
    {
        isAnimating = false;
        Open(distance);
        ShowHeader(HeaderKind.Plain, data.Data!.LocName);
        UpdateView();
        Client.S.GameEvents.OnSecondsTick -= UpdateVideoButton;
        Client.S.GameEvents.OnSecondsTick += UpdateVideoButton;
        AnalyticsController.TrackEvent(MetricaKeys.tutChestClick);
    }

    public void UpdateView()
    {
        if (Chest is not { Info: { } info, Data: { } data })
            return;
        pActivate.SetActive(info.IsOpened);
        pOpen.SetActive(!info.IsOpened && IsInRange && !data.IsOpenForVideoAds);
        UpdateVideoButton();
        ShowDistance(isDistanceShown: TutorialManager.TutorialCompleted && !IsInRange, isPlateShown: !info.IsOpened && !IsInRange);
        timer.Hide();
        if (info.IsOpened && info.FindGroup() is { } group)
            timer.ShowUntil(group.FinishedAtUTC);
        else if (info.IsOpened)
            DebugEx.DefaultLog.LogError($"mapGroupInfo is null for: {info}");
        UpdateLayout();
    }

    public void OnOpenClick()
    {
        if (isAnimating)
            return;
        AnalyticsController.TrackEvent(MetricaKeys.tutChestOpen);
        OpenChestAsync().RunInParrallel(configureAwait: true);
    }

    public void OnOpenForVideoAdsClick()
    {
        if (!isAnimating)
            DoForVideoAsync(OpenChestAsync, OpenChestForVideoAsync).RunInParrallel(configureAwait: true);
    }

    public void OnInfoClick()
    {
        if (Chest?.Data is { } data)
            ShowPossibleRewards(data.Rewards, LocKeys.treasureText);
    }

    public override void OnBeforeClose()
    {
        if (Client.S?.GameEvents is { } events)
            events.OnSecondsTick -= UpdateVideoButton;
        Chest?.UpdateOpenedState();
    }

    protected override void OnCreate() => timer.OnFinished += () => Window?.HideMapInfoPanel(instant: false, resumeUserEvents: false);

    private void UpdateVideoButton() => pOpenForVideoAds.SetActive(
        !isAnimating && Chest is { Info.IsOpened: false, Data.IsOpenForVideoAds: true } && IsInRange && CanOfferVideo());

    private Task OpenChestForVideoAsync()
    {
        AnalyticsController.TrackEvent(MetricaKeys.videoAdsForChestOpening);
        return OpenChestAsync();
    }

    /// <summary>Opens the chest before the player's eyes and shows what was in it.</summary>
    private async Task OpenChestAsync()
    {
        if (isAnimating || SelectedPlace is not { } place || Chest is not { Info: { } info, Data: { } data } chest)
            return;
        isAnimating = true;
        try
        {
            Window?.LowerMapInfoPanel();
            await PlayAsync(chest);
            var rewards = await TakeRewardsAsync(info);
            AnalyticsController.TrackEvent(
                MetricaKeys.chestIsOpened, new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level), new(MetricaKeys.creatureId, info.DataRef));
            if (TutorialManager.TutorialActive)
            {
                place.RootVisible = false;
                TutorialManager.S.ProcessChestOpening();
            }

            if (rewards != null)
                await WindowManager.S.PushModalWindowAsync<GainRewardWindow>(new GainRewardWindow.WindowArgs
                {
                    DataRef = data.DataId,
                    Rewards = rewards,
                    IsVideoAdsRewardBonusEnabled = data is { IsVideoAdsRewardBonusEnabled: true, IsOpenForVideoAds: false } && rewards.RewardsIncreaseMultiplier == 1,
                });
            if (TutorialManager.TutorialActive)
                TutorialManager.S.OnChestOpening();
        }
        finally
        {
            isAnimating = false;
            Window?.HideMapInfoPanel(instant: false, resumeUserEvents: true);
            TopPanelOverlay.S?.ResetToDefaultTopBottomPanelAnimation();
        }
    }

    /// <summary>Neither an error in the animation nor a look into the shop meanwhile must cost the player his reward.</summary>
    private Task PlayAsync(ChestMapView chest)
    {
        var over = new TaskCompletionSource();
        GameManager.S.StartThrowingCoroutine(
            chest.OpenAsync(),
            error =>
            {
                DebugEx.DefaultLog.LogError(error);
                over.SetResult();
            },
            over.SetResult);
        return over.Task;
    }

    private static async Task<RewardList?> TakeRewardsAsync(MapChestInfo info)
    {
        if (TutorialManager.TutorialActive)
            return await Client.S.Profile.OpenTutorialChestAsync(info);
        var rewards = await Client.S.Profile.OpenChestAsync(info);
        if (rewards != null)
        {
            GlobalSettings.S.Session.WasChestOpened = true;
            UserEventsQueue.S?.TryAddEvent(UiUserEvent.InventoryButtonHint);
        }

        return rewards;
    }
}
