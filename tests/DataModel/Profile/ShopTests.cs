using RuvAzor.Data;
using RuvAzor.Data.Shop;

namespace DataModelTests.Profile;

public class ShopTests
{
    private const long Start = 1_000_000_000;
    private const long End = Start + 3600 * TimeSpan.TicksPerSecond;

    [Theory]
    [InlineData(ShopCategoryType.Consumables, 3600, Start, Start - 1, false, false)]
    [InlineData(ShopCategoryType.Consumables, 3600, Start, End, true, false)]
    [InlineData(ShopCategoryType.Consumables, 3600, Start, End + 1, false, true)]
    [InlineData(ShopCategoryType.Consumables, 3600, 0, End, false, false)]
    [InlineData(ShopCategoryType.Consumables, 0, Start, Start - 1, true, false)]
    [InlineData(ShopCategoryType.SpecialOffers, 3600, 0, End, true, false)]
    [InlineData(ShopCategoryType.SpecialOffers, 3600, Start, End + 1, true, true)]
    public void An_offer_lasts_for_its_time_and_a_special_one_stays(
        ShopCategoryType category, int seconds, long activation, long now, bool isActive, bool isExpired)
    {
        var data = new BonusPackData { DataId = 7, Category = category, ActiveTimeSeconds = seconds };
        var shop = new ProfileShop();
        Assert.False(shop.IsActive(data, now) || shop.IsExpired(data, now) || shop.IsPurchased(data));
        shop.ShopItems.Add(new ShopItemInfo { DataRef = 7, ActivationTimeUTC = activation });
        Assert.Equal(isActive, shop.IsActive(data, now));
        Assert.Equal(isExpired, shop.IsExpired(data, now));
        Assert.False(shop.IsPurchased(data));
        shop.ShopItems[0].LastPurchaseTimeUTC = now;
        Assert.True(shop.IsPurchased(data));
    }
}
