using OrvikClient.App;
using OrvikClient.Logic;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <content>What the store tells.</content>
public sealed partial class IAPController : IStoreListener
{
    private bool isInitialInitilizationComplete;
    private bool isInitializing;

    /// <summary>In seconds of the game; 0 when there is nothing to try again.</summary>
    private float reinitializationTime;

    public event Action? OnSuccessfulyInitialized;

    public bool IsInitialized { get; private set; }

    /// <param name="force">Also when the store is ready already.</param>
    public void Initialize(bool force)
    {
        if (!isInitialInitilizationComplete)
        {
            isInitialInitilizationComplete = true;
            StaticData.OnRemoteGameDataChanged += StaticData_OnRemoteGameDataChanged;
        }

        if (!force && (IsInitialized || isInitializing))
            return;
        Log.Log("Initializing...");
        if (!StaticData.S.IsLoaded)
        {
            Log.LogWarning("IAP controller can't be initialized, because game dictionaries are not loaded!");
            return;
        }

        reinitializationTime = 0;
        var products = FindProducts().ToArray();
        // Where nothing is sold for money, nobody needs a store.
        if (products.Length == 0)
            return;
        isInitializing = true;
        foreach (var item in products)
            Log.Log($"Registered IAP product {item}");
        Store.Initialize(Array.ConvertAll(products, x => x.Price!.StoreIdentifier), this);
    }

    void IStoreListener.OnInitialized()
    {
        (reinitializationTime, isInitializing, IsInitialized) = (0, false, true);
        Log.Log("Successfully initialized");
        OnSuccessfulyInitialized?.Invoke();
    }

    void IStoreListener.OnInitializeFailed(StoreFailureReason reason)
    {
        isInitializing = false;
        reinitializationTime = Frame.Time + StaticData.S.Settings.IAPReinitializationTimeoutInSeconds;
        Log.LogWarning($"Initialization has failed. Reason: {reason}");
    }

    void IStoreListener.ProcessPurchase(StorePurchase purchase)
    {
        try
        {
            var item = FindItem(purchase.Product)
                ?? throw new InvalidOperationException($"Can't process purchase of the item {purchase.Product.Id} - corresponding IAP entity was not found!");
            // The game may have ended after the player had got it, and before the store knew.
            if (ClientProfile.S.Shop.RealTransactions.Exists(x => x.PaymentId == purchase.Id))
                ConfirmAsync(purchase).RunInParrallel(configureAwait: true);
            else
                PurchaseAsync(item, videoAdv: false, purchase).RunInParrallel(configureAwait: true);
        }
        finally
        {
            GameManager.S.HandleFocusLost = true;
        }
    }

    void IStoreListener.OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        Log.LogWarning($"Purchase has failed! Product: {product.Id}, reason: {reason}");
        Client.S.GameEventQueue.AddEvent(new ItemPurchaseFailedEvent { DataRef = FindItem(product)?.DataId ?? -1, PurchasingErrorCode = (int)reason });
        GameManager.S.HandleFocusLost = true;
    }

    protected override void OnUpdate()
    {
        if (!isInitializing && reinitializationTime != 0 && Frame.Time > reinitializationTime)
            Initialize(force: true);
    }

    protected override void OnDestroy()
    {
        StaticData.OnRemoteGameDataChanged -= StaticData_OnRemoteGameDataChanged;
        base.OnDestroy();
    }

    private void StaticData_OnRemoteGameDataChanged(GameDataInfo data) => Initialize(force: true);
}
