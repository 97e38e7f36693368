/*
 * Pairs an answer with its request by RequestUid and holds either results or an error, as Success
 * tells.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>What the lobby answers: an operation's results or a report of its failure.</summary>
[BinSerializable("3584612c-1d5e-4af3-acb6-d52bf1ebecfd")]
public sealed class NetOperationResultMsg : NetResult
{
    public Guid RequestUid { get; set; }

    public string RequestName { get; set; } = "";

    public bool Success { get; set; }

    public NetOperationResult[]? Result { get; set; }

    public NetOperationError? ErrorReport { get; set; }

    /// <summary>
    /// Null Result, as a failure may leave it, is logged. Otherwise one result that wants the log
    /// is enough, and an empty array gives false.
    /// </summary>
    public override bool NeedLog => Result == null || Array.Exists(Result, x => x.NeedLog);

    public override string GetName() => RequestName;

    protected override void Fields(FieldStream f)
    {
        RequestUid = f.Guid(RequestUid);
        RequestName = f.Text(RequestName);
        Success = f.Bool(Success);
        Result = f.AbstractArray(Result);
        ErrorReport = f.Abstract(ErrorReport);
    }
}
