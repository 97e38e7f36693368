using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("fe4ff0c7-d0b4-4526-ad8f-e1b3a869a71d")]
public class ExorcsimGlobalEventInfoReq : NetOperationRequest
{
    protected override void Fields(FieldStream f)
    {
    }
}
