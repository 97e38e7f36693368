using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("45ebc55e-9810-49f7-a127-ecd5e50a8ac6")]
public class GlobalLeaderboardDataRes : NetOperationResult
{
    public GlobalLeaderboardPackedInfo? GlobalLeaderboardData { get; set; }

    protected override void Fields(FieldStream f) => GlobalLeaderboardData = f.Record(GlobalLeaderboardData);
}
