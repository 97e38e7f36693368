using LibCore.Serialization;

namespace RuvAzor.Data;

public class RandomItemData : Record
{
    public ResourceType Type { get; set; }

    public long DataRef { get; set; }

    public float Weight { get; set; }

    public int NormalizedWeight { get; set; }

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        DataRef = f.Int64(DataRef);
        Weight = f.Float32(Weight);
        NormalizedWeight = f.Int32(NormalizedWeight);
    }
}
