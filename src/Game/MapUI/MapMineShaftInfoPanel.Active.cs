using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.MapUI;

/// <content>A shaft that works for the player: what lies ready, what is still to come, and when.</content>
public sealed partial class MapMineShaftInfoPanel
{
    private readonly SceneObject lbActiveStateExpired;
    private readonly Text lbActiveStateDurationValue;
    private readonly Text lbActiveStateNextMiningPeriodValue;
    private readonly Image actvieStateRemainingResourcesImage;
    private readonly Text lbActvieStateRemainingResourcesAmount;
    private readonly Image actvieStateAvailableResourcesImage;
    private readonly Text lbActvieStateAvailableResourcesAmount;
    private readonly SceneObject pNotExpired;

    [NotCopied]
    private readonly OneAtATime claim = new();

    private MapCapturedMineShaftState? Captured =>
        mineShaftInfo.State == MineShaftStates.Active ? Server.S.Map.GetMineShaftState(mineShaftInfo.GeneratedMineShaftUID) : null;

    public void UpdateActiveStateView()
    {
        if (claim.IsBusy)
            return;
        UpdateCollectResourcesButtonState();
        if (Captured is not { } state)
            return;
        long now = GameplayTime.UtcTicks;
        bool isExpired = state.IsExpired(now);
        lbActiveStateExpired.SetActive(isExpired);
        pNotExpired.SetActive(!isExpired);
        lbActiveStateDurationValue.Value = FormatUntil(state.ExpirationTimeUtc);
        lbActiveStateNextMiningPeriodValue.Value = FormatUntil(Math.Min(FindNextPeriod(state, now), state.ExpirationTimeUtc));
        int ready = state.GetAvailableMiningPeriods(now, data), taken = state.GetObtainedMiningPeriods(now, data);
        lbActvieStateAvailableResourcesAmount.Value = $"{ready * MiningPeriodResourceAmount}";
        lbActvieStateRemainingResourcesAmount.Value = $"{TotalMiningResourceAmount - (ready + taken) * MiningPeriodResourceAmount}";
    }

    public void OnCollectResourcesClick() => CollectResourcesAsync().RunInParrallel(configureAwait: true);

    private static string FormatUntil(long utcTicks)
    {
        float seconds = (float)TimeSpan.FromTicks(utcTicks - GameplayTime.UtcTicks).TotalSeconds;
        return seconds > 0 ? FormatUtils.FormatTimerDynamicShort(seconds) : "";
    }

    private long FindNextPeriod(MapCapturedMineShaftState state, long now)
    {
        long period = TimeSpan.FromHours(data.MiningPeriodHours).Ticks, next = state.NextMiningPeriodUtc;
        return next >= now ? next : next + (now - next + period - 1) / period * period;
    }

    private void UpdateCollectResourcesButtonState() =>
        btCollectResources.SetActive(IsInRange && Captured?.GetAvailableMiningPeriods(GameplayTime.UtcTicks, data) > 0);

    private async Task CollectResourcesAsync()
    {
        await claim.RunAsync(async () =>
        {
            if (await Client.S.Profile.ClaimMineShaftRewards(mineShaftInfo.ToDesc()) is { } rewards)
                ShowCollected(rewards.Rewards.FirstOrDefault());
        });
        if (Captured == null)
            Window?.HideMapInfoPanel(instant: false, resumeUserEvents: false);
        else
            UpdateActiveStateView();
    }

    private static void ShowCollected(RewardInfo? reward)
    {
        if (reward == null)
        {
            AnalyticsController.TrackEvent(MetricaKeys.mineShaftClaimedRewards);
            return;
        }

        TopPanelOverlay.S?.SpawnObtainedClickableItemIndicator(
            GlobalSettings.S.FindParameters(reward.Type)?.defaultIcon, reward.Amount, showBackground: true, isCurrency: false);
        AnalyticsController.TrackEvent(
            MetricaKeys.mineShaftClaimedRewards, new(MetricaKeys.type, reward.Type), new(MetricaKeys.amount, reward.Amount));
    }

    private void OnSecondsTick() => UpdateActiveStateView();
}
