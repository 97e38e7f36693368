using LibCore.Serialization;

namespace RuvAzor.Data;

public class LeaderboardRewardDataInfo : Record
{
    public byte RewardType { get; set; }

    public int Amount { get; set; }

    protected override void Fields(FieldStream f)
    {
        RewardType = f.Byte(RewardType);
        Amount = f.Int32(Amount);
    }
}
