using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A bonus that lasts for some time or for some uses.</summary>
public class LongBonusData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public LongBonusType LongBonusType { get; set; }

    /// <summary>How long longer catching times last.</summary>
    public int ActivityTimeSec { get; set; }

    /// <summary>How many catches bring a double reward.</summary>
    public int ActivityAmount { get; set; }

    public override string ToString() => $"[#{DataId} Type: {LongBonusType} BonusAmount= {ActivityTimeSec} ActivityAmount= {ActivityAmount}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        LongBonusType = f.Enum(LongBonusType);
        ActivityTimeSec = f.Int32(ActivityTimeSec);
        ActivityAmount = f.Int32(ActivityAmount);
    }
}
