using LibCore.Serialization;

namespace RuvAzor.Data;

public class LeaderboardRewardsClaimingDataReq : Record
{
    public byte LeaderboardType { get; set; }

    public int IterationIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        LeaderboardType = f.Byte(LeaderboardType);
        IterationIndex = f.Int32(IterationIndex);
    }
}
