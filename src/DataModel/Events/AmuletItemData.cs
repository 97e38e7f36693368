using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>An amulet that starts one of its battles.</summary>
[BinSerializable("43adc3cd-bc2c-418b-9cf9-e2fc203acf93")]
public class AmuletItemData : Record, IConsumableItemDataEx
{
    public GatheringBattleData[] Items { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        Items = f.Array(Items) ?? [];
    }
}
