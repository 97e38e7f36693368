using LibCore.Serialization;

namespace RuvAzor.Data;

public class LongBonusData : Record
{
    public long DataId { get; set; }

    public bool AvailableToPlayer { get; set; }

    public LongBonusType LongBonusType { get; set; }

    public int ActivityTimeSec { get; set; }

    public int ActivityAmount { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        AvailableToPlayer = f.Bool(AvailableToPlayer);
        LongBonusType = f.Enum(LongBonusType);
        ActivityTimeSec = f.Int32(ActivityTimeSec);
        ActivityAmount = f.Int32(ActivityAmount);
    }
}
