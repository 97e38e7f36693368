/*
 * Describes a boss encounter: how it is shown on the map, which team fights, and what it pays.
 * Fields passes each current value to the stream and stores what comes back, so one list of calls
 * serves both reading and writing. The localized texts stay out of the binary and JSON forms and
 * start empty.
 */
using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

public class BossData : Record, IGameDataItem, IBattleDataSource
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public float MapScale { get; set; }

    public float CameraTargetPosHeightOffset { get; set; }

    public float HintHeightOffset { get; set; }

    public bool ShowGroundIndicator { get; set; }

    /// <summary>The arena of the battle; a missing one leaves the choice to the battle.</summary>
    public int? ArenaIndex { get; set; }

    public float DeltaBattlePowerPercent { get; set; }

    public BattleMissionCreatureData[] EnemyTeam { get; set; } = [];

    public RewardDataList? Rewards { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    [BinIgnore, JsonIgnore]
    public string LocDescription { get; set; } = "";

    public override string ToString() => $"[#{DataId} '{LocName}']";

    /// <summary>
    /// The order of calls is the binary layout: moving, adding or removing one makes data written
    /// earlier unreadable.
    /// </summary>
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
        // A null array becomes an empty one, so code that loops over the team needs no null check;
        // Rewards below may stay null.
        EnemyTeam = f.Array(EnemyTeam) ?? [];
        Rewards = f.Record(Rewards);
    }
}
