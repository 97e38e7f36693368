using OrvikClient.Shop;
using OrvikClient.UI.Controls;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Arena;

/// <summary>What a victory may bring, as the windows before a battle show it: the rarest first.</summary>
public static class PossibleRewards
{
    private const int Certain = 100;
    private const int ShownInPopup = 3;

    /// <summary>As far as the player can see them and get them now.</summary>
    public static RewardData[] FindRarest(this RewardDataList? rewards, int limit) =>
    [
        .. (rewards?.ItemsList ?? [])
            .Where(x => x.Visible && x.Type != RewardType.RandomItems && Server.S.Logic.IsAvailableResource(x))
            .OrderBy(x => x.Probability)
            .Take(limit),
    ];

    /// <summary>Fills a part of a popup.</summary>
    /// <param name="rewards">None leaves it empty.</param>
    /// <param name="itemsRoot">Where they stand.</param>
    /// <param name="itemPrefab">What each of them looks like.</param>
    /// <param name="lbReward">Says whether they are certain.</param>
    public static void Show(RewardDataList? rewards, RectNode itemsRoot, InventorySingleItemView itemPrefab, Text? lbReward = null)
    {
        var shown = rewards.FindRarest(ShownInPopup);
        UIGlobals.S.CreateRewards(itemsRoot, shown, () => itemPrefab.Instantiate());
        lbReward?.Value = Localizer.Get(Array.TrueForAll(shown, x => x.Probability >= Certain) ? LocKeys.campaignTrophy : LocKeys.campaignOptionalTrophy);
        lbReward?.Owner.SetActive(shown.Length > 0);
    }
}
