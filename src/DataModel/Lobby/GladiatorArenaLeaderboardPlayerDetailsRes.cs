using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("3c680eca-b50d-4869-a8ba-dcaf4725c1a9")]
public class GladiatorArenaLeaderboardPlayerDetailsRes : NetOperationResult
{
    public LeaderboardPlayerEntityDetailsData? Data { get; set; }

    protected override void Fields(FieldStream f) => Data = f.Record(Data);
}
