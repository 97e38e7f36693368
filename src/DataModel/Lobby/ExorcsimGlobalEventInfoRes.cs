using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("227192d1-c7b7-4b7f-9524-11f4bcb2df80")]
public class ExorcsimGlobalEventInfoRes : NetOperationResult
{
    public ExorcsimGlobalEventInfo? Data { get; set; }

    protected override void Fields(FieldStream f) => Data = f.Record(Data);
}
