using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The upgrade of a pet whose level is the row's place in the table.</summary>
public class PetLevelData : Record
{
    public long DataId { get; set; }

    public UpgradePetLeveldata? UpgradeData { get; set; }

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        UpgradeData = f.Record(UpgradeData);
    }
}
