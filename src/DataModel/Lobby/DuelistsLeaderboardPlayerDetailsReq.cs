using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("8f5b380d-f103-447a-a318-57748979c7f2")]
public class DuelistsLeaderboardPlayerDetailsReq : NetOperationRequest
{
    public uint PlayerPlace { get; set; }

    protected override void Fields(FieldStream f) => PlayerPlace = f.UInt32(PlayerPlace);
}
