using OrvikClient.App;
using OrvikClient.Data;
using OrvikClient.Logic;
using OrvikClient.MainScreen;
using OrvikClient.Map;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <content>What the player can do for the creature.</content>
public sealed partial class CreatureInfoWindow
{
    private const string PressCounter = "creaturePressEvolutionButton";

    private static readonly Vector2 AutoCatchingTooltipOffset = new(0, -82);

    private bool isWaitingForReward;

    public void OnUpgradeButtonClick()
    {
        TutorialOverlay.S.Clear();
        if (isWaitingForReward)
            return;
        if (upgradeStatus.HasFlag(CreatureUpgradeStatus.NotEnoughCurrency))
        {
            GameManager.S.ShowNeedResourcesDialogAsync(resRequired, resAmount).RunInParrallel(configureAwait: true);
            return;
        }

        if (!model.EnableUpgrades)
            return;
        if (!TutorialHintType.CreatureInfoTame.IsCompleted())
        {
            TutorialHintType.CreatureInfoTame.MakeCompleted();
            TutorialHintType.CollectionCreature.MakeCompleted();
        }

        Operations.IncStatsCounter(PressCounter);
        AnalyticsController.TrackEvent(
            MetricaKeys.creaturePressEvolutionButton,
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
            new(MetricaKeys.amount, ClientProfile.S.Base.GetStatsCounter(PressCounter)));
        UpgradeCreatureAsync(cts.Token).RunInParrallel(configureAwait: true);
    }

    public void OnStarRatingIncreaseClick()
    {
        if (model.EnableUpgrades)
            IncreaseCreatureStarRatingAsync().RunInParrallel(configureAwait: true);
    }

    public void OnExchangeButtonClick() => ExchangeCreatureForItemsAsync().RunInParrallel(configureAwait: true);

    public void OnAutoCatchingPanelClick()
    {
        var tooltip = WindowManager.S.ShowOverlay<TooltipOverlay>();
        if (autoCatchingLevel < 1)
        {
            tooltip?.ShowTooltipByLocKey(rtAutoCatchingTooltipPanel, AutoCatchingTooltipOffset, LocKeys.autoCatchingTooltipTitle, LocKeys.autoCatchingNotEnoughInfo);
            return;
        }

        int probability = StaticData.S.CreatureRarities[Species.Rarity].AutoCatchingProbability[autoCatchingLevel - 1];
        tooltip?.ShowTooltipByLocKey(
            rtAutoCatchingTooltipPanel, AutoCatchingTooltipOffset, LocKeys.autoCatchingTooltipTitle, LocKeys.autoCatchingProbabilityInfo, LocTag.Amount.To(probability));
    }

    private async Task UpgradeCreatureAsync(CancellationToken cancel)
    {
        isWaitingForReward = true;
        btUpgrade.Interactable = false;
        bool isRefused = true;
        try
        {
            var result = await model.UpgradeCreatureAsync();
            isRefused = result == null;
            if (result == null || cancel.IsCancellationRequested)
                return;
            CreaturePreviewArea.S?.PlayCreatureActivationAnimation(withFx: true);
            if (result.Rewards.Rewards.Count > 0)
                TopPanelOverlay.S.ShowRewardReceived(result.Rewards);
        }
        finally
        {
            isWaitingForReward = false;
            // What was done is seen with the changed profile; until then the button rests.
            if (IsVisible && isRefused)
                UpdateState();
        }
    }

    private async Task IncreaseCreatureStarRatingAsync()
    {
        btIncreaseStarRating.Interactable = false;
        int stars = model.CreatureStars + 1;
        try
        {
            if (await Operations.IncreaseCreatureStarRating(Species.DataId))
            {
                CreaturePreviewArea.S?.PlayCreatureActivationAnimation(withFx: true);
                AnalyticsController.TrackEvent(MetricaKeys.creatureStarsIncrease, new(MetricaKeys.creatureId, Species.DataId), new(MetricaKeys.stars, stars));
                return;
            }
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
        }

        btIncreaseStarRating.Interactable = true;
    }

    private async Task ExchangeCreatureForItemsAsync()
    {
        TutorialOverlay.S.Clear();
        btExchangeForItems.Interactable = false;
        RewardList? rewards = null;
        try
        {
            rewards = await Operations.ExchangeCreatureForItems(Species.DataId);
        }
        finally
        {
            if (rewards == null)
                btExchangeForItems.Interactable = true;
        }

        if (rewards is not { Rewards: [var first, ..] })
            return;
        if (GlobalSettings.S.FindParameters(first.Type) is { } parameters)
            TopPanelOverlay.S.SpawnObtainedClickableItemIndicator(parameters.defaultIcon, first.Amount, showBackground: true, isCurrency: false);
        TopPanelOverlay.S.ShowRewardReceived(rewards);
        AnalyticsController.TrackEvent(MetricaKeys.creatureExchange, new AnalyticsParam(MetricaKeys.creatureId, Species.DataId));
    }
}
