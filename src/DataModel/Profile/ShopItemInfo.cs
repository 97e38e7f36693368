using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A shop item or offer in one of the player's slots. Times are 0 for what has not happened yet.</summary>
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

    public override string ToString() =>
        $"[slot id={SlotDataRef} shop item id={DataRef} t={new DateTime(LastPurchaseTimeUTC, DateTimeKind.Utc):u}]";
}
