using System.Globalization;
using LibCore.Files;
using Newtonsoft.Json;
using OrvikClient.UI.Core;
using RuvAzor.Data;
using RuvAzor.Host;

namespace OrvikClient.Platform;

/// <summary>
/// For those who make the game: sells what <c>content/files/testStore.json</c> has a price for, and takes no money. What is paid for lies in the
/// player's folder until it is confirmed.
/// </summary>
internal sealed class TestStore : IStore
{
    private readonly TestStorePrices prices = Engine.Current.Resources.Load<TestStorePrices>("testStore") ?? new TestStorePrices();

    private readonly List<Payment> unconfirmed;

    private IStoreListener? listener;

    public TestStore()
    {
        SafeFile.TryRead(FileName, static x => JsonConvert.DeserializeObject<List<Payment>>(System.Text.Encoding.UTF8.GetString(x)), out var known);
        unconfirmed = known ?? [];
    }

    private static string FileName => Path.Combine(Engine.Current.DataFolder, "testStore.json");

    public void Initialize(IReadOnlyList<string> productIds, IStoreListener listener)
    {
        this.listener = listener;
        listener.OnInitialized();
        foreach (var payment in unconfirmed.ToArray())
        {
            if (Find(payment.ProductId) is { } product)
                listener.ProcessPurchase(new StorePurchase(product, payment.Id));
        }
    }

    public StoreProduct? Find(string productId)
    {
        if (!prices.Prices.TryGetValue(productId, out float price))
            return null;
        string shown = string.Create(CultureInfo.InvariantCulture, $"{price:N2} {prices.CurrencySign}");
        return new StoreProduct(productId, shown, prices.CurrencyCode, (decimal)price, IsAvailable: true);
    }

    public void Purchase(StoreProduct product) => PurchaseAsync(product).RunInParrallel(configureAwait: true);

    public void Confirm(StorePurchase purchase)
    {
        unconfirmed.RemoveAll(x => x.Id == purchase.Id);
        Save();
    }

    private async Task PurchaseAsync(StoreProduct product)
    {
        var answer = await DialogOverlay.S.ShowModalDialogAsync(
            new LocKey("TestStore/Title"), $"{product.Id}\n{product.PriceText}", LocKeys.ui_btNO, LocKeys.ui_btYES);
        if (answer != DialogResultType.SecondButton)
        {
            listener!.OnPurchaseFailed(product, PurchaseFailureReason.UserCancelled);
            return;
        }

        var paid = new StorePurchase(product, Guid.NewGuid().ToString());
        unconfirmed.Add(new Payment(product.Id, paid.Id));
        Save();
        listener!.ProcessPurchase(paid);
    }

    private void Save() => SafeFile.Write(FileName, System.Text.Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(unconfirmed)));

    private sealed record Payment(string ProductId, string Id);
}

/// <summary>What the test store asks for its products.</summary>
public sealed class TestStorePrices : IAsset
{
    public string CurrencyCode { get; set; } = "";

    public string CurrencySign { get; set; } = "";

    public Dictionary<string, float> Prices { get; set; } = [];
}
