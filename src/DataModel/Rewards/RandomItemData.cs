using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A resource or a record in a choice by weight.</summary>
public class RandomItemData : Record
{
    public ResourceType Type { get; set; }

    public long DataRef { get; set; }

    public float Weight { get; set; }

    /// <summary>The weight in thousandths, rounded up so that no item falls out of the choice.</summary>
    [JsonIgnore]
    public int NormalizedWeight { get; set; }

    public override string ToString() => DataRef > 0 ? $"[#{DataRef} w={NormalizedWeight}]" : $"[{Type} w={NormalizedWeight}]";

    protected override void Fields(FieldStream f)
    {
        Type = f.ResourceType(Type);
        DataRef = f.Int64(DataRef);
        Weight = f.Float32(Weight);
        NormalizedWeight = f.Int32(NormalizedWeight);
    }
}
