using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("307db096-0868-431b-b469-3d19ee9d4a9b")]
public class GladiatorArenaLeaderboardDataRes : NetOperationResult
{
    public GladiatorArenaLeaderboardPackedInfo? GladiatorArenaLeaderboardData { get; set; }

    protected override void Fields(FieldStream f) => GladiatorArenaLeaderboardData = f.Record(GladiatorArenaLeaderboardData);
}
