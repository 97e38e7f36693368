using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("296453f4-0363-4013-94b3-67303b4b36e4")]
public class UpgradePriceList : GameDataBindable
{
    public bool hasItems { get; set; }

    public UpgradePriceLevel[] ItemsList { get; set; } = [];

    public long PresetRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        hasItems = f.Bool(hasItems);
        ItemsList = f.Array(ItemsList) ?? [];
        PresetRef = f.Int64(PresetRef);
    }
}
