/*
 * Turns one article of the shop into its stored form and back, with shorter names for the times:
 * purchase, for example, is the client's LastPurchaseTimeUTC.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>One article of the shop.</summary>
public struct SShopItemInfo
{
    public long slotDataRef;

    public long dataRef;

    /// <summary>
    /// UTC ticks, as are completion and purchase. TimesAhead counts all three as past, so with now
    /// at 100 a value of 130 becomes 100.
    /// </summary>
    public long activation;

    public long completion;

    public long purchase;

    public bool preventPurchase;

    public DynamicPriceType dynamicPriceType;

    public static SShopItemInfo FromClientInfo(ShopItemInfo x) => new()
    {
        slotDataRef = x.SlotDataRef,
        dataRef = x.DataRef,
        activation = x.ActivationTimeUTC,
        completion = x.CompletionTimeUTC,
        purchase = x.LastPurchaseTimeUTC,
        preventPurchase = x.PreventPurchase,
        dynamicPriceType = x.DynamicPriceType,
    };

    public readonly ShopItemInfo ToClientInfo() => new()
    {
        SlotDataRef = slotDataRef,
        DataRef = dataRef,
        ActivationTimeUTC = activation,
        CompletionTimeUTC = completion,
        LastPurchaseTimeUTC = purchase,
        PreventPurchase = preventPurchase,
        DynamicPriceType = dynamicPriceType,
    };
}
