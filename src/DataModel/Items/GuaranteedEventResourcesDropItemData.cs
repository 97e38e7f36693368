using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The resources of one event drop for sure.</summary>
[BinSerializable("a5e0c0d5-1e7b-4156-91ac-05e8e7f835ea")]
public class GuaranteedEventResourcesDropItemData : Record, IConsumableItemDataEx
{
    public long LinkedEventDataRef { get; set; }

    protected override void Fields(FieldStream f)
    {
        LinkedEventDataRef = f.Int64(LinkedEventDataRef);
    }
}
