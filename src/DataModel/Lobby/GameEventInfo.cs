using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8c451fca-9dea-4858-a7a5-0eec1fbf6d8c")]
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
