using LibCore.Running;
using OrvikClient.App;
using OrvikClient.Helpers;
using OrvikClient.Logic;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>Everything that is bought in the shop goes through here: for money by way of the store, else straight to the rules.</summary>
public sealed partial class IAPController : Singleton<IAPController>
{
    private const int PauseMilliseconds = 500;

    private static readonly LogCat Log = new(nameof(IAPController));

    private static readonly PerGame<IStore?> Attached = new(() => null);

    /// <summary>A second purchase beside the first one would give a free item twice.</summary>
    [NotCopied]
    private readonly OneAtATime purchasing = new();

    /// <summary>Another one has to be there before the game starts.</summary>
    public static IStore Store
    {
        get => Attached.Value ??= BuildConfigManager.Config.IsPublicBuild ? new ClosedStore() : new TestStore();
        set => Attached.Value = value;
    }

    /// <summary>As the player reads it; empty as long as the store knows none.</summary>
    public string GetRealProductPrice(ShopItemData itemData)
    {
        if (!IsInitialized || itemData.Price is not { Type: PriceType.Real } price)
            return "";
        if (Store.Find(price.StoreIdentifier) is { } product)
            return product.PriceText;
        Log.LogWarning($"Failed to get IAP product with store specific ID {price.StoreIdentifier}");
        return "";
    }

    /// <param name="itemData">What to buy.</param>
    /// <param name="videoAdv">A video was watched for it.</param>
    /// <exception cref="InvalidOperationException">It can't be bought; the player knows.</exception>
    public void InitiatePurchase(ShopItemData? itemData, bool videoAdv)
    {
        try
        {
            Begin(itemData ?? throw new InvalidOperationException("Failed to initiate purchase - invalid IAP!"), videoAdv);
        }
        catch
        {
            DialogOverlay.S.ShowModalDialogAsync(LocKeys.attentionTitle, LocKeys.dlgBuyFailedError, LocKeys.ui_btClose).RunInParrallel(configureAwait: true);
            throw;
        }
    }

    /// <exception cref="InvalidOperationException">The store has no such thing.</exception>
    public void RestorePurchases() => throw new InvalidOperationException(
        IsInitialized
            ? $"Purchases restoration has failed!. Not supported on this platform: {Environment.OSVersion.Platform}"
            : "Purchases restoration has failed! IAP controller is not initialized!");

    private static IEnumerable<ShopItemData> FindProducts() =>
        StaticData.S.ShopItems.Values.Concat(StaticData.S.RemoteGameData.BonusPacks).Where(x => x is { AvailableToPlayer: true, Price.Type: PriceType.Real });

    private static ShopItemData? FindItem(StoreProduct product) => FindProducts().FirstOrDefault(x => x.Price!.StoreIdentifier == product.Id);

    private void Begin(ShopItemData item, bool videoAdv)
    {
        if (!item.AvailableToPlayer)
            throw new InvalidOperationException($"Failed to initiate purchase - IAP {item} is deactivated");
        if (item.Price is not { Type: PriceType.Real } price)
        {
            purchasing.RunAsync(() => PurchaseAsync(item, videoAdv, null)).RunInParrallel(configureAwait: true);
            return;
        }

        if (!IsInitialized)
            throw new InvalidOperationException("Failed to initiate purchase - IAP controller it not initialized!");
        if (Store.Find(price.StoreIdentifier) is not { IsAvailable: true } product)
        {
            throw new InvalidOperationException(
                $"Failed to initiate product {price.StoreIdentifier} purchase - either it is not found or is not available for purchase");
        }

        GameManager.S.HandleFocusLost = false;
        Log.Log($"Initiating product {product.Id} ({item}) purchase");
        Store.Purchase(product);
    }

    /// <summary>Has the rules deliver, whoever was paid.</summary>
    /// <param name="item">What was bought.</param>
    /// <param name="videoAdv">A video was watched for it.</param>
    /// <param name="paid">By the store; none for the game's own currencies.</param>
    private static async Task PurchaseAsync(ShopItemData item, bool videoAdv, StorePurchase? paid)
    {
        PurchaseItemRes? reply = null;
        try
        {
            await LoadingOverlay.S.ShowLoaderAsync(animated: true);
            if (paid == null)
                await MainThread.Current.Delay(PauseMilliseconds);
            reply = await Client.S.Profile.PurchaseItemAsync(item.DataId, videoAdv, paid?.Id);
            if (reply != null && paid != null)
                await ConfirmAsync(paid);
        }
        catch (Exception ex)
        {
            Log.LogError(ex);
            Client.S.GameEventQueue.AddEvent(new ItemPurchaseFailedEvent { DataRef = item.DataId, VideoAdv = videoAdv });
        }
        finally
        {
            await LoadingOverlay.S.HideLoaderAsync(animated: true);
        }

        if (reply != null && paid != null)
            TrackPayment(item, paid.Product);
    }

    /// <summary>
    /// The store forgets what is confirmed, so the player's files have to know of it first. When the disk is full, the store asks again at the next start.
    /// </summary>
    private static async Task ConfirmAsync(StorePurchase paid)
    {
        await Client.S.Profile.ForceSaveProfileAsync();
        if (Server.S.Files.Finish())
            Store.Confirm(paid);
    }

    private static void TrackPayment(ShopItemData item, StoreProduct product)
    {
        AnalyticsParam[] details =
        [
            new("dataId", item.DataId), new("storeId", product.Id), new("currencyCode", product.CurrencyCode), new("price", product.PriceText),
            new(MetricaKeys.playerLevel, ClientProfile.S.Progress.Level),
        ];
        if (!TutorialHintType.FirstPayment.IsCompleted())
        {
            TutorialHintType.FirstPayment.MakeCompleted();
            AnalyticsController.TrackEvent(MetricaKeys.firstPayment, details);
        }

        AnalyticsController.TrackEvent(MetricaKeys.payment, details);
        AnalyticsController.MonetizationTrackIAPPurchase(item.DataId, product.CurrencyCode, product.PriceText, 1, product.Price);
    }
}
