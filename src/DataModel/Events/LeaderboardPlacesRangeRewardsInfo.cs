using LibCore.Serialization;

namespace RuvAzor.Data;

/// <summary>The rewards for the places after the range before it, up to <see cref="MaxPlace"/>.</summary>
public class LeaderboardPlacesRangeRewardsInfo : Record
{
    public LeaderboardPlacesRangeRewardsInfo()
    {
    }

    public LeaderboardPlacesRangeRewardsInfo(int maxPlace, List<LeaderboardRewardDataInfo> rewardsList)
    {
        MaxPlace = maxPlace;
        RewardsList = rewardsList;
    }

    public int MaxPlace { get; set; }

    public List<LeaderboardRewardDataInfo> RewardsList { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        MaxPlace = f.Int32(MaxPlace);
        RewardsList = f.List(RewardsList) ?? [];
    }
}
