using LibCore.Serialization;

namespace RuvAzor.Data;

public class PetLevelData : Record
{
    public long DataId { get; set; }

    public UpgradePetLeveldata? UpgradeData { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        UpgradeData = f.Record(UpgradeData);
    }
}
