using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>One purchase with real money.</summary>
[BinSerializable("4e46ce08-789e-4c11-aceb-c005d6051c99")]
public class TransactionInfo
{
    public long DataRef { get; set; }

    public long PurchaseTimeUTC { get; set; }

    /// <summary>The store's name for the payment.</summary>
    public string? PaymentId { get; set; }
}
