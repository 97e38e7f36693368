using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>Buys an item and charges its price; nothing when the purchase is refused.</summary>
    Task<PurchaseItemRes?> PurchaseItemAsync(long dataRef, bool videoViewed, string? paymentId = null);

    /// <summary>Renews the offers that are due; true when something changed.</summary>
    Task<bool> CheckAndUpdateShopItemsAsync();

    /// <summary>Holds the offers still while the player looks at them.</summary>
    void AllowShopUpdate(bool allow);
}
