using LibCore.Serialization;

namespace RuvAzor.Data;

public class MapGroupActivePeriodData : Record
{
    public TimeSpan Start { get; set; }

    public TimeSpan End { get; set; }

    protected override void Fields(FieldStream f)
    {
        Start = f.TimeSpan(Start);
        End = f.TimeSpan(End);
    }
}
