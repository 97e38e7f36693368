using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("21285f8a-0081-48c5-8526-02df95f91853")]
public class LeaderboardRewardsClaimingDataReq : NetOperationRequest
{
    public LeaderboardTypes LeaderboardType { get; set; }

    public int IterationIndex { get; set; }

    protected override void Fields(FieldStream f)
    {
        LeaderboardType = (LeaderboardTypes)f.Byte((byte)LeaderboardType);
        IterationIndex = f.Int32(IterationIndex);
    }
}
