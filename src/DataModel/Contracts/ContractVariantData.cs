using LibCore.Serialization;

namespace RuvAzor.Data;

public class ContractVariantData : Record
{
    [PrimaryKey]
    public long DataId { get; set; }

    protected override void Fields(FieldStream f)
    {
        DataId = f.Int64(DataId);
    }
}
