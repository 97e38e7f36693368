/*
 * Stores one leaderboard reward as a type and an amount, and converts it into a RewardInfo.
 */
using LibCore.Serialization;

namespace RuvAzor.Data;

public class LeaderboardRewardDataInfo : Record
{
    public LeaderboardRewardDataInfo()
    {
    }

    public LeaderboardRewardDataInfo(RewardTypes rewardType, int amount)
    {
        RewardType = rewardType;
        Amount = amount;
    }

    public RewardTypes RewardType { get; set; }

    public int Amount { get; set; }

    /// <summary>
    /// The type is carried over by its enum name, so renaming a RewardTypes member changes the
    /// result.
    /// </summary>
    public RewardInfo ToReward() => new() { Type = new RewardType(RewardType.ToString()), Amount = Amount };

    protected override void Fields(FieldStream f)
    {
        // Stored as one byte, so values need to stay within 0 to 255.
        RewardType = (RewardTypes)f.Byte((byte)RewardType);
        Amount = f.Int32(Amount);
    }
}
