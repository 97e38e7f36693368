using LibCore.Serialization;

namespace RuvAzor.Data;

public class ShopItemData : Record, IAbstractSerializable
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public ShopCategoryType Category { get; set; }

    public PriceData? Price { get; set; }

    public ShopTagType Tag { get; set; }

    public bool IsAutoActivated { get; set; }

    public bool RequiresZeroEnergy { get; set; }

    public bool RequiresVIPMode { get; set; }

    public bool Const { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        Category = f.Enum(Category);
        Price = f.Record(Price);
        Tag = f.Enum(Tag);
        IsAutoActivated = f.Bool(IsAutoActivated);
        RequiresZeroEnergy = f.Bool(RequiresZeroEnergy);
        RequiresVIPMode = f.Bool(RequiresVIPMode);
        Const = f.Bool(Const);
    }
}
