namespace OrvikClient.Platform;

/// <summary>The store of a build in which nothing is sold for money.</summary>
internal sealed class ClosedStore : IStore
{
    public void Initialize(IReadOnlyList<string> productIds, IStoreListener listener) => listener.OnInitializeFailed(StoreFailureReason.PurchasingUnavailable);

    public StoreProduct? Find(string productId) => null;

    public void Purchase(StoreProduct product)
    {
    }

    public void Confirm(StorePurchase purchase)
    {
    }
}
