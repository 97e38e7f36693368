using OrvikClient.App;
using OrvikClient.Logic;
using OrvikClient.Platform;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Data.Shop;
using RuvAzor.Host;

namespace OrvikClient.Shop;

/// <summary>The steps of every purchase: what the player has to give for an item now, whether he can, and what he hears when he can't.</summary>
public static class ShopPurchase
{
    private static readonly LogCat Log = new("UI");

    /// <summary>How an item is to be had.</summary>
    public enum Offer
    {
        Free,
        ForVideo,
        Priced,
    }

    public static ShopItemInfo? FindEntry(ShopItemData item) => ClientProfile.S.Shop.GetItem(item);

    public static Offer GetOffer(SingleItemData item)
    {
        if (item.Price is not { } price)
            return Offer.Priced;
        var step = price.IsDynamic ? FindEntry(item)?.DynamicPriceType : null;
        if (step == null ? price.IsFree : step == DynamicPriceType.Free)
            return Offer.Free;
        bool isForVideo = step == null ? price.VideoAdv : step == DynamicPriceType.VideoAdv;
        return isForVideo && (price.MinPlayerAmount < 1 || CountOwned(item) < price.MinPlayerAmount) ? Offer.ForVideo : Offer.Priced;
    }

    /// <summary>The player has had it, or has more energy than it is for.</summary>
    public static bool IsUsedUp(SingleItemData item) =>
        FindEntry(item) is { } entry
        && (entry.PreventPurchase
            || (item is { Price.IsDynamic: true, RequiresZeroEnergy: true }
                && entry.DynamicPriceType == DynamicPriceType.VideoAdv && ClientProfile.S.GetResource(ResourceType.StoneEnergy) >= 1));

    /// <summary>What the item is sold for; none for real money.</summary>
    public static ResourceType? GetCurrency(ShopItemData item)
    {
        switch (item.Price?.Type)
        {
            case PriceType.SoftCurrency:
                return ResourceType.SoftCurrency;
            case PriceType.HardCurrency:
                return ResourceType.HardCurrency;
            case PriceType.Real:
                return null;
            default:
                Log.LogError($"Unknown price type {item.Price?.Type}");
                return null;
        }
    }

    /// <summary>Shows a price on a button, and the button only when there is one.</summary>
    public static void ShowPrice(UI.Controls.UIBuyButtonPlace button, ShopItemData item)
    {
        bool isReal = item.Price?.Type == PriceType.Real;
        string realCost = isReal ? IAPController.S.GetRealProductPrice(item) : "";
        button.Owner.SetActive(!isReal || realCost.Length > 0);
        if (item.Price is not { } price || (button.Currency == price.Type && button.RealCost == realCost && (isReal || button.Cost == price.Amount)))
            return;
        (button.Currency, button.RealCost, button.Cost) = (price.Type, realCost, isReal ? 1 : price.Amount);
    }

    /// <summary>What costs real money needs the store; the player hears when it is out of reach.</summary>
    public static bool IsStoreReady(ShopItemData item)
    {
        if (item.Price?.Type != PriceType.Real || (IAPController.S.IsInitialized && GameManager.HasConnectionToInternet()))
            return true;
        AnalyticsController.TrackEvent(MetricaKeys.noConnectionForPurchase);
        DialogOverlay.S.ShowModalDialogAsync(LocKeys.dlgNoInternetConnectionTitle, LocKeys.dlgNoInternetConnectionText, LocKeys.ui_btClose)
            .RunInParrallel(configureAwait: true);
        return false;
    }

    /// <summary>Tells why an item can't be bought.</summary>
    /// <param name="item">What the player wants.</param>
    /// <param name="status">The reason.</param>
    /// <param name="leave">Closes the window that he is in; it stays when there is nothing to tell.</param>
    public static async Task RefuseAsync(ShopItemData item, ItemPurchaseStatus status, Action? leave = null)
    {
        switch (status)
        {
            case ItemPurchaseStatus.CanBuy:
                Log.LogError("Logic error! User can buy it");
                break;
            case ItemPurchaseStatus.ItemNotFound or ItemPurchaseStatus.UnknownCurrency:
                LogDivergence(item, status);
                break;
            case ItemPurchaseStatus.NotEnoughResource when GetCurrency(item) is { } currency:
                leave?.Invoke();
                await GameManager.S.ShowNeedResourcesDialogAsync(currency, item.Price!.Amount);
                break;
            default:
                await DialogOverlay.S.ShowModalDialogAsync(
                    LocKeys.dlgBuyTitle, status == ItemPurchaseStatus.NotEnoughResource ? LocKeys.dlgBuyFailedResShort : LocKeys.dlgBuyFailedError, LocKeys.ui_btClose);
                leave?.Invoke();
                break;
        }
    }

    /// <summary>Buys what a window offers. The window closes, unless the store is out of reach.</summary>
    public static void BuyAndClose(PopupWindow window, ShopItemData item)
    {
        if (!IsStoreReady(item))
            return;
        var status = Client.S.Profile.CheckItemPurchase(item.DataId, forVideoAdv: false);
        window.OnCloseClick();
        if (status == ItemPurchaseStatus.CanBuy)
            IAPController.S.InitiatePurchase(item, videoAdv: false);
        else if (status != ItemPurchaseStatus.NotEnoughResource)
            LogDivergence(item, status);
        else if (GetCurrency(item) is { } currency)
            GameManager.S.ShowNeedResourcesDialogAsync(currency, item.Price!.Amount).RunInParrallel(configureAwait: true);
    }

    private static int CountOwned(SingleItemData item)
    {
        if (item.Item.Type.TryToResourceType(out var resource))
            return ClientProfile.S.GetResource(resource);
        Log.LogError($"Invalid resource type {item.Item.Type}");
        return 0;
    }

    private static void LogDivergence(ShopItemData item, ItemPurchaseStatus status) => Log.LogError(status switch
    {
        ItemPurchaseStatus.ItemNotFound => $"Divergence of the data. Item not found {item}",
        ItemPurchaseStatus.UnknownCurrency => $"Divergence of the data. Somthing went wrong with the currency type {item.Price?.Type}",
        _ => "Error! Divergence of the data. User can't buy this really",
    });
}
