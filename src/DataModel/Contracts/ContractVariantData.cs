using LibCore.Serialization;
using Newtonsoft.Json;

namespace RuvAzor.Data;

/// <summary>A template, by its id, that a giver offers.</summary>
public class ContractVariantData : Record, IGameDataItem
{
    [PrimaryKey]
    public long DataId { get; set; }

    [JsonIgnore]
    public bool AvailableToPlayer => true;

    public override string ToString() => $"[#{DataId}]";

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
    }
}
