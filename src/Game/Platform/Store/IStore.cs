namespace OrvikClient.Platform;

/// <summary>Where things are bought for money. It calls back on the main thread.</summary>
public interface IStore
{
    /// <summary>What was paid for before and never confirmed is delivered again right after the store is ready.</summary>
    void Initialize(IReadOnlyList<string> productIds, IStoreListener listener);

    StoreProduct? Find(string productId);

    void Purchase(StoreProduct product);

    /// <summary>The player has what he paid for.</summary>
    void Confirm(StorePurchase purchase);
}

public interface IStoreListener
{
    void OnInitializeFailed(StoreFailureReason reason);

    void ProcessPurchase(StorePurchase purchase);

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);

    void OnInitialized();
}

/// <param name="Id">The store's name for it.</param>
/// <param name="PriceText">As the player reads it.</param>
/// <param name="CurrencyCode">Of three letters.</param>
/// <param name="Price">The same as a number.</param>
/// <param name="IsAvailable">It can be bought now.</param>
public sealed record StoreProduct(string Id, string PriceText, string CurrencyCode, decimal Price, bool IsAvailable);

/// <param name="Product">What was paid for.</param>
/// <param name="Id">The store's name for the payment; no other one has it.</param>
public sealed record StorePurchase(StoreProduct Product, string Id);

public enum StoreFailureReason
{
    PurchasingUnavailable = 0,
    NoProductsAvailable = 1,
    AppNotKnown = 2,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable = 0,
    ExistingPurchasePending = 1,
    ProductUnavailable = 2,
    SignatureInvalid = 3,
    UserCancelled = 4,
    PaymentDeclined = 5,
    DuplicateTransaction = 6,
    Unknown = 7,
}
