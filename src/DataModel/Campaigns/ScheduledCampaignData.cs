/*
 * One entry of a campaign schedule: the id of a campaign and how many hours it lasts, streamed in
 * that order.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class ScheduledCampaignData : Record
{
    /// <summary>The campaign that runs.</summary>
    [PrimaryKey]
    public long DataId { get; set; }

    public int DurationInHours { get; set; }

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        DurationInHours = f.Int32(DurationInHours);
    }
}
