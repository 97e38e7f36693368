using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("7270606f-729a-4cf4-90a9-63f49928c046")]
public class GlobalLeaderboardPlayerDetailsReq : NetOperationRequest
{
    public uint PlayerPlace { get; set; }

    protected override void Fields(FieldStream f) => PlayerPlace = f.UInt32(PlayerPlace);
}
