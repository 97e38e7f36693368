using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Logic;

/// <summary>What the player can buy.</summary>
public sealed partial class ClientProfileController
{
    /// <param name="dataRef">The shop item or bonus pack.</param>
    /// <param name="forVideoAdv">Whether the player offers to watch a video for it.</param>
    public ItemPurchaseStatus CheckItemPurchase(long dataRef, bool forVideoAdv)
    {
        if (FindShopItem(dataRef) is not { } item)
            return Refuse(ItemPurchaseStatus.ItemNotFound, $"Item not found #{dataRef}");
        if (item.Rewards.Length == 0)
            return Refuse(ItemPurchaseStatus.NoRewards, $"There isn't reward info in the data: {item}");
        if (item.Category is not (ShopCategoryType.VIP or ShopCategoryType.EnergyRestorationOffer)
            && !Player.Shop.IsActive(item, GameplayTime.UtcTicks))
            return Refuse(ItemPurchaseStatus.IsNotActive, $"Item is not active for now: {item}");
        if (item is BonusPackData { CanBeReactivated: false, Category: not ShopCategoryType.EnergyRestorationOffer }
            && Player.Shop.IsPurchased(item))
            return Refuse(ItemPurchaseStatus.AlreadyPurchased, $"Item has been already purchased: {item}");
        return item.Price is { } price ? CheckPrice(item, price, forVideoAdv) : ItemPurchaseStatus.CanBuy;
    }

    public async Task<PurchaseItemRes?> PurchaseItemAsync(long dataRef, bool videoViewed, string? paymentId = null)
    {
        var reply = await localConnection.PurchaseItemAsync(dataRef, videoViewed, paymentId);
        if (reply != null)
        {
            var item = Player.Shop.ShopItems.GetOrAddValue(
                x => x.DataRef == reply.DataRef, () => new ShopItemInfo { DataRef = reply.DataRef });
            item.LastPurchaseTimeUTC = reply.LastPurchaseTimeUTC;
            item.CompletionTimeUTC = reply.CompletionTimeUTC;
            item.PreventPurchase = reply.PreventPurchase;
            item.DynamicPriceType = reply.DynamicPriceType;
        }

        return reply;
    }

    /// <summary>Holds the offers still while the game changes its scene.</summary>
    public void AllowShopUpdate(bool allow) => localConnection.AllowShopUpdate(allow);

    private static ShopItemData? FindShopItem(long dataRef) =>
        StaticData.S.ShopItems.GetValueOrDefault(dataRef) ?? StaticData.S.RemoteGameData.BonusPacks.Find(x => x.DataId == dataRef);

    private static ItemPurchaseStatus Refuse(ItemPurchaseStatus status, string reason)
    {
        Log.LogError(reason);
        return status;
    }

    private static ItemPurchaseStatus CheckPrice(ShopItemData item, PriceData price, bool forVideoAdv)
    {
        int minAmount = price.MinPlayerAmount;
        if (minAmount >= 1 && item.Rewards.Length >= 2)
        {
            Log.LogError($"Settings of item is wrong {item}");
            minAmount = 0;
        }

        // The player's own step of a price that changes goes before the price's general marks.
        var step = price.IsDynamic ? Player.Shop.GetItem(item)?.DynamicPriceType : null;
        if (step == null ? price.IsFree : step == DynamicPriceType.Free)
            return ItemPurchaseStatus.CanBuy;
        bool isPaidByVideo = forVideoAdv && (step == null ? price.VideoAdv : step == DynamicPriceType.VideoAdv);

        if (minAmount >= 1)
        {
            if (!item.Rewards[0].Type.TryToResourceType(out var resource))
                return Refuse(ItemPurchaseStatus.NotEnoughResource, $"Reward is not resource type {item.Rewards[0].Type}");
            isPaidByVideo &= Player.GetResource(resource) <= minAmount;
        }

        if (isPaidByVideo)
            return ItemPurchaseStatus.CanBuy;
        return price.Type switch
        {
            PriceType.Real => ItemPurchaseStatus.CanBuy,
            PriceType.SoftCurrency => CheckMoney(ResourceType.SoftCurrency, price.Amount),
            PriceType.HardCurrency => CheckMoney(ResourceType.HardCurrency, price.Amount),
            _ => Refuse(ItemPurchaseStatus.UnknownCurrency, $"Unknown price type {price.Type}"),
        };
    }

    private static ItemPurchaseStatus CheckMoney(ResourceType currency, int amount) =>
        Player.GetResource(currency) < amount ? ItemPurchaseStatus.NotEnoughResource : ItemPurchaseStatus.CanBuy;
}
