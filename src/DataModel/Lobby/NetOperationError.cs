using LibCore.Serialization;

namespace RuvAzor.Data;

public class NetOperationError : Record, IAbstractSerializable
{
    public string Message { get; set; } = "";

    public string ExceptionInfo { get; set; } = "";

    protected override void Fields(FieldStream f)
    {
        Message = f.Text(Message);
        ExceptionInfo = f.Text(ExceptionInfo);
    }
}
