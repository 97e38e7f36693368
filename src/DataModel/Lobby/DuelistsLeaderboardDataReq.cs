using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("fb1dc472-f5be-4240-8575-602616c7797c")]
public class DuelistsLeaderboardDataReq : NetOperationRequest
{
    public int IterationIndex { get; set; }

    protected override void Fields(FieldStream f) => IterationIndex = f.Int32(IterationIndex);
}
