using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>The game itself only takes coins and gems.</summary>
public sealed class PricesCanBePaid : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from item in content.Data.ShopItems.Values.Concat(content.RemoteData.BonusPacks)
        where item.Price is not { Type: PriceType.SoftCurrency or PriceType.HardCurrency } price || (price.Amount < 1 && !price.IsFree)
        select new Fault(item, "needs a price in coins or gems");
}
