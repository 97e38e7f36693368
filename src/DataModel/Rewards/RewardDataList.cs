using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("86614e6e-5d61-4cb8-93b8-aaa7d30a5e1c")]
public class RewardDataList : GameDataBindable
{
    public bool hasItems { get; set; }

    public RewardData[] ItemsList { get; set; } = [];

    public long PresetRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        hasItems = f.Bool(hasItems);
        ItemsList = f.Array(ItemsList) ?? [];
        PresetRef = f.Int64(PresetRef);
    }
}
