namespace RuvAzor.Data;

public class ItemPurchaseFailedEvent : IServerResponse
{
    /// <summary>The shop item, or -1 when the store named a product that matches none.</summary>
    public long DataRef { get; set; }

    public bool VideoAdv { get; set; }

    /// <summary>The store's own reason, if it gave one.</summary>
    public int? PurchasingErrorCode { get; set; }
}
