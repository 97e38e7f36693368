using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A place in the shop that offers one of several items, drawn anew with every update.</summary>
public class ShopItemSlotData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public ShopCategoryType Category { get; set; }

    public long[] ShopItemVariants { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Category = f.Enum(Category);
        ShopItemVariants = f.Int64s(ShopItemVariants) ?? [];
    }
}
