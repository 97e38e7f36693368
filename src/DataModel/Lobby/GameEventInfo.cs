using LibCore.Serialization;

namespace RuvAzor.Data;

public class GameEventInfo : Record
{
    public long EventId { get; set; }

    public DateTime StartDateUtc { get; set; }

    public int DurationHours { get; set; }

    protected override void Fields(FieldStream f)
    {
        EventId = f.Int64(EventId);
        StartDateUtc = f.DateTime(StartDateUtc);
        DurationHours = f.Int32(DurationHours);
    }
}
