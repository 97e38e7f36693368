using LibCore.Serialization;

namespace RuvAzor.Data;

public class GatheringEventStartResData : Record
{
    public ResourceType Type { get; set; }

    public int Count { get; set; }

    public int MinInventoryCount { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        Count = f.Int32(Count);
        MinInventoryCount = f.Int32(MinInventoryCount);
    }
}
