using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("7851ebb4-dd7e-42be-8d90-09f88eaf6652")]
public class DuelistBattleData : BaseBattleData
{
    public DuelistBattleData()
    {
    }

    /// <summary>An opponent from the arena who fills in for a duelist.</summary>
    public DuelistBattleData(PlayerEntityBattleData other)
        : base(other)
    {
    }

    public int Duelist_Points { get; set; }

    public float Damage_Upgrade { get; set; }

    public float Catching_Time_Upgrade { get; set; }

    public float Catching_Distance_Upgrade { get; set; }

    public float Chest_Distance_Upgrade { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Duelist_Points = f.Int32(Duelist_Points);
        Damage_Upgrade = f.Float32(Damage_Upgrade);
        Catching_Time_Upgrade = f.Float32(Catching_Time_Upgrade);
        Catching_Distance_Upgrade = f.Float32(Catching_Distance_Upgrade);
        Chest_Distance_Upgrade = f.Float32(Chest_Distance_Upgrade);
    }
}
