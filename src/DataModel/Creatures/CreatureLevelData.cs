using LibCore.Serialization;

namespace RuvAzor.Data;

public class CreatureLevelData : Record
{
    [PrimaryKey]
    [AutoIncrement]
    public long DataId { get; set; }

    public UpgradeLevelData? Common { get; set; }

    public UpgradeLevelData? Rare { get; set; }

    public UpgradeLevelData? Epic { get; set; }

    public UpgradeLevelData? Legendary { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Common = f.Record(Common);
        Rare = f.Record(Rare);
        Epic = f.Record(Epic);
        Legendary = f.Record(Legendary);
    }
}
