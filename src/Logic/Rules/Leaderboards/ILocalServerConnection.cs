using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    byte[]? GetLeaderboardRewardData(LeaderboardTypes leaderboardType);

    Task SetLeaderboardRewardData(LeaderboardTypes leaderboardType, byte[]? newRewarData);

    /// <summary>Grants the rewards of the place that the player has reached.</summary>
    Task<RewardList?> ObtainLeaderboardRewards(LeaderboardTypes leaderboardType, LeaderboardPlacesRangeRewardsInfo? rewardsInfo);

    /// <summary>Starts the leaderboard's next round.</summary>
    Task ProcessLeaderboardIterationChange(LeaderboardTypes leaderboardType, int newIteration);
}
