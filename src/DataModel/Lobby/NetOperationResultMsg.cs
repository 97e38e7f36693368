using LibCore.Serialization;

namespace RuvAzor.Data;

public class NetOperationResultMsg : Record
{
    public Guid RequestUid { get; set; }

    public string RequestName { get; set; } = "";

    public bool Success { get; set; }

    public NetOperationResult[] Result { get; set; } = [];

    public NetOperationError? ErrorReport { get; set; }

    protected override void Fields(FieldStream f)
    {
        RequestUid = f.Guid(RequestUid);
        RequestName = f.Text(RequestName);
        Success = f.Bool(Success);
        Result = f.AbstractArray(Result) ?? [];
        ErrorReport = f.Abstract(ErrorReport);
    }
}
