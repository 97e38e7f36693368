/*
 * Finds a shop item's class by its short name: SingleItem gives RuvAzor.Data.Shop.SingleItemData.
 */
namespace RuvAzor.Data;

public sealed class ShopItemDataResolver() : ShortNameResolver("Type", nameof(ShopItemData), "Data", ShopItemData.GetClassName);
