using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What a player is given once a session while the event runs.</summary>
public class GatheringEventStartResData : Record
{
    public ResourceType Type { get; set; }

    /// <summary>The amount is filled up to this.</summary>
    public int Count { get; set; }

    /// <summary>Players who hold more than this get nothing.</summary>
    public int MinInventoryCount { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        Count = f.Int32(Count);
        MinInventoryCount = f.Int32(MinInventoryCount);
    }
}
