/*
 * Brings the lobby's time as a bare number.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b05f7794-6893-4c26-ba87-a333db12ee99")]
public class TimeSyncRes : NetOperationResult
{
    public long ServerTimeUTC { get; set; }

    /// <summary>
    /// Keeps an answer that holds only time syncs out of the log.
    /// </summary>
    public override bool NeedLog => false;

    protected override void Fields(FieldStream f) => ServerTimeUTC = f.Int64(ServerTimeUTC);
}
