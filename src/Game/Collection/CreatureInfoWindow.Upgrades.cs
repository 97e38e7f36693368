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

    [NotCopied]
    private readonly OneAtATime exchange = new();

    /// <summary>While a new star is cheered, the second half of a double click is not to pay for the next one.</summary>
    private float nextStarTime;

    public void OnUpgradeButtonClick()
    {
        TutorialOverlay.S.Clear();
        if (exchange.IsBusy)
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
        exchange.RunAsync(x => btUpgrade.Interactable = x, () => UpgradeCreatureAsync(cts.Token)).RunInParrallel(configureAwait: true);
    }

    public void OnStarRatingIncreaseClick()
    {
        if (model.EnableUpgrades && Frame.Time >= nextStarTime)
            exchange.RunAsync(x => btIncreaseStarRating.Interactable = x, IncreaseCreatureStarRatingAsync).RunInParrallel(configureAwait: true);
    }

    public void OnExchangeButtonClick() => exchange.RunAsync(x => btExchangeForItems.Interactable = x, ExchangeCreatureForItemsAsync).RunInParrallel(configureAwait: true);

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

    private async Task<bool> UpgradeCreatureAsync(CancellationToken cancel)
    {
        if (await model.UpgradeCreatureAsync() is not { } result)
            return false;
        if (cancel.IsCancellationRequested)
            return true;
        CreaturePreviewArea.S?.PlayCreatureActivationAnimation(withFx: true);
        if (result.Rewards.Rewards.Count > 0)
            TopPanelOverlay.S.ShowRewardReceived(result.Rewards);
        return true;
    }

    private async Task<bool> IncreaseCreatureStarRatingAsync()
    {
        int stars = model.CreatureStars + 1;
        if (!await Operations.IncreaseCreatureStarRating(Species.DataId))
            return false;
        CreaturePreviewArea.S?.PlayCreatureActivationAnimation(withFx: true);
        AnalyticsController.TrackEvent(MetricaKeys.creatureStarsIncrease, new(MetricaKeys.creatureId, Species.DataId), new(MetricaKeys.stars, stars));
        return true;
    }

    private async Task<bool> ExchangeCreatureForItemsAsync()
    {
        TutorialOverlay.S.Clear();
        if (await Operations.ExchangeCreatureForItems(Species.DataId) is not { } rewards)
            return false;
        if (rewards.Rewards.Count == 0)
            return true;
        var first = rewards.Rewards[0];
        if (GlobalSettings.S.FindParameters(first.Type) is { } parameters)
            TopPanelOverlay.S.SpawnObtainedClickableItemIndicator(parameters.defaultIcon, first.Amount, showBackground: true, isCurrency: false);
        TopPanelOverlay.S.ShowRewardReceived(rewards);
        AnalyticsController.TrackEvent(MetricaKeys.creatureExchange, new AnalyticsParam(MetricaKeys.creatureId, Species.DataId));
        return true;
    }
}
