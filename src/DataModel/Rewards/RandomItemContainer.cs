using LibCore.Serialization;

namespace RuvAzor.Data;

public class RandomItemContainer : Record
{
    public int WeightSumm { get; set; }

    public RandomItemData[] Items { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        WeightSumm = f.Int32(WeightSumm);
        Items = f.Array(Items) ?? [];
    }
}
