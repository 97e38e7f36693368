using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("0789c5df-5792-4242-9578-2bcb49f5a7e3")]
public class GladiatorArenaLeaderboardPlayerDetailsReq : NetOperationRequest
{
    public uint PlayerPlace { get; set; }

    protected override void Fields(FieldStream f) => PlayerPlace = f.UInt32(PlayerPlace);
}
