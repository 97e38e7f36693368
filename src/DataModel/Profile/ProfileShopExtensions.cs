namespace RuvAzor.Data;

/// <summary>Where a shop item stands for the player.</summary>
public static class ProfileShopExtensions
{
    public static ShopItemInfo? GetItem(this ProfileShop shop, ShopItemData data) => shop.ShopItems.Find(data.DataId, static x => x.DataRef);

    /// <summary>Special offers are active as soon as the player has them; other items once activated, until their time is over.</summary>
    public static bool IsActive(this ProfileShop shop, ShopItemData data, long utcTicks)
    {
        if (shop.GetItem(data) is not { } item)
            return false;
        if (data.Category is ShopCategoryType.SpecialOffers or ShopCategoryType.VIP)
            return true;
        return item.ActivationTimeUTC > 0
            && (data.ActiveTimeTicks <= 0 || (utcTicks >= item.ActivationTimeUTC && !shop.IsExpired(data, item, utcTicks)));
    }

    public static bool IsExpired(this ProfileShop shop, ShopItemData data, long utcTicks) =>
        shop.IsExpired(data, shop.GetItem(data), utcTicks);

    public static bool IsExpired(this ProfileShop shop, ShopItemData? data, ShopItemInfo? item, long utcTicks) =>
        data?.ActiveTimeTicks > 0 && item?.ActivationTimeUTC > 0 && item.ActivationTimeUTC + data.ActiveTimeTicks < utcTicks;

    public static bool IsPurchased(this ProfileShop shop, ShopItemData data) => shop.IsPurchased(shop.GetItem(data));

    public static bool IsPurchased(this ProfileShop shop, ShopItemInfo? item) => item?.LastPurchaseTimeUTC > 0;
}
