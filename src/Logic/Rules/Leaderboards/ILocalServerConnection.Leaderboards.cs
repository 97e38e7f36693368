using RuvAzor.Data;

namespace RuvAzor.Rules;

public partial interface ILocalServerConnection
{
    /// <summary>What the player has won and not claimed yet, as the client has stored it; empty when there is nothing.</summary>
    byte[] GetLeaderboardRewardData(LeaderboardTypes leaderboardType);

    Task SetLeaderboardRewardData(LeaderboardTypes leaderboardType, byte[] newRewarData);

    /// <summary>Grants the rewards of the place that the player has reached, and forgets the stored data.</summary>
    Task<RewardList> ObtainLeaderboardRewards(LeaderboardTypes leaderboardType, LeaderboardPlacesRangeRewardsInfo rewardsInfo);

    /// <summary>Starts the leaderboard's next round: what it ranks begins at 0.</summary>
    Task ProcessLeaderboardIterationChange(LeaderboardTypes leaderboardType, int newIteration);
}
