using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("982284b9-a206-4da7-b5f6-8c97e0795352")]
public class DuelistsLeaderboardDataRes : NetOperationResult
{
    public DuelistsLeaderboardPackedInfo? DuelistsLeaderboardData { get; set; }

    protected override void Fields(FieldStream f) => DuelistsLeaderboardData = f.Record(DuelistsLeaderboardData);
}
