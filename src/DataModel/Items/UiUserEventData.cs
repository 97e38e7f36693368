using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>How an event of the interface queues up.</summary>
public class UiUserEventData : Record
{
    [PrimaryKey]
    public UiUserEvent Event { get; set; }

    /// <summary>The place in the queue: events come in the order of the file.</summary>
    [AutoIncrement, JsonIgnore]
    public int Priority { get; set; }

    /// <summary>The queue waits after this event until it is told to go on.</summary>
    public bool SuspendAfter { get; set; }

    public override string ToString() => $"[#{Event}]";

    protected override void Fields(FieldStream f)
    {
        Event = f.UiUserEvent(Event);
        Priority = f.Int32(Priority);
        SuspendAfter = f.Bool(SuspendAfter);
    }
}
