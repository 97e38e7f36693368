/*
 * Turns one payment into its stored form and back, value by value.
 */
using RuvAzor.Data;

namespace RuvAzor.Host;

/// <summary>A purchase for real money.</summary>
public struct STransactionInfo
{
    public long dataRef;

    /// <summary>
    /// UTC ticks, among the past times by which TimesAhead recognises a clock that was ahead.
    /// </summary>
    public long purchase;

    public string? payment;

    public static STransactionInfo FromClientInfo(TransactionInfo x) => new()
    {
        dataRef = x.DataRef,
        purchase = x.PurchaseTimeUTC,
        payment = x.PaymentId,
    };

    public readonly TransactionInfo ToClientInfo() => new()
    {
        DataRef = dataRef,
        PurchaseTimeUTC = purchase,
        PaymentId = payment,
    };
}
