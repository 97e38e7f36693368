using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A mine: captured in a battle, it yields rewards for a while.</summary>
public class MineShaftData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public string PrefabName { get; set; } = "";

    public float MapScale { get; set; }

    public float MiningTimeDurationHours { get; set; }

    /// <summary>The time between two yields.</summary>
    public float MiningPeriodHours { get; set; }

    public float HintHeightOffset { get; set; }

    /// <summary>The arena of the battle; the usual one without it.</summary>
    public int? ArenaIndex { get; set; }

    /// <summary>How much stronger or weaker than the player's own creatures the guards are.</summary>
    public Range DeltaBattlePowerPercentRange { get; set; }

    /// <summary>The yield of one period.</summary>
    public RewardDataList? Rewards { get; set; }

    [BinIgnore, JsonIgnore]
    public string LocName { get; set; } = "";

    public override string ToString() => $"[#{DataId}]";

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
