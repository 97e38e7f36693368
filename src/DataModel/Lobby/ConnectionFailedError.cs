using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The lobby refused the connection or the request.</summary>
[BinSerializable("0d14941e-f5f0-4a7d-bd3f-72900916f89a")]
public class ConnectionFailedError : NetOperationError
{
    public ConnectionFailedReason Reason { get; set; }

    public string[]? Args { get; set; }

    protected override void Fields(FieldStream f)
    {
        base.Fields(f);
        Reason = f.Enum(Reason);
        Args = f.Texts(Args);
    }
}
