using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("cb0546d0-f2f8-4b21-aa88-082fab27725c")]
public class DuelistsLeaderboardPlayerDetailsRes : NetOperationResult
{
    public LeaderboardPlayerEntityDetailsData? Data { get; set; }

    protected override void Fields(FieldStream f) => Data = f.Record(Data);
}
