using OrvikClient.Arena;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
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
        lbActiveStateNextMiningPeriodValue.Value = FormatUntil(state.FindPeriodEnd(data, now));
        var (ready, toCome) = state.GetAmounts(data, now);
        lbActvieStateAvailableResourcesAmount.Value = $"{ready}";
        lbActvieStateRemainingResourcesAmount.Value = $"{toCome}";
    }

    public void OnCollectResourcesClick() => CollectResourcesAsync().RunInParrallel(configureAwait: true);

    private static string FormatUntil(long utcTicks)
    {
        float seconds = (float)GameplayTime.SecondsUntil(utcTicks);
        return seconds > 0 ? FormatUtils.FormatTimerDynamicShort(seconds) : "";
    }

    private void UpdateCollectResourcesButtonState() =>
        btCollectResources.SetActive(IsInRange && Captured?.GetAvailableMiningPeriods(GameplayTime.UtcTicks, data) > 0);

    private async Task CollectResourcesAsync()
    {
        await claim.RunAsync(async () =>
        {
            if (await Client.S.Profile.ClaimMineShaftRewards(mineShaftInfo.ToDesc()) is { } rewards)
                MineShaftExtensions.ShowCollected(rewards);
        });
        if (Captured == null)
            Window?.HideMapInfoPanel(instant: false, resumeUserEvents: false);
        else
            UpdateActiveStateView();
    }

    private void OnSecondsTick() => UpdateActiveStateView();
}
