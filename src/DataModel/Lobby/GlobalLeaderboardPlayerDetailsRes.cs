using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("b18c7956-eb2d-4185-bf6a-c1200c75505b")]
public class GlobalLeaderboardPlayerDetailsRes : NetOperationResult
{
    public LeaderboardPlayerEntityDetailsData? Data { get; set; }

    protected override void Fields(FieldStream f) => Data = f.Record(Data);
}
