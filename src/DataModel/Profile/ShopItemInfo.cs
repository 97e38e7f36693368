using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("f107a9c7-313b-4af4-86e2-0ac0aa55ac43")]
public class ShopItemInfo
{
    public long SlotDataRef { get; set; }

    public long DataRef { get; set; }

    public long ActivationTimeUTC { get; set; }

    public long CompletionTimeUTC { get; set; }

    public long LastPurchaseTimeUTC { get; set; }

    public bool PreventPurchase { get; set; }

    public DynamicPriceType DynamicPriceType { get; set; }
}
