using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A player level and what reaching it brings.</summary>
public class PlayerLevelData : Record
{
    [PrimaryKey]
    [AutoIncrement]
    public long DataId { get; set; }

    /// <summary>Experience from the level before to this one.</summary>
    public int NeedExp { get; set; }

    /// <summary>Experience from the very start.</summary>
    public int NeedExpTotal { get; set; }

    public float AddDamage { get; set; }

    public float AddTimeSec { get; set; }

    public float AddCatchDist { get; set; }

    public float AddChestDist { get; set; }

    public RewardDataList? Rewards { get; set; }

    public override string ToString() => $"[#{DataId}]";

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
