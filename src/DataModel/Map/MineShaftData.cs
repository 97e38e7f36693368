using LibCore.Serialization;

namespace RuvAzor.Data;

public class MineShaftData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    public float MapScale { get; set; }

    public float MiningTimeDurationHours { get; set; }

    public float MiningPeriodHours { get; set; }

    public float HintHeightOffset { get; set; }

    public int? ArenaIndex { get; set; }

    public Range DeltaBattlePowerPercentRange { get; set; }

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        PrefabName = f.Text(PrefabName);
        MapScale = f.Float32(MapScale);
        MiningTimeDurationHours = f.Float32(MiningTimeDurationHours);
        MiningPeriodHours = f.Float32(MiningPeriodHours);
        HintHeightOffset = f.Float32(HintHeightOffset);
        ArenaIndex = f.Optional(ArenaIndex, static (s, x) => s.Int32(x));
        DeltaBattlePowerPercentRange = f.Range(DeltaBattlePowerPercentRange);
        Rewards = f.Record(Rewards);
    }
}
