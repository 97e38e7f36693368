using LibCore.Serialization;

namespace RuvAzor.Data;

public class BossData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public float MapScale { get; set; }

    public float CameraTargetPosHeightOffset { get; set; }

    public float HintHeightOffset { get; set; }

    public bool ShowGroundIndicator { get; set; }

    public int? ArenaIndex { get; set; }

    public float DeltaBattlePowerPercent { get; set; }

    public BattleMissionCreatureData[] EnemyTeam { get; set; } = [];

    public RewardDataList? Rewards { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        MapScale = f.Float32(MapScale);
        CameraTargetPosHeightOffset = f.Float32(CameraTargetPosHeightOffset);
        HintHeightOffset = f.Float32(HintHeightOffset);
        ShowGroundIndicator = f.Bool(ShowGroundIndicator);
        ArenaIndex = f.Optional(ArenaIndex, static (s, x) => s.Int32(x));
        DeltaBattlePowerPercent = f.Float32(DeltaBattlePowerPercent);
        EnemyTeam = f.Array(EnemyTeam) ?? [];
        Rewards = f.Record(Rewards);
    }
}
