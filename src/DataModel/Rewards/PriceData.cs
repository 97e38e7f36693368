using LibCore.Serialization;

namespace RuvAzor.Data;

public class PriceData : Record
{
    public PriceType Type { get; set; }

    public int Amount { get; set; }

    /// <summary>Watching an advert pays for the item.</summary>
    public bool VideoAdv { get; set; }

    public bool IsFree { get; set; }

    /// <summary>The price changes with the player's purchases.</summary>
    public bool IsDynamic { get; set; }

    public bool ResetDynamicStateOnShopUpdate { get; set; }

    public bool AllowSinglePurchaseInDynamicState { get; set; }

    /// <summary>How much of the currency the player must hold to be offered the item.</summary>
    public int MinPlayerAmount { get; set; }

    public bool SinglePurchase { get; set; }

    /// <summary>The product's name in the platform's store, for prices in real money.</summary>
    public string StoreIdentifier { get; set; } = "";

    public override string ToString() => Type == PriceType.Real ? $"[Real '{StoreIdentifier}']" : $"[{Type} {Amount}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.Enum(Type);
        Amount = f.Int32(Amount);
        VideoAdv = f.Bool(VideoAdv);
        IsFree = f.Bool(IsFree);
        IsDynamic = f.Bool(IsDynamic);
        ResetDynamicStateOnShopUpdate = f.Bool(ResetDynamicStateOnShopUpdate);
        AllowSinglePurchaseInDynamicState = f.Bool(AllowSinglePurchaseInDynamicState);
        MinPlayerAmount = f.Int32(MinPlayerAmount);
        SinglePurchase = f.Bool(SinglePurchase);
        StoreIdentifier = f.Text(StoreIdentifier);
    }
}
