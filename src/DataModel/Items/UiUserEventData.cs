using LibCore.Serialization;

namespace RuvAzor.Data;

public class UiUserEventData : Record
{
    [PrimaryKey]
    public UiUserEvent Event { get; set; }

    public int Priority { get; set; }

    public bool SuspendAfter { get; set; }

    protected override void Fields(FieldStream f)
    {
        Event = f.UiUserEvent(Event);
        Priority = f.Int32(Priority);
        SuspendAfter = f.Bool(SuspendAfter);
    }
}
