using LibCore.Serialization;

namespace RuvAzor.Data;

public class LeaderboardPlacesRangeRewardsInfo : Record
{
    public int MaxPlace { get; set; }

    public List<LeaderboardRewardDataInfo> RewardsList { get; set; } = [];

    protected override void Fields(FieldStream f)
    {
        MaxPlace = f.Int32(MaxPlace);
        RewardsList = f.List(RewardsList) ?? [];
    }
}
