/*
 * Carries a failure as two texts, which ToString joins for reading.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8d02f4a8-dcc4-4dcc-8a78-330841de1b19")]
public class NetOperationError : Record, IAbstractSerializable
{
    public string Message { get; set; } = "";

    public string ExceptionInfo { get; set; } = "";

    public override string ToString() => $"{Message}\nStack Trace:\n{ExceptionInfo}";

    /// <summary>
    /// The order of these calls is the binary layout, so reader and writer must share it.
    /// </summary>
    protected override void Fields(FieldStream f)
    {
        Message = f.Text(Message);
        ExceptionInfo = f.Text(ExceptionInfo);
    }
}
