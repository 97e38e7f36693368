using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>A resource that a stage may ask for.</summary>
public class GatheringEventSlotResourcesData : Record
{
    /// <summary>Unique within its stage, and greater than 0.</summary>
    public long DataId { get; set; }

    public ConditionData[] Conditions { get; set; } = [];

    public ResourceType Type { get; set; }

    public int Amount { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
        Conditions = f.Array(Conditions) ?? [];
        Type = f.ResourceType(Type);
        Amount = f.Int32(Amount);
    }
}
