using LibCore.Serialization;

namespace RuvAzor.Data;

public class PlayerLevelData : Record
{
    [PrimaryKey]
    [AutoIncrement]
    public long DataId { get; set; }

    public int NeedExp { get; set; }

    public int NeedExpTotal { get; set; }

    public float AddDamage { get; set; }

    public float AddTimeSec { get; set; }

    public float AddCatchDist { get; set; }

    public float AddChestDist { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        NeedExp = f.Int32(NeedExp);
        NeedExpTotal = f.Int32(NeedExpTotal);
        AddDamage = f.Float32(AddDamage);
        AddTimeSec = f.Float32(AddTimeSec);
        AddCatchDist = f.Float32(AddCatchDist);
        AddChestDist = f.Float32(AddChestDist);
        Rewards = f.Record(Rewards);
    }
}
