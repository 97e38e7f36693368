using LibCore.Serialization;

namespace RuvAzor.Data;

public class ScheduledCampaignData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    public int DurationInHours { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        DurationInHours = f.Int32(DurationInHours);
    }
}
