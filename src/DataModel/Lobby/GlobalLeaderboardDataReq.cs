using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("266ea54d-0190-4fbe-a89b-412ce88e2a04")]
public class GlobalLeaderboardDataReq : NetOperationRequest
{
    public int IterationIndex { get; set; }

    protected override void Fields(FieldStream f) => IterationIndex = f.Int32(IterationIndex);
}
