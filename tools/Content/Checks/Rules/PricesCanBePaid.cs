using ContentTool.GameData;
using RuvAzor.Data;

namespace ContentTool.Checks.Rules;

/// <summary>The game itself only takes coins and gems; for money, a store has to know the product.</summary>
public sealed class PricesCanBePaid : IContentCheck
{
    public IEnumerable<Fault> Find(AuthoredContent content) =>
        from item in content.Data.ShopItems.Values.Concat(content.RemoteData.BonusPacks)
        where item.Price switch
        {
            { Type: PriceType.Real } price => price.StoreIdentifier.Length == 0,
            { Type: PriceType.SoftCurrency or PriceType.HardCurrency } price => price.Amount < 1 && !price.IsFree,
            _ => true,
        }
        select new Fault(item, "needs a price in coins or gems, or a product of the store");
}
