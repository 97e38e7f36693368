/*
 * Turns the shop's articles, offers and payments into their stored form and back. Articles and
 * payments are lists on both sides, whereas the offers are a dictionary for the client and an
 * array in storage. Null arrays come back empty.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>The shop as the player sees it.</summary>
public sealed class SProfileShop
{
    public long lastUpdateUTC;

    public bool wasHardCurrencyPurchased;

    /// <summary>
    /// Each entry carries the dictionary's key as its dataRef. ToOffersContextMap drops later
    /// entries with the same dataRef, because ToDictionary would throw at them: (7, 100) and (7,
    /// 200) give offer 7 the time 100.
    /// </summary>
    public SShopOfferContext[]? OffersContext { get; set; }

    public SShopItemInfo[]? ItemsV2 { get; set; }

    public STransactionInfo[]? TransactionsV2 { get; set; }

    public static SProfileShop? FromClientInfo(ProfileShop? x) => x == null ? null : new()
    {
        lastUpdateUTC = x.LastUpdateTimeUTC,
        wasHardCurrencyPurchased = x.WasHardCurrencyPurchased,
        OffersContext = [.. x.OffersContextMap.Select(SShopOfferContext.FromClientInfo)],
        ItemsV2 = [.. x.ShopItems.Select(SShopItemInfo.FromClientInfo)],
        TransactionsV2 = [.. x.RealTransactions.Select(STransactionInfo.FromClientInfo)],
    };

    public ProfileShop ToClientInfo() => new()
    {
        LastUpdateTimeUTC = lastUpdateUTC,
        WasHardCurrencyPurchased = wasHardCurrencyPurchased,
        OffersContextMap = ToOffersContextMap(),
        ShopItems = [.. (ItemsV2 ?? []).Select(x => x.ToClientInfo())],
        RealTransactions = [.. (TransactionsV2 ?? []).Select(x => x.ToClientInfo())],
    };

    /// <summary>The first of several entries for an offer holds.</summary>
    private Dictionary<long, ProfileShopOfferContext> ToOffersContextMap() =>
        (OffersContext ?? []).DistinctBy(x => x.dataRef).ToDictionary(x => x.dataRef, x => x.ToClientInfo());
}
