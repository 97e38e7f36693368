/*
 * Carries the result of a purchase; members left unset read as 0 or false, and the price type as
 * Free, its zero value.
 */
namespace RuvAzor.Data;

public class PurchaseItemRes : IServerResponse
{
    public long DataRef { get; set; }

    public long LastPurchaseTimeUTC { get; set; }

    public long CompletionTimeUTC { get; set; }

    public bool PreventPurchase { get; set; }

    public DynamicPriceType DynamicPriceType { get; set; }
}
