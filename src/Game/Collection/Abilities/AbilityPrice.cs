using OrvikClient.App;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Collection;

/// <summary>What the next level of an ability costs.</summary>
internal static class AbilityPrice
{
    /// <summary>Shows each resource beside what the player has of it.</summary>
    /// <param name="items">Holds an <see cref="UpgradeAbilityItem"/> for each.</param>
    /// <param name="prices">The resources.</param>
    /// <param name="insufficientAmountColor">Of what the player has too little of.</param>
    public static void Show(SceneObject items, IReadOnlyList<ResPriceData> prices, Color? insufficientAmountColor = null)
    {
        var views = items.Node.Children;
        for (int i = 0; i < views.Count; i++)
        {
            views[i].Owner.SetActive(i < prices.Count);
            if (i < prices.Count)
                views[i].Owner.GetComponent<UpgradeAbilityItem>()!.UpdateView(prices[i], ClientProfile.S.GetResource(prices[i].Type), insufficientAmountColor);
        }
    }

    /// <summary>Tells the player what he needs more of.</summary>
    public static void TellMissing(AbilityUpgradeStatus? status)
    {
        if (status?.UpgradePriceLevel is not { } price || !status.Result.HasFlag(AbilityUpgradeStatus.ResultType.NotEnoughResources))
            return;
        var missing = price.Resources
            .Select(x => new ResPriceData { Type = x.Type, Amount = x.Amount - ClientProfile.S.GetResource(x.Type) })
            .Where(x => x.Amount > 0)
            .ToList();
        GameManager.S.ShowNeedResourcesDialogAsync(missing).RunInParrallel(configureAwait: true);
    }
}
