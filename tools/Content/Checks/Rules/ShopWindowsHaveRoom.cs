using ContentTool.GameData;
using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace ContentTool.Checks.Rules;

/// <summary>What is sold together has to fit into the windows that show it.</summary>
public sealed class ShopWindowsHaveRoom : IContentCheck
{
    private const int TilesOfChest = 6;
    private const int TilesBesideEnergy = 2;

    public IEnumerable<Fault> Find(AuthoredContent content)
    {
        foreach (var item in content.Data.ShopItems.Values.OfType<SingleItemData>().Where(x => x.Item.Type == RewardType.Chest))
        {
            if (content.Data.Chests.TryGetValue(item.Item.DataRef, out var chest) && chest.Rewards?.ItemsList.Count(x => x.Visible) > TilesOfChest)
                yield return new Fault(item, $"its chest shows more than {TilesOfChest} rewards");
        }

        foreach (var pack in content.RemoteData.BonusPacks.Where(x => x.Category == ShopCategoryType.EnergyRestorationOffer))
        {
            if (pack.Items.Count(x => x.Type != RewardType.StoneEnergy) > TilesBesideEnergy)
                yield return new Fault(pack, $"has more than {TilesBesideEnergy} things beside the energy");
        }
    }
}
