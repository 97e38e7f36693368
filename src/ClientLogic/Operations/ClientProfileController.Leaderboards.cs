using RuvAzor.Data;

namespace OrvikClient.Logic;

/// <summary>What the player's places in leaderboards and in the common event have brought.</summary>
public sealed partial class ClientProfileController
{
    public byte[] GetLeaderboardRewardData(LeaderboardTypes leaderboardType) => localConnection.GetLeaderboardRewardData(leaderboardType);

    public async Task SetLeaderboardRewardData(LeaderboardTypes leaderboardType, byte[] rewarData) =>
        await localConnection.SetLeaderboardRewardData(leaderboardType, rewarData);

    /// <summary>Grants the rewards of the place that the player has reached.</summary>
    public async Task<RewardList> ObtainLeaderboardRewards(
        LeaderboardTypes leaderboardType, LeaderboardPlacesRangeRewardsInfo rewardsInfo) =>
        await localConnection.ObtainLeaderboardRewards(leaderboardType, rewardsInfo);

    /// <summary>Starts the leaderboard's next round.</summary>
    public async Task ProcessLeaderboardIterationChange(LeaderboardTypes leaderboardType, int newIteration) =>
        await localConnection.ProcessLeaderboardIterationChange(leaderboardType, newIteration);

    public int GetCurrentPlayerCooperativeEventProgress() => localConnection.GetCurrentPlayerCooperativeEventProgress();
}
