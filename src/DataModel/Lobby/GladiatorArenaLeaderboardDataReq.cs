using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("498b6685-f84e-44e6-aafc-26e7e8720360")]
public class GladiatorArenaLeaderboardDataReq : NetOperationRequest
{
    public int IterationIndex { get; set; }

    protected override void Fields(FieldStream f) => IterationIndex = f.Int32(IterationIndex);
}
