using LibCore.Serialization;

namespace RuvAzor.Data;

public class PriceData : Record
{
    public PriceType Type { get; set; }

    public int Amount { get; set; }

    public bool VideoAdv { get; set; }

    public bool IsFree { get; set; }

    public bool IsDynamic { get; set; }

    public bool ResetDynamicStateOnShopUpdate { get; set; }

    public bool AllowSinglePurchaseInDynamicState { get; set; }

    public int MinPlayerAmount { get; set; }

    public bool SinglePurchase { get; set; }

    public string StoreIdentifier { get; set; } = "";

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
