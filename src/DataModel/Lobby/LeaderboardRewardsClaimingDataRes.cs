using LibCore.Serialization;

namespace RuvAzor.Data;

[BinSerializable("ebde09d7-4fb3-4946-b7a7-eca178a0ec30")]
public class LeaderboardRewardsClaimingDataRes : NetOperationResult
{
    public RewardsClaimingResults Result { get; set; }

    protected override void Fields(FieldStream f) => Result = f.Enum(Result);
}
