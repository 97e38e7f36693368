using LibCore.Serialization;

namespace RuvAzor.Data;

public class ConnectionFailedError : NetOperationError
{
    public ConnectionFailedReason Reason { get; set; }

    public string[] Args { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Reason = f.Enum(Reason);
        Args = f.Texts(Args) ?? [];
    }
}
