using OrvikClient.Logic;
using OrvikClient.UI.Controls;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>A gladiator was stronger: the player pays for what his victories were worth, or gives it up.</summary>
public sealed class GladiatorArenaBattleLoseWindow : BattleResultWindow
{
    private readonly Text lbCurrentGladiatorPoints;
    private readonly UIBuyButton btPayForSavingRewards;

    private static GladiatorArenaVictorySettings? Reward => Client.S.Profile.GetCurrentGladiatorArenaRewardData();

    public void OnPayForSavingRewardsButtonClick() => PayAsync().RunInParrallel(configureAwait: true);

    public void OnForfeitGladiatorArenaRewardClick() => GiveUpAsync().RunInParrallel(configureAwait: true);

    /// <summary>The player has to choose.</summary>
    public override void OnBackButtonPressed()
    {
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        var reward = Reward;
        lbCurrentGladiatorPoints.Value = reward == null ? "-" : $"{reward.GladiatorPoints}";
        btPayForSavingRewards.Owner.SetActive(reward != null);
        if (reward == null)
            return;
        btPayForSavingRewards.Show(
            PriceType.Resource, reward.RewardSavingCurrencyType, reward.RewardSavingCost, "",
            Localizer.Get(LocKeys.gladiatorArenaSaveCumulativeReward), interactable: true);
    }

    private async Task PayAsync()
    {
        if (Reward is { } reward && ClientProfile.S.GetResource(reward.RewardSavingCurrencyType) < reward.RewardSavingCost)
            await DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgBuyTitle, LocKeys.dlgBuyFailedResShort, LocKeys.ui_btClose);
        else if (await GladiatorReward.ClaimAsync(isPaid: true))
            OnCloseClick();
    }

    private async Task GiveUpAsync()
    {
        await GladiatorReward.GiveUpAsync();
        OnCloseClick();
    }

    public sealed class WindowArgs : ResultArgs;
}
