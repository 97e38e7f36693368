using OrvikClient.Logic;
using OrvikClient.Shop;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Battle;

/// <summary>A gladiator has been beaten: the player takes what the row is worth, or risks it for more.</summary>
public sealed class GladiatorArenaBattleWinWindow : BattleResultWindow
{
    private readonly RectNode itemsRoot;
    private readonly InventorySingleItemView itemPrefab;
    private readonly Text lbCurrentGladiatorPoints;
    private readonly SceneObject pTakeOrRisk;
    private readonly SceneObject btGoOn;

    public void OnClaimCumulativeRewardButtonClick() => ClaimAsync().RunInParrallel(configureAwait: true);

    /// <summary>After the last one there is nothing more to risk.</summary>
    public override void OnCloseClick()
    {
        if (Client.S.Profile.IsGladiatorArenaSequenceCompleted())
            OnClaimCumulativeRewardButtonClick();
        else
            base.OnCloseClick();
    }

    protected override void OnAfterShow()
    {
        base.OnAfterShow();
        ShowRewards(itemsRoot, itemPrefab, NeededArgs<WindowArgs>().Rewards);
        lbCurrentGladiatorPoints.Value = Client.S.Profile.GetCurrentGladiatorArenaRewardData() is { } reward ? $"{reward.GladiatorPoints}" : "-";
        bool canGoOn = !Client.S.Profile.IsGladiatorArenaSequenceCompleted();
        pTakeOrRisk.SetActive(canGoOn);
        btGoOn.SetActive(canGoOn);
    }

    private async Task ClaimAsync()
    {
        if (await GladiatorReward.ClaimAsync(isPaid: false))
            base.OnCloseClick();
    }

    public sealed class WindowArgs : ResultArgs
    {
        public RewardList? Rewards { get; set; }
    }
}
