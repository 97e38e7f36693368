using LibCore.Serialization;

namespace RuvAzor.Data;

public class TreasureMapItemData : Record
{
    public float AddChestRange { get; set; }

    public float AddCatchingRange { get; set; }

    protected override void Fields(FieldStream f)
    {
        AddChestRange = f.Float32(AddChestRange);
        AddCatchingRange = f.Float32(AddCatchingRange);
    }
}
