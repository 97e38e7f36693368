using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("c47d0ff9-9de0-42ab-a8df-46f19f7bbb24")]
public class KeepAliveReq : NetOperationRequest
{
    public override bool NeedLog => false;

    protected override void Fields(FieldStream f)
    {
    }
}
