using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>Chests open and creatures can be caught from farther away.</summary>
[BinSerializable("4ce9fcad-adef-4233-b3a5-b76615ffd906")]
public class TreasureMapItemData : Record, IConsumableItemDataEx
{
    public float AddChestRange { get; set; }

    public float AddCatchingRange { get; set; }

    protected override void Fields(FieldStream f)
    {
        AddChestRange = f.Float32(AddChestRange);
        AddCatchingRange = f.Float32(AddCatchingRange);
    }
}
